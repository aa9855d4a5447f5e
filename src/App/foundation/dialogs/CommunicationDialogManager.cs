using System.Collections;
using Corvane2018.Lib;
using Engine;

namespace Tavik.Renewal;

/// <summary>Covers the screen while the app talks to its server, so that nothing is pressed twice.</summary>
public sealed class CommunicationDialogManager : SingletonNodebehaviour<CommunicationDialogManager>
{
    private Node? _go;
    private Routine? _hiding;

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
