/// <summary>A place in a bar counted in 128th notes, the grid on which the staff lays its notes.</summary>
public sealed class Music128thCount(
    int bar, int _4th, bool _8th = false, bool _16th = false, bool _32th = false, bool _64th = false, bool _128th = false)
{
    public int bar { get; set; } = bar;

    /// <summary>
    /// Each argument is weighted by its length in 128ths: one quarter plus an eighth is 32 + 16 =
    /// 48. The counts and flags below are computed from this value, so setting it changes them all.
    /// </summary>
    public int _128thCount { get; set; } =
        32 * _4th + 16 * boolToInt(_8th) + 8 * boolToInt(_16th) + 4 * boolToInt(_32th) + 2 * boolToInt(_64th) + boolToInt(_128th);

    /// <summary>
    /// The counts are whole notes of that length which fit from the start of the bar, rounded down:
    /// 48 gives one quarter and three eighths.
    /// </summary>
    public int _1thCount => _128thCount / 128;

    public int _2thCount => _128thCount / 64;

    public int _4thCount => _128thCount / 32;

    public int _8thCount => _128thCount / 16;

    public int _16thCount => _128thCount / 8;

    public int _32thCount => _128thCount / 4;

    public int _64thCount => _128thCount / 2;

    /// <summary>
    /// Tests for at least one rather than odd, since no longer value exists to carry into.
    /// </summary>
    public bool _1th => _1thCount >= 1;

    /// <summary>
    /// Odd means that this binary digit is set: for 48 only the quarter and eighth flags are true.
    /// </summary>
    public bool _2th => int.IsOddInteger(_2thCount);

    public bool _4th => int.IsOddInteger(_4thCount);

    public bool _8th => int.IsOddInteger(_8thCount);

    public bool _16th => int.IsOddInteger(_16thCount);

    public bool _32th => int.IsOddInteger(_32thCount);

    public bool _64th => int.IsOddInteger(_64thCount);

    public bool _128th => int.IsOddInteger(_128thCount);

    public static int boolToInt(bool b) => b ? 1 : 0;

    /// <summary>
    /// A 128th is 480 / 32 = 15 units, so 48 becomes beat 1 and unit 16 * 15 = 240.
    /// </summary>
    public MusicTime toMusicTime() => new(bar, _128thCount / 32, _128thCount % 32 * (MusicTime.unitCount / 32));
}
