using System.Collections;
using Corvane2018.Lib;
using Engine;

namespace Corvane2018.Sequence;

/// <summary>Changes the screens and remembers the way back.</summary>
public sealed class SequenceManager : SingletonNodebehaviour<SequenceManager>
{
    private readonly Stack<string> _sequenceNames = new();
    private Routine? _change;
    private bool _isMoving;

    /// <summary>A change has been asked for and has not happened yet. Buttons that lead elsewhere do nothing then.</summary>
    public bool IsMovingSequence => _isMoving || Scenes.IsChanging;

    /// <summary>The present screen was reached by going back.</summary>
    public bool HasReturned { get; set; }

    public string PrevSequence { get; set; } = "";

    /// <summary>A copy turned over: its top is the oldest screen.</summary>
    public Stack<string> Histories => new(_sequenceNames);

    /// <summary>Opens a screen; the present one becomes the way back. A name that no screen has changes nothing.</summary>
    public void Load(string destination)
    {
        var takeBack = RememberWay();
        if (Scenes.Knows(destination))
            Leave(Scenes.Active.Name);
        Change(Switch(destination, takeBack));
    }

    /// <summary>Opens a screen and leaves the way back as it is. Asked twice at once, the last one counts.</summary>
    public void LoadOnly(string destination) => Change(Switch(destination, RememberWay()));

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
        _isMoving = true;
        _change = StartRoutine(steps);
    }

    /// <summary>Gives what brings the way back to where it is now, for a change that comes to nothing.</summary>
    private Action RememberWay()
    {
        var (names, previous, hasReturned) = (Histories, PrevSequence, HasReturned);
        return () =>
        {
            _sequenceNames.Clear();
            foreach (var name in names)
                _sequenceNames.Push(name);
            (PrevSequence, HasReturned) = (previous, hasReturned);
        };
    }

    /// <summary>Two frames, so that the button that was pressed is still seen to answer.</summary>
    private IEnumerator Switch(string destination, Action takeBack)
    {
        yield return null;
        yield return null;
        HasReturned = false;
        yield return Open(destination, takeBack);
    }

    private IEnumerator SwitchBack()
    {
        yield return null;
        yield return null;
        var takeBack = RememberWay();
        // Somebody may have forgotten the way meanwhile.
        if (_sequenceNames.TryPop(out var destination))
        {
            PrevSequence = Scenes.Active.Name;
            HasReturned = true;
            yield return Open(destination, takeBack);
        }

        _isMoving = false;
    }

    private IEnumerator Open(string destination, Action takeBack)
    {
        if (Curtain(destination) is { } curtain)
            yield return curtain.Close();
        var change = Scenes.Load(destination);
        _isMoving = false;
        yield return change;
        if (change is { HasFailed: true })
            takeBack();
        Scenes.Find<SceneCurtain>()?.Open();
    }

    /// <summary>Tests of the way alone have none.</summary>
    private static SceneCurtain? Curtain(string destination) =>
        Scenes.Knows(destination) && SceneCurtain.IsBetween(Scenes.Active.Name, destination) ? Scenes.Find<SceneCurtain>() : null;

    private IEnumerator Exchange(string destination, IProgress? loadProgress, IProgress? unloadProgress)
    {
        var takeBack = RememberWay();
        if (Curtain(destination) is { } curtain)
            yield return curtain.Close();
        if (Scenes.LoadBeside(destination) is { } change)
        {
            var old = Scenes.Active.Name;
            Leave(old);
            yield return Follow(() => change, loadProgress);
            if (change.HasFailed)
                takeBack();
            else
                yield return UnloadAsync(old, unloadProgress);
        }

        _isMoving = false;
        Scenes.Find<SceneCurtain>()?.Open();
    }
}
