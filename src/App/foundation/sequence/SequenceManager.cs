using System.Collections;
using Corvane2018.Lib;
using Engine;

namespace Corvane2018.Sequence;

/// <summary>Changes the screens and remembers the way back.</summary>
public sealed class SequenceManager : SingletonNodebehaviour<SequenceManager>
{
    private readonly Stack<string> _sequenceNames = new();
    private Routine? _change;

    /// <summary>A change has been asked for and has not happened yet. Buttons that lead elsewhere do nothing then.</summary>
    public bool IsMovingSequence { get; private set; }

    /// <summary>The present screen was reached by going back.</summary>
    public bool HasReturned { get; set; }

    public string PrevSequence { get; set; } = "";

    /// <summary>A copy turned over: its top is the oldest screen.</summary>
    public Stack<string> Histories => new(_sequenceNames);

    /// <summary>Opens a screen; the present one becomes the way back. A name that no screen has changes nothing.</summary>
    public void Load(string destination)
    {
        if (Scenes.Knows(destination))
            Leave(Scenes.Active.Name);
        LoadOnly(destination);
    }

    /// <summary>Opens a screen and leaves the way back as it is. Asked twice at once, the last one counts.</summary>
    public void LoadOnly(string destination) => Change(Switch(destination));

    public void Return()
    {
        if (!IsMovingSequence && _sequenceNames.Count > 0)
            Change(SwitchBack());
    }

    /// <summary>Opens a screen beside the present one, which stays on show until the new one is ready.</summary>
    public void LoadAndUnloadAsync(string destination, IProgress? loadProgress, IProgress? unloadProgress) =>
        Change(Exchange(destination, loadProgress, unloadProgress));

    public IEnumerator LoadAsync(string destination, IProgress? progress) => Follow(() => Scenes.LoadBeside(destination), progress);

    public IEnumerator UnloadAsync(string destination, IProgress? progress) => Follow(() => Scenes.Unload(destination), progress);

    public void ForgetHistories() => _sequenceNames.Clear();

    /// <summary>Puts a screen on the way back that the user has not come by.</summary>
    public void StackHistory(string prevSequence, string nextSequence)
    {
        _sequenceNames.Push(nextSequence);
        PrevSequence = prevSequence;
    }

    public bool Contains(string sceneName) => _sequenceNames.Contains(sceneName);

    private static IEnumerator Follow(Func<SceneChange?> begin, IProgress? progress)
    {
        for (var change = begin(); change is { IsOver: false };)
        {
            progress?.Progress(change.Progress);
            yield return null;
        }
    }

    private void Leave(string screen)
    {
        _sequenceNames.Push(screen);
        PrevSequence = screen;
    }

    private void Change(IEnumerator steps)
    {
        _change?.Stop();
        IsMovingSequence = true;
        _change = StartRoutine(steps);
    }

    /// <summary>Two frames, so that the button that was pressed is still seen to answer.</summary>
    private IEnumerator Switch(string destination)
    {
        yield return null;
        yield return null;
        HasReturned = false;
        Scenes.Load(destination);
        IsMovingSequence = false;
    }

    private IEnumerator SwitchBack()
    {
        yield return null;
        yield return null;
        // Somebody may have forgotten the way meanwhile.
        if (_sequenceNames.TryPop(out var destination))
        {
            PrevSequence = Scenes.Active.Name;
            HasReturned = true;
            Scenes.Load(destination);
        }

        IsMovingSequence = false;
    }

    private IEnumerator Exchange(string destination, IProgress? loadProgress, IProgress? unloadProgress)
    {
        if (Scenes.Knows(destination))
        {
            var old = Scenes.Active.Name;
            Leave(old);
            yield return LoadAsync(destination, loadProgress);
            yield return UnloadAsync(old, unloadProgress);
        }
        else
        {
            Scenes.Load(destination);
        }

        IsMovingSequence = false;
    }
}
