using System.Collections;

namespace Engine;

/// <summary>
/// A flow that reads in the order in which it happens. It may wait for: nothing (the next frame), an <see cref="IWait"/>
/// (seconds, a condition, a tween, another routine), a task, or further steps, which it then runs as its own.
/// </summary>
public sealed class Routine : IWait
{
    private readonly Stack<IEnumerator> _steps = new();
    private object? _waitsFor;
    private long _waitsSince = -1;
    private bool _isCut;

    internal Routine(Node owner, IEnumerator steps)
    {
        Owner = owner;
        _steps.Push(steps);
    }

    public Node Owner { get; }

    /// <summary>Ran to its end. One that was cut off is never over for those who wait for it.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Stopped, broken off by a failure, or ended with its node.</summary>
    public bool WasCut => !IsOver && (_isCut || Owner.IsGone);

    public bool IsRunning => !IsOver && !WasCut;

    public void Stop() => _isCut = true;

    /// <summary>Runs up to the next wait, if the present one is over.</summary>
    internal void GoOn()
    {
        try
        {
            if (IsRunning && MayGoOn())
                RunToNextWait();
        }
        catch (Exception failure)
        {
            Stop();
            Owner.BrokeOff = true;
            Log.Error($"a routine of {Owner.Path} broke off", failure);
        }
    }

    private void RunToNextWait()
    {
        while (IsRunning)
        {
            if (!_steps.Peek().MoveNext())
            {
                _steps.Pop();
                IsOver = _steps.Count == 0 && !WasCut;
                continue;
            }

            switch (_steps.Peek().Current)
            {
                case IEnumerator further:
                    _steps.Push(further);
                    break;
                case Routine { IsOver: true }:
                    break;
                case null or IWait or Task:
                    _waitsFor = _steps.Peek().Current;
                    _waitsSince = Time.Frame;
                    return;
                case var other:
                    throw new InvalidOperationException($"a routine cannot wait for {other.GetType().Name}");
            }
        }
    }

    private bool MayGoOn()
    {
        if (Time.Frame <= _waitsSince)
            return false;
        switch (_waitsFor)
        {
            case Routine { WasCut: true }:
                // nobody will wake this one any more
                Stop();
                return false;
            case IWait wait:
                return wait.IsOver;
            case Task task:
                if (task.IsCompleted)
                    task.GetAwaiter().GetResult();
                return task.IsCompleted;
            default:
                return true;
        }
    }
}
