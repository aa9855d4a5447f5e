using System.Collections;
using Corvane2018.Lib;
using Engine;

namespace Tavik.Renewal;

/// <summary>Covers the screen while the app talks to its server, so that nothing is pressed twice.</summary>
public sealed class CommunicationDialogManager : SingletonNodebehaviour<CommunicationDialogManager>
{
    private static readonly AsyncLocal<bool> Quiet = new();

    private Node? _go;
    private Routine? _hiding;

    /// <summary>The present work goes on behind a screen that the family uses meanwhile, so it covers nothing.</summary>
    public static bool IsQuiet => Quiet.Value;

    /// <summary>Does work that shall not be seen.</summary>
    public static async Task Quietly(Func<Task> work)
    {
        Quiet.Value = true;
        await work();
    }

    public Node Display()
    {
        Log.Line("CommunicationDialog Display");
        _hiding?.Stop();
        if (_go.OrNone() is { } shown)
        {
            shown.ToFront();
            return shown;
        }

        return _go = Scenes.Spawn(new CommunicationDialog());
    }

    public void Hide()
    {
        Log.Line("CommunicationDialog Hide");
        _hiding?.Stop();
        Remove();
    }

    /// <summary>Leaves after half a second, unless something else has begun to talk by then.</summary>
    public Routine LazyHide()
    {
        _hiding?.Stop();
        return _hiding = StartRoutine(Wait());

        IEnumerator Wait()
        {
            yield return Engine.Wait.RealSeconds(0.5);
            Remove();
        }
    }

    private void Remove()
    {
        _go?.DestroyNow();
        _go = null;
    }
}
