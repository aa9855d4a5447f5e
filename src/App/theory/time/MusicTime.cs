/// <summary>
/// A point in musical time: bar, beat in the bar, unit in the beat. How many beats a bar has is not part of it;
/// whoever converts or moves a time says so. Only a time that was moved is sure to be carried over.
/// </summary>
public sealed class MusicTime : IEquatable<MusicTime>, IComparable<MusicTime>
{
    /// <summary>Units in a beat.</summary>
    public const int unitCount = 480;

    private const int UnitsOf128th = unitCount / 32;

    public MusicTime()
    {
    }

    public MusicTime(int bar, int beat, int unit) => changeTime(bar, beat, unit);

    /// <summary>The place in the bar as a sum of note values.</summary>
    public MusicTime(int bar, int _4th, bool _8th = false, bool _16th = false, bool _32th = false, bool _64th = false, bool _128th = false)
    {
        this.bar = bar;
        _128thCount = new Music128thCount(bar, _4th, _8th, _16th, _32th, _64th, _128th)._128thCount;
    }

    public int bar { get; set; }

    public int beat { get; set; }

    public int unit { get; set; }

    /// <summary>Units from the start of the bar.</summary>
    public int barUnit => beat * unitCount + unit;

    public int _1thCount => barUnit / (4 * unitCount);

    public int _2thCount => barUnit / (2 * unitCount);

    public int _4thCount => barUnit / unitCount;

    public int _8thCount => barUnit / (unitCount / 2);

    public int _16thCount => barUnit / (unitCount / 4);

    public int _32thCount => barUnit / (unitCount / 8);

    public int _64thCount => barUnit / (unitCount / 16);

    public int _128thCount
    {
        get => barUnit / UnitsOf128th;
        set => (beat, unit) = Math.DivRem(value * UnitsOf128th, unitCount);
    }

    // The place in the bar, written in note values: each flag is one binary digit of it.
    public bool _1th => _1thCount >= 1;

    public bool _2th => int.IsOddInteger(_2thCount);

    public bool _4th => int.IsOddInteger(_4thCount);

    public bool _8th => int.IsOddInteger(_8thCount);

    public bool _16th => int.IsOddInteger(_16thCount);

    public bool _32th => int.IsOddInteger(_32thCount);

    public bool _64th => int.IsOddInteger(_64thCount);

    public bool _128th => int.IsOddInteger(_128thCount);

    public static float timePerABeat(int tempo) => 60f / tempo;

    public static MusicTime unitToMusicTime(int unit, float beatCount)
    {
        var (beats, rest) = Math.DivRem(unit, unitCount);
        var perBar = (int)beatCount;
        return perBar < 1 ? new(0, beats, rest) : new(beats / perBar, beats % perBar, rest);
    }

    public static MusicTime beatToMusicTime(int beat, float beatCount) => unitToMusicTime(beat * unitCount, beatCount);

    public static int totalUnit(MusicTime musicTime, int beatCount) => musicTime.totalUnit(beatCount);

    public static int totalBeat(MusicTime musicTime, int beatCount) => musicTime.totalBeat(beatCount);

    /// <summary>Negative parts become 0; nothing is carried over.</summary>
    public void changeTime(int bar, int beat, int unit) =>
        (this.bar, this.beat, this.unit) = (Math.Max(bar, 0), Math.Max(beat, 0), Math.Max(unit, 0));

    public MusicTime Copy() => new(bar, beat, unit);

    public void Paste(MusicTime musicTime) => (bar, beat, unit) = (musicTime.bar, musicTime.beat, musicTime.unit);

    public int totalBeat(float beatCount) => beat + (int)(bar * beatCount);

    public int totalUnit(float beatCount) => unit + unitCount * totalBeat(beatCount);

    /// <summary>Moves this time.</summary>
    public MusicTime add(float beatCount, int unit)
    {
        Paste(unitToMusicTime(totalUnit(beatCount) + unit, beatCount));
        return this;
    }

    /// <summary>Moves this time.</summary>
    public MusicTime addBeat(float beatCount, int beat) => add(beatCount, beat * unitCount);

    /// <summary>A new time; this one stays.</summary>
    public MusicTime add(int beatCount, MusicTime time) => Copy().add(beatCount, time.totalUnit(beatCount));

    /// <summary>A new time; this one stays.</summary>
    public MusicTime add128th(int beatCount, int _128thCount) => Copy().add(beatCount, _128thCount * UnitsOf128th);

    /// <summary>One unit earlier.</summary>
    public MusicTime justBefore(int beatCount) => Copy().add(beatCount, -1);

    /// <summary>So many times as long, in bars of <paramref name="beat"/> beats.</summary>
    public MusicTime Multi(float multi, int beat) => unitToMusicTime((int)(totalUnit(beat) * multi), beat);

    /// <summary>Seconds from the start.</summary>
    public float toTime(int beatCount, int tempo) => timePerABeat(tempo) * ((float)totalUnit(beatCount) / unitCount);

    /// <summary>Seconds from here to a later time; 0 to an earlier one.</summary>
    public float toTime(MusicTime nextTime, int beatCount, int tempo) =>
        nextTime.Copy().add(beatCount, -totalUnit(beatCount)).toTime(beatCount, tempo);

    public Music128thCount toMusic128Count() => new(bar, _4thCount, _8th, _16th, _32th, _64th, _128th);

    public bool Equals(MusicTime? time2) => time2 is not null && bar == time2.bar && beat == time2.beat && unit == time2.unit;

    public int CompareTo(MusicTime? other) => other is null ? 1 : (bar, beat, unit).CompareTo((other.bar, other.beat, other.unit));

    public static bool operator >(MusicTime a, MusicTime b) => a.CompareTo(b) > 0;

    public static bool operator <(MusicTime a, MusicTime b) => a.CompareTo(b) < 0;

    public static bool operator >=(MusicTime a, MusicTime b) => a.CompareTo(b) >= 0;

    public static bool operator <=(MusicTime a, MusicTime b) => a.CompareTo(b) <= 0;

    public override string ToString() => $"( {bar} , {beat} , {unit} )";
}
