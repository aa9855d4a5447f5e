namespace Engine;

/// <summary>
/// Plays one clip at a time, and any number of short sounds over it. A node may carry several; when the node
/// goes to sleep or the source is switched off, its sounds end.
/// </summary>
public class Source : Behaviour
{
    private readonly List<(Voice Voice, float Volume)> _shots = [];
    private Voice? _voice;
    private IFeed? _feed;
    private double _from;
    private bool _isHeld;

    /// <summary>Another clip ends the one that plays.</summary>
    public Clip? Clip
    {
        get;
        set
        {
            if (field == value)
                return;
            StopClip();
            field = value;
        }
    }

    /// <summary>Sound that is made while it plays, in place of a clip.</summary>
    public IFeed? Feed
    {
        get => _feed;
        set
        {
            if (_feed == value)
                return;
            StopClip();
            _feed = value;
        }
    }

    /// <summary>Set before it plays; see <see cref="Mixer.Chords"/>.</summary>
    public MixerGroup? Group { get; set; }

    public float Volume { get; set => Set(ref field, value); } = 1;

    /// <summary>Unheard, but it runs on.</summary>
    public bool IsMuted { get; set => Set(ref field, value); }

    public float Pitch { get; set => Set(ref field, value); } = 1;

    public bool Loops { get; set => Set(ref field, value); }

    public bool IsPaused { get; private set; }

    /// <summary>The pause of the whole game: everything stands still and then goes on as it was, and still counts as playing.</summary>
    public bool IsHeld { get => _isHeld; set => Set(ref _isHeld, value); }

    /// <summary>True until the end, a stop or a pause of its own.</summary>
    public bool IsPlaying
    {
        get
        {
            Forget();
            return !IsPaused && (_voice != null || _shots.Count > 0);
        }
    }

    /// <summary>Seconds into the clip. While nothing plays, the place where the next play begins.</summary>
    public double Position
    {
        get
        {
            Forget();
            return _voice?.Position ?? _from;
        }
        set
        {
            Forget();
            _from = value;
            if (_voice == null)
                return;
            _voice.Stop();
            _voice = Begin(null);
        }
    }

    /// <summary>
    /// Goes on after a pause; otherwise plays from the start, or from the place that was set.
    /// With the moment at which the sound was due, a beat comes out even, see <see cref="Mixer.Play"/>.
    /// </summary>
    public void Play(double? due = null)
    {
        Forget();
        var goesOn = IsPaused && _voice != null;
        IsPaused = false;
        if (!goesOn)
        {
            _voice?.Stop();
            _voice = Begin(due);
        }

        Apply();
    }

    /// <summary>Plays a sound over whatever sounds, at a share of this source's volume.</summary>
    public void PlayOneShot(Clip? clip, float volume = 1, double? due = null)
    {
        if (clip == null || !MayPlay)
            return;
        Forget();
        var voice = new Voice(clip) { Group = Group };
        _shots.Add((voice, volume));
        Apply();
        Mixer.Main.Play(voice, due);
    }

    public void Pause()
    {
        Forget();
        IsPaused = _voice != null || _shots.Count > 0;
        Apply();
    }

    public void Unpause()
    {
        IsPaused = false;
        Apply();
    }

    public void Stop()
    {
        StopClip();
        foreach (var (voice, _) in _shots)
            voice.Stop();
        _shots.Clear();
    }

    protected internal override void OnDisable() => Stop();

    private bool MayPlay => !IsGone && Enabled && (!HasNode || Node.IsLive);

    private Voice? Begin(double? due)
    {
        if ((_feed == null && Clip == null) || !MayPlay)
            return null;
        var voice = _feed != null ? new Voice(_feed) { Group = Group } : new Voice(Clip!, _from) { Group = Group };
        _from = 0;
        _voice = voice;
        Apply();
        Mixer.Main.Play(voice, due);
        return voice;
    }

    private void StopClip()
    {
        _voice?.Stop();
        _voice = null;
        _from = 0;
        IsPaused = false;
    }

    private void Forget()
    {
        if (_voice is { IsOver: true })
            _voice = null;
        _shots.RemoveAll(static shot => shot.Voice.IsOver);
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        Apply();
    }

    private void Apply()
    {
        if (_voice != null)
        {
            Apply(_voice, 1);
            _voice.Loops = Loops;
        }

        foreach (var (voice, volume) in _shots)
            Apply(voice, volume);
    }

    private void Apply(Voice voice, float volume)
    {
        voice.Volume = IsMuted ? 0 : Volume * volume;
        voice.Pitch = Pitch;
        voice.IsHeld = IsPaused || _isHeld;
    }
}
