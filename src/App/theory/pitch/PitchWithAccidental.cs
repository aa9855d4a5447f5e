namespace InGame.corvane2018;

/// <summary>A written note: what sounds, and the sign it is written with. The letter follows from both: C with a sharp is B sharp.</summary>
public sealed class PitchWithAccidental(Pitch pitch, Accidental accidental = Accidental.Natural)
{
    public Pitch Pitch { get; set; } = pitch;

    public Accidental Accidental { get; set; } = accidental;

    public int HeightOnSheet(Clef clef = Clef.CenterC) => Pitch.HeightOnSheet(clef, Accidental);

    /// <summary>More ledger lines than a child can count.</summary>
    public bool IsOutOfRange(Clef clef) => Math.Abs(HeightOnSheet(clef)) > 11;

    public int GetDegree(PitchWithAccidental pitch) => Math.Abs(HeightOnSheet() - pitch.HeightOnSheet());

    /// <summary>The letter, 0 for C to 6 for B, of notes from middle C upwards; 0 or less below.</summary>
    public int GetIntValue() => HeightOnSheet() % 7;

    /// <summary>Gives a natural note a sign and moves its sound; a note that has one stays as it is.</summary>
    public void Add(Accidental accidental)
    {
        if (Accidental != Accidental.Natural)
            return;
        Pitch += accidental.Semitones();
        Accidental = accidental;
    }

    public Pitch GetPitchWithoutAccidental() => Pitch - Accidental.Semitones();

    /// <summary>Hiragana: "ど#".</summary>
    public string ToJapanese() => Pitch.ToJapanese(Accidental);

    /// <summary>Katakana: "ド#".</summary>
    public string ToItalic() => Spelled("ド", "レ", "ミ", "ファ", "ソ", "ラ", "シ");

    /// <summary>Letters: "C#".</summary>
    public override string ToString() => Spelled("C", "D", "E", "F", "G", "A", "B");

    public override bool Equals(object? obj) => obj is PitchWithAccidental other && Pitch == other.Pitch && Accidental == other.Accidental;

    public override int GetHashCode() => HashCode.Combine(Pitch, Accidental);

    /// <summary>The Japanese name in other letters, its sign kept.</summary>
    private string Spelled(params ReadOnlySpan<string> letters)
    {
        var name = ToJapanese();
        var sign = name[^1] is '#' or '♭' ? name[^1..] : "";
        var letter = Array.IndexOf(PitchExtension.Solfege, name[..^sign.Length]);
        return letters[letter] + sign;
    }
}
