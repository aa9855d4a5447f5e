using bresvaldiLib;
using Engine;

/// <summary>
/// The music's clock: bar, beat and unit, moved on by every fixed step while it runs. The static members are those of
/// the scene's shared clock; a player can carry a clock of its own and use the others.
/// </summary>
public sealed class MusicTimer : KobriSingletonNodeBehaviour<MusicTimer>
{
    private MusicTime __now = new();

    public static int tempo { get => Instance._tempo; set => Instance._tempo = value; }

    public static float beat { get => Instance._beat; set => Instance._beat = value; }

    public static MusicTime now => Instance._now;

    public static bool isPlaying => Instance._isPlaying;

    /// <summary>Beats in a second.</summary>
    public static float beatSecont => Instance._beatSecond;

    /// <summary>Beats in a minute.</summary>
    public int _tempo { get; set; } = 120;

    /// <summary>Beats in a bar.</summary>
    public float _beat { get; set; } = 4;

    public bool _isPlaying { get; private set; }

    /// <summary>Always a copy: nobody moves the clock by a time that he holds.</summary>
    public MusicTime _now => __now.Copy();

    /// <summary>Beats in a second.</summary>
    public float _beatSecond => _tempo / 60f;

    public static bool setNow(MusicTime time) => Instance._setNow(time);

    public static void start() => Instance._start();

    public static void start(MusicTime time) => Instance._start(time);

    public static MusicTime stop() => Instance._stop();

    public static MusicTime reset() => Instance._reset();

    /// <summary>Only a clock that stands still can be set.</summary>
    public bool _setNow(MusicTime time)
    {
        if (_isPlaying)
            return false;
        __now = time.Copy();
        return true;
    }

    /// <summary>Goes on from where it stands.</summary>
    public void _start() => _isPlaying = true;

    public void _start(MusicTime musicTime)
    {
        _setNow(musicTime);
        _start();
    }

    public MusicTime _stop()
    {
        _isPlaying = false;
        return _now;
    }

    /// <summary>Back to the start, and still. Gives the time at which it stopped.</summary>
    public MusicTime _reset()
    {
        var stopped = _stop();
        __now = new MusicTime();
        return stopped;
    }

    /// <summary>
    /// Asked in a fixed step, the moment of <see cref="Clock.Seconds"/> at which the music came to a time. A note that names it
    /// keeps its place in the beat, although steps are taken in bunches.
    /// </summary>
    public double MomentOf(MusicTime time) =>
        Time.StepMoment - (_tempo == 0 ? 0 : (__now.totalUnit(_beat) - time.totalUnit(_beat)) * 60.0 / (MusicTime.unitCount * _tempo));

    /// <summary>Whole units each step: tempos in tens come out exact.</summary>
    protected override void OnFixedStep()
    {
        if (_isPlaying)
            __now.add(_beat, (int)MathF.Round((float)Time.FixedStep * _beatSecond * MusicTime.unitCount));
    }
}
