namespace Engine;

/// <summary>
/// One sounding of a clip or a feed: started once, over once. The main thread asks by plain flags,
/// the mix carries them out at its next block, always over a few milliseconds, so nothing clicks.
/// </summary>
public sealed class Voice
{
    private const int Piece = 64, FadeFrames = 256;
    private const double SlowestStep = 1 / 64.0, FastestStep = 4;

    private readonly IFeed? _feed;
    private readonly Clip? _clip;
    private readonly FrameReader? _reader;
    private readonly long _length;
    private volatile float _volume = 1, _pitch = 1;
    private volatile bool _loops, _held, _stopped, _over;

    // the mix alone writes these
    private double _position;
    private long _end = long.MaxValue;
    private float _level = -1, _gate;
    private bool _begun;

    /// <summary>From a place in the clip, in seconds.</summary>
    public Voice(Clip clip, double from = 0)
    {
        _clip = clip;
        _length = Math.Max(clip.End - clip.Start, 1);
        var first = Math.Clamp((long)(from * clip.FramesPerSecond), 0, _length - 1);
        _reader = clip.Recording.Open(clip.Start, clip.Start + _length, first);
        _position = first;
        _gate = first + clip.Start == 0 ? 1 : 0; // a recording's own start is as sharp as it was played
    }

    public Voice(IFeed feed) => _feed = feed;

    /// <summary>Mixed apart with its like, see <see cref="Mixer.Chords"/>; nothing for the plain way.</summary>
    public MixerGroup? Group { get; init; }

    public float Volume { get => _volume; set => _volume = value; }

    public float Pitch { get => _pitch; set => _pitch = value; }

    /// <summary>Taking it back lets the present round end.</summary>
    public bool Loops { get => _loops; set => _loops = value; }

    /// <summary>Stands still, and goes on from there.</summary>
    public bool IsHeld { get => _held; set => _held = value; }

    /// <summary>It has come to its end, or was stopped and has died away.</summary>
    public bool IsOver => _over;

    /// <summary>Seconds from the clip's start.</summary>
    public double Position => _clip == null ? 0 : Volatile.Read(ref _position) % _length / _clip.FramesPerSecond;

    internal Voice? Next { get; set; }

    /// <summary>The frame of the mix with which it begins; one that has passed means at once.</summary>
    internal long StartAt { get; set; }

    public void Stop() => _stopped = true;

    /// <summary>On the audio thread: adds its next frames to the mix.</summary>
    internal void Mix(Span<float> mix, long now, Span<float> own, Span<float> wide)
    {
        var closing = _held || _stopped;
        if (closing && (_gate == 0 || !_begun))
        {
            _over = _stopped;
            return;
        }

        if (StartAt > now)
            mix = mix[(int)Math.Min((StartAt - now) * 2, mix.Length)..];
        if (closing)
            mix = mix[..Math.Min(mix.Length, 2 * (int)MathF.Ceiling(_gate * FadeFrames))];
        if (mix.IsEmpty)
            return;

        _begun = true;
        own = own[..mix.Length];
        if (_feed != null)
            _feed.Read(own);
        else
            own = own[..ReadClip(own, wide)];
        Add(own, mix, closing);
    }

    internal void Close()
    {
        _over = true;
        _reader?.Dispose();
    }

    private int ReadClip(Span<float> own, Span<float> wide)
    {
        if (_loops)
            _end = long.MaxValue;
        else if (_end == long.MaxValue)
            _end = ((long)_position / _length + 1) * _length;

        var step = Math.Clamp(_clip!.FramesPerSecond / Mixer.Rate * _pitch, SlowestStep, FastestStep);
        var left = Math.Ceiling((_end - _position) / step);
        if (left * 2 <= own.Length)
        {
            own = own[..((int)left * 2)];
            _over = true;
        }

        var whole = (long)_position;
        var fraction = _position - whole;
        if (step == 1 && fraction == 0)
        {
            _reader!.Read(whole, own);
        }
        else if (!own.IsEmpty)
        {
            var first = whole - Interpolation.Before;
            var frames = (int)(fraction + (own.Length / 2 - 1) * step) + 1 + Interpolation.Taps;
            wide = wide[..(frames * 2)];
            _reader!.Read(first, wide);
            if (first + frames > _end)
                wide[((int)(_end - first) * 2)..].Clear();
            Interpolation.Run(wide, fraction, step, own);
        }

        FadeEnd(own, step);
        Volatile.Write(ref _position, _position + own.Length / 2 * step);
        return own.Length;
    }

    /// <summary>The clip's own end dies away, as a string does under its damper.</summary>
    private void FadeEnd(Span<float> own, double step)
    {
        var fade = _clip!.FadeOut * _clip.FramesPerSecond;
        if (_end == long.MaxValue || _position + own.Length / 2 * step < _end - fade)
            return;
        for (var i = 0; i < own.Length; i += 2)
        {
            var left = Math.Clamp((_end - _position - i / 2 * step) / fade, 0, 1);
            own[i] *= (float)(left * left);
            own[i + 1] *= (float)(left * left);
        }
    }

    private void Add(ReadOnlySpan<float> own, Span<float> mix, bool closing)
    {
        var volume = _volume * (_clip?.Gain ?? 1);
        if (_level < 0)
            _level = volume;
        for (var start = 0; start < own.Length; start += Piece * 2)
        {
            var piece = own[start..Math.Min(start + Piece * 2, own.Length)];
            var to = mix[start..];
            var frames = piece.Length / 2;
            var before = _level * _gate;
            _level = Math.Abs(volume - _level) < 1e-4f ? volume : _level + (volume - _level) * 0.12f;
            _gate = Math.Clamp(_gate + (closing ? -frames : frames) / (float)FadeFrames, 0, 1);
            var change = (_level * _gate - before) / frames;
            for (var i = 0; i < piece.Length; i += 2)
            {
                to[i] += piece[i] * before;
                to[i + 1] += piece[i + 1] * before;
                before += change;
            }
        }
    }
}
