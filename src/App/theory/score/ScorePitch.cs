namespace QuenteralMusicalScore;

/// <summary>A written note: octave, letter and accidental. The octave is that of the letter, so C flat stands in the octave above its sound.</summary>
public sealed class ScorePitch(ScoreScale scale, MusicOctave octave)
{
    public MusicOctave octave { get; set; } = octave;

    public ScoreScale scoreScale { get; private set; } = scale;

    public MusicScale scale => scoreScale.scale;

    public AccidentalType accidental
    {
        get => scoreScale.accidental;
        set => scoreScale = scoreScale with { accidental = value };
    }

    /// <summary>The MIDI number of what sounds; middle C is 60.</summary>
    public int pitch => basePitch + (int)accidental;

    /// <summary>The MIDI number of the letter without its accidental.</summary>
    public int basePitch => (int)octave * 12 + (int)scale;

    /// <summary>Letters counted from the lowest C; middle C is 35.</summary>
    public int location => (int)octave * 7 + MusicScaleInformation.location(scale);

    public ScorePitch Copy() => new(scoreScale, octave);

    public ScorePitch next() => jump(1);

    public ScorePitch next(int count) => jump(Math.Max(count, 0));

    public ScorePitch prev() => jump(-1);

    /// <summary>That many letters higher or lower, the accidental kept.</summary>
    public ScorePitch jump(int num)
    {
        var steps = location + num;
        return new(new(MusicScaleInformation.Letter(steps), accidental), (MusicOctave)(int)MathF.Floor(steps / 7f));
    }

    public bool Equals(ScorePitch? other) => other != null && scoreScale == other.scoreScale && octave == other.octave;

    public override string ToString() => $"octave:{octave} scale:{scale} accidental:{accidental}";

    /// <summary>Of a white key's MIDI number; a black key has no one spelling.</summary>
    public static ScorePitch fromPitch(int pitch)
    {
        var scale = (MusicScale)(pitch % 12);
        if (MusicScaleInformation.IndexOf(scale) < 0)
        {
            var message = (int)scale + "はどのスケールでもありません。";
            throw Unknown.Gives(new ArgumentException(message), message);
        }

        return new(new(scale, AccidentalType.none), (MusicOctave)(pitch / 12));
    }
}
