namespace Engine;

/// <summary>
/// All that sounds, added up. The sound card pulls it (<see cref="Speaker"/>), or a test or preview does,
/// frame by frame and without any device.
/// </summary>
public sealed class Mixer(Func<double> now)
{
    public const int Rate = 44100;

    /// <summary>Frames that are mixed at a time, at most.</summary>
    public const int Block = 512;

    /// <summary>Frames that the mix looks ahead, so as to turn down a peak before it comes.</summary>
    public const int Delay = Limiter.Ahead;

    private readonly FrameClock _clock = new(now);
    private readonly Limiter _limiter = new(ceiling: 0.97f);
    private readonly float[] _own = new float[Block * 2], _wide = new float[(Block * 4 + Interpolation.Taps + 1) * 2];
    private Voice? _arriving, _sounding;
    private long _frame;
    private volatile bool _held;
    private bool _silent;

    public Mixer()
        : this(() => Clock.Seconds)
    {
    }

    /// <summary>The mix of the running app.</summary>
    public static Mixer Main { get; set; } = new();

    /// <summary>For notes that sound together: however many there are, they never clip, and one alone is untouched.</summary>
    public MixerGroup Chords { get; } = new("Master");

    /// <summary>While the app is paused all voices stand still, wherever they are.</summary>
    public bool IsHeld { get => _held; set => _held = value; }

    /// <summary>Frames mixed so far, without those of a pause.</summary>
    public long Frame => Volatile.Read(ref _frame);

    /// <summary>Seconds on the clock by which moments are named.</summary>
    public double Now => _clock.Now;

    /// <summary>The frame of the mix for a sound that was due at a moment: always at the same distance from it.</summary>
    public long FrameAt(double due) => _clock.FrameAt(due);

    /// <summary>From the main thread: the voice sounds with the next block, or at a constant distance from the moment at which it was due.</summary>
    public void Play(Voice voice, double? due = null)
    {
        voice.StartAt = due == null ? 0 : _clock.FrameAt(due.Value);
        do
            voice.Next = Volatile.Read(ref _arriving);
        while (Interlocked.CompareExchange(ref _arriving, voice, voice.Next) != voice.Next);
    }

    /// <summary>The next frames, left and right in turn.</summary>
    public void Render(Span<float> stereo)
    {
        while (!stereo.IsEmpty)
        {
            var block = stereo[..Math.Min(stereo.Length, Block * 2)];
            stereo = stereo[block.Length..];
            block.Clear();
            var held = _held;
            if (!held || !_silent)
                MixVoices(block);
            if (held != _silent)
                Fade(block, held);
            _silent = held;
            _limiter.Run(block);
        }
    }

    private void MixVoices(Span<float> block)
    {
        _clock.Note(_frame);
        TakeArrivals();
        var frames = block.Length / 2;
        var chords = Chords.Begin(frames);
        Voice? before = null;
        for (var voice = _sounding; voice != null; voice = voice.Next)
        {
            try
            {
                voice.Mix(voice.Group == Chords ? chords : block, _frame, _own, _wide);
            }
            catch (Exception broken)
            {
                voice.Close(); // one broken voice falls silent, the others go on
                Log.Error("a sound broke off", broken);
            }

            if (!voice.IsOver)
            {
                before = voice;
                continue;
            }

            voice.Close();
            if (before == null)
                _sounding = voice.Next;
            else
                before.Next = voice.Next;
        }

        Chords.Finish(frames, block);
        Volatile.Write(ref _frame, _frame + frames);
    }

    private void TakeArrivals()
    {
        var voice = Interlocked.Exchange(ref _arriving, null);
        while (voice != null)
        {
            var next = voice.Next;
            voice.Next = _sounding;
            _sounding = voice;
            voice = next;
        }
    }

    private static void Fade(Span<float> block, bool away)
    {
        for (var i = 0; i < block.Length; i++)
            block[i] *= away ? 1 - (float)i / block.Length : (float)i / block.Length;
    }
}
