using Corvane2018.Sequence;
using Engine;

namespace InGame.corvane2019;

/// <summary>
/// Holds a play: the button, the dialogs that stand before the dimmed stage meanwhile, and all that sounds.
/// Games may open a dialog of their own words, or hold the play without any.
/// </summary>
public sealed class Pause : Node
{
    /// <summary>A clip of this name sounds on during the pause.</summary>
    public const string SoundName = "pause";

    private readonly Timer _timer;
    private readonly Button _button;
    private readonly Node _modal;
    private readonly PauseDialog[] _dialogs;
    private readonly PauseDialog _confirm;
    private readonly Source _sound = new() { Clip = Resources.Load<Clip>("InGame/Sounds/" + SoundName) };
    private readonly List<Source> _pausingAudioSources = [];

    public Pause(Timer timer)
        : base("pause")
    {
        _timer = timer;
        Fill = Rim.None;
        _dialogs = [PauseDialog.Rest(OnClickRestartButton, OnClickQuitButton), PauseDialog.Message(OnClickRestartButton)];
        _confirm = PauseDialog.Leave(OnClickConfirmedQuitButton, OnClickRestartButton);
        Behaviours = [_sound];
        Children =
        [
            new IconButton("pauseButton") { Icon = "pause", Clicked = { OnClickButton } }.Lies(28, 20, 72, 72).As(out _button),
            new Box(Palette.Dim) { Name = "modal", Fill = Rim.None, BlocksTouch = true, Active = false, Children = [.. _dialogs, _confirm] }.As(out _modal),
        ];
    }

    /// <summary>Everything stands still.</summary>
    public Signal OnPaused { get; } = new();

    /// <summary>Everything goes on.</summary>
    public Signal OnRestarted { get; } = new();

    /// <summary>Whether the button can be used.</summary>
    public bool CanPause { set => _button.Interactable = value; }

    public void OnClickButton()
    {
        if (_timer.IsPaused || !_button.Interactable)
            return;
        _sound.Play();
        DisplayDialog("");
    }

    /// <summary>Holds the play and says something; without words it is the usual pause.</summary>
    public void DisplayDialog(string message)
    {
        var dialog = _dialogs[message.Length > 0 ? 1 : 0];
        dialog.Text = message;
        Open(dialog);
        Stop();
    }

    public void Stop()
    {
        _button.Interactable = false;
        Time.Scale = 0;
        _timer.IsPaused = true;
        foreach (var source in Scenes.FindAll<Source>())
        {
            if (!source.IsPlaying || source.IsHeld || source.Clip?.Name == SoundName)
                continue;
            source.IsHeld = true;
            _pausingAudioSources.Add(source);
        }

        OnPaused.Raise();
    }

    public void OnClickRestartButton()
    {
        _button.Interactable = true;
        _modal.Active = false;
        Time.Scale = 1;
        _timer.IsPaused = false;
        LetSound();
        OnRestarted.Raise();
    }

    public void OnClickQuitButton() => Open(_confirm);

    /// <summary>Leaves the play; nothing of it is kept. What sounded here is over, what sounds on elsewhere waits for the next screen.</summary>
    public void OnClickConfirmedQuitButton()
    {
        foreach (var button in AllBelow<Button>())
            button.Interactable = false;
        foreach (var source in _pausingAudioSources)
        {
            if (!source.IsGone && source.Node.Scene != Scenes.Kept)
                source.Stop();
        }

        SequenceManager.Instance.Return();
    }

    protected override void OnCreate()
    {
        _timer.OnFinish.Add(() => Active = false);
        Game.Keys.Unused += OnKey;
    }

    protected override void OnDestroy()
    {
        Game.Keys.Unused -= OnKey;
        LetSound();
    }

    private void Open(PauseDialog dialog)
    {
        _modal.Active = true;
        foreach (var other in _modal.Children)
            other.Active = other == dialog;
    }

    private void LetSound()
    {
        foreach (var source in _pausingAudioSources)
            source.IsHeld = false;
        _pausingAudioSources.Clear();
    }

    /// <summary>Escape does what the button does, and takes it back.</summary>
    private void OnKey(Key key)
    {
        if (key.Name != "escape" || !IsLive)
            return;
        if (!_timer.IsPaused)
            OnClickButton();
        else if (_modal.Active && !SequenceManager.Instance.IsMovingSequence)
            OnClickRestartButton();
    }
}
