/*
 * Keeps one Source in step with a slider, two toggles and a back button. Play and the play toggle
 * lead to GoOn, which mutes the app's music and starts the source; Pause undoes both. While not
 * paused, OnUpdate copies the source's position to the slider and handles the song's end by
 * repeating, or by rewinding and pausing.
 */
using Corvane2018.BGM;
using Engine;

/// <summary>Plays one song, with a slider for its place; the app's music is silent meanwhile.</summary>
public sealed class AudioPlayer : Behaviour
{
    /// <summary>Nobody can be put behind the end, where a song would be over at once.</summary>
    private const float LastMoment = 0.01f;

    private readonly Source _source = new();
    /// <summary>
    /// _isUserPause tells a paused source from one that has ended; _isShowing marks slider changes
    /// made by ShowPlace.
    /// </summary>
    private bool _isUserPause = true, _isRepeat, _isSavedRepeat, _isShowing;

    public required Button Back { get; init; }

    public required Toggle PlayPause { get; init; }

    public required Toggle Repeat { get; init; }

    /// <summary>From nothing to <see cref="Play"/>'s length in seconds.</summary>
    public required Slider Slider { get; init; }

    public void Play(Clip? clip)
    {
        // Set before Init moves the slider; without a clip the former length stays.
        if (clip != null)
            Slider.Most = (float)clip.Length;
        _source.Clip = clip;
        Init();
        _source.Pitch = 1;
        GoOn();
        PlayPause.Show(true);
    }

    /// <summary>Back to the beginning.</summary>
    public void Init()
    {
        _source.Position = 0;
        ShowPlace(0);
    }

    protected override void OnCreate() => Node.Add(_source);

    protected override void OnStart()
    {
        _isRepeat = _isSavedRepeat = MusicChoices.Repeats();
        Repeat.Show(_isRepeat);
        Slider.Changed.Add(OnSlide);
        PlayPause.Changed.Add(isOn =>
        {
            if (isOn)
                GoOn();
            else
                Pause();
        });
        Repeat.Changed.Add(_ => _isRepeat = !_isRepeat);
        Back.Clicked.Add(Init);
    }

    protected override void OnUpdate()
    {
        if (_isUserPause)
            return;
        ShowPlace((float)_source.Position);
        // Not paused and yet silent means that the song has run out.
        if (_source.IsPlaying)
            return;
        if (_isRepeat)
        {
            Init();
            PlayPause.Show(true);
            _source.Play();
        }
        else if (PlayPause.IsOn)
        {
            Init();
            PlayPause.Show(false);
            Pause();
        }
    }

    /// <summary>
    /// Also lets the app's music be heard again when this is switched off.
    /// </summary>
    protected override void OnDisable() => Pause();

    protected override void OnDestroy()
    {
        // Toggling twice ends where it began and saves nothing.
        if (_isRepeat != _isSavedRepeat)
            MusicChoices.SaveRepeats(_isRepeat);
    }

    private void GoOn()
    {
        _isUserPause = false;
        BGMManager.Instance?.MuteBgm();
        _source.Play();
    }

    private void Pause()
    {
        _isUserPause = true;
        _source.Pause();
        BGMManager.Instance?.UnmuteBgm();
    }

    private void OnSlide(float seconds)
    {
        // A change that ShowPlace makes itself must not seek the source.
        if (_isShowing)
            return;
        // In a song of 180 seconds, a slide to 180 seeks to 179.99, though the slider shows 180.
        _source.Position = Math.Min(seconds, Slider.Most - LastMoment);
        ShowPlace(seconds);
    }

    private void ShowPlace(float seconds)
    {
        _isShowing = true;
        Slider.Value = seconds;
        _isShowing = false;
    }
}
