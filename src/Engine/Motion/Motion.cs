namespace Engine;

/// <summary>
/// Something that moves by itself for a while. It plays as soon as it is made, unless a chain or a group takes it in.
/// It runs on scaled time and ends with its node. A routine can wait for it.
/// </summary>
public abstract class Motion : IWait
{
    private Action? _then;

    protected Motion() => Game.Motions.Add(this);

    public bool IsOver { get; private set; }

    /// <summary>Ended before its time: by somebody, or because what it moved is gone.</summary>
    internal bool WasStopped { get; private set; }

    /// <summary>Set by the chain or group that plays it.</summary>
    internal bool IsLed { get; set; }

    /// <summary>Runs on real time: for widgets, which go on while the game is held.</summary>
    public bool OnRealTime { get; init; }

    /// <summary>Called once, when the motion has run to its end.</summary>
    public Motion Then(Action then)
    {
        _then += then;
        return this;
    }

    /// <summary>Leaves everything where it is now; <see cref="Then"/> is not called.</summary>
    public void Stop()
    {
        WasStopped |= !IsOver;
        IsOver = true;
    }

    /// <summary>Jumps to the end.</summary>
    public void Finish() => Advance(float.PositiveInfinity);

    /// <summary>Moves on; returns the time that is left over after the end, or less than 0 while it still runs.</summary>
    internal float Advance(float seconds)
    {
        if (IsOver)
            return seconds;
        var left = Play(seconds);
        if (left < 0 || IsOver)
            return left;
        IsOver = true;
        _then?.Invoke();
        return left;
    }

    private protected abstract float Play(float seconds);
}
