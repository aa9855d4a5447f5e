namespace InGame.corvane2018;

/// <summary>Names of the sounding notes, their places on a staff, and their neighbours.</summary>
public static class PitchExtension
{
    /// <summary>Keys from the lowest C up to middle C.</summary>
    public const int C4 = 36;

    public const int Octave = 12;

    /// <summary>Middle C as MIDI counts it.</summary>
    public const int MidiOfC4 = 60;

    internal static readonly string[] Solfege = ["ど", "れ", "み", "ふぁ", "そ", "ら", "し"];

    private static readonly string[] German = ["C", "Cis", "D", "Dis", "E", "F", "Fis", "G", "Gis", "A", "Ais", "H"];

    private static readonly string[] English =
        ["C", "C sharp", "D", "D sharp", "E", "F", "F sharp", "G", "G sharp", "A", "A sharp", "B"];

    private static readonly string[] Italian =
        ["Do", "Do diesis", "Re", "Re diesis", "Mi", "Fa", "Fa diesis", "So", "So diesis", "La", "La diesis", "Si"];

    // A black key is the sharp of the lower letter only when it is written so. White keys can be neighbours' names too.
    private static readonly string[] JapaneseSharp = ["し#", "ど#", "れ", "れ#", "み", "み#", "ふぁ#", "そ", "そ#", "ら", "ら#", "し"];
    private static readonly string[] JapaneseFlat = ["ど", "れ♭", "れ", "み♭", "ふぁ♭", "ふぁ", "そ♭", "そ", "ら♭", "ら", "し♭", "ど♭"];
    private static readonly string[] JapaneseNatural = ["ど", "れ♭", "れ", "み♭", "み", "ふぁ", "そ♭", "そ", "ら♭", "ら", "し♭", "し"];

    /// <summary>Letters of the German names, C as 0.</summary>
    private static readonly int[] Letters = [0, 0, 1, 1, 2, 3, 3, 4, 4, 5, 5, 6];

    private static readonly List<Pitch> WhiteKeys = GetPitches();

    /// <summary>The piano's 84 keys: number, syllable, octave, and "s" for a black one.</summary>
    private static readonly string[] ClipNames = [.. GetPitches(Pitch.C1, Pitch.H7, containsAccidentals: true).Select(pitch =>
        $"{KeyNumber(pitch) + 1:00}{pitch.ToItalic()[..2].ToLowerInvariant()}{pitch.Scale()}{(pitch.HasAccidental() ? "s" : "")}")];

    /// <summary>The octave's number; middle C begins the fourth.</summary>
    public static int Scale(this Pitch pitch) => KeyNumber(pitch) / Octave + 1;

    public static string ToGerman(this Pitch pitch) => German[Class(pitch)];

    public static string ToEnglish(this Pitch pitch) => English[Class(pitch)];

    public static string ToItalic(this Pitch pitch) => Italian[Class(pitch)];

    public static string ToJapanese(this Pitch pitch, Accidental accidental = Accidental.Natural) => accidental switch
    {
        Accidental.Sharp => JapaneseSharp[Class(pitch)],
        Accidental.Flat => JapaneseFlat[Class(pitch)],
        _ => JapaneseNatural[Class(pitch)],
    };

    /// <summary>"41mi4" for the E above middle C; empty for what no key sounds.</summary>
    public static string ToAudioClipName(this Pitch pitch) =>
        pitch is >= Pitch.C1 and <= Pitch.H7 ? ClipNames[KeyNumber(pitch)] : "";

    /// <summary>The channel has no meaning; every note has its own.</summary>
    public static void Play(this Pitch self, int channel = -1) => PitchSounds.Instance.Play(self);

    /// <summary>Whether it is a black key.</summary>
    public static bool HasAccidental(this Pitch pitch) => Class(pitch) is 1 or 3 or 6 or 8 or 10;

    /// <summary>Steps of the written note above the clef's middle line.</summary>
    public static int HeightOnSheet(this Pitch pitch, Clef clef = Clef.CenterC, Accidental accidental = Accidental.Natural)
    {
        var middleLine = clef switch
        {
            Clef.G => 27,
            Clef.F => 15,
            Clef.C => 19,
            _ => 21,
        };
        var letter = Letters[Class(pitch)] + accidental switch
        {
            Accidental.Flat => 1,
            Accidental.DoubleSharp => -1,
            // C and F can be the sharps of the letters below; a black key's German name is already that of its letter.
            Accidental.Sharp when Class(pitch) is 0 or 5 => -1,
            _ => 0,
        };
        return letter + 7 * (KeyNumber(pitch) / Octave) - middleLine;
    }

    /// <summary>Steps between two white keys, 1 for a second.</summary>
    public static int GetDegree(this Pitch self, Pitch pitch) => Math.Abs(self.HeightOnSheet() - pitch.HeightOnSheet());

    /// <summary>The same note in every octave, from the lowest.</summary>
    public static List<Pitch> GetOctaves(this Pitch self, bool contaisSelf = true)
    {
        List<Pitch> octaves = [];
        for (var pitch = Pitch.C1 + Class(self); pitch <= Pitch.H7; pitch += Octave)
        {
            if (contaisSelf || pitch != self)
                octaves.Add(pitch);
        }

        return octaves;
    }

    public static List<PitchWithAccidental> GetOctaves(this PitchWithAccidental self, bool contaisSelf = true) =>
        [.. self.Pitch.GetOctaves(contaisSelf).Select(pitch => new PitchWithAccidental(pitch, self.Accidental))];

    /// <summary>The white keys of a range, or all its keys.</summary>
    public static List<Pitch> GetPitches(Pitch lowestPitch = Pitch.C1, Pitch highestPitch = Pitch.H6, bool containsAccidentals = false)
    {
        List<Pitch> pitches = [];
        for (var pitch = Max(lowestPitch, Pitch.C1); pitch <= highestPitch && pitch <= Pitch.H7; pitch++)
        {
            if (containsAccidentals || !pitch.HasAccidental())
                pitches.Add(pitch);
        }

        return pitches;
    }

    /// <summary>So many white keys higher or lower than a white key.</summary>
    public static Pitch Get(this Pitch self, int degree) => WhiteKeys[WhiteKeys.IndexOf(self) + degree];

    /// <summary>So many steps up a key's scale (harmonic in minor), from its first note that is not below this one.</summary>
    public static Pitch Get(this Pitch self, int degree, Key key)
    {
        var pitch = Max(self, Pitch.C1);
        while (!key.HasInScale(pitch))
            pitch++;
        if (pitch > Pitch.H7)
            throw new ArgumentOutOfRangeException(nameof(self), self, "no note of the scale is that high");
        for (var step = 0; step != degree;)
        {
            if (degree < 0 || ++pitch > Pitch.H7)
                throw new InvalidOperationException($"{key} has no note {degree} steps above {self}");
            if (key.HasInScale(pitch))
                step++;
        }

        return pitch;
    }

    /// <summary>The note in any octave that a child can read on this clef.</summary>
    public static PitchWithAccidental GetAnyOn(this PitchWithAccidental self, Clef clef) =>
        self.GetOctaves().FindAll(note => !note.IsOutOfRange(clef)).GetRandom();

    /// <summary>A white key written with a sign: its sound moves.</summary>
    public static PitchWithAccidental Add(this Pitch self, Accidental accidental) => self.HasAccidental()
        ? throw new ArgumentException("白鍵のみ臨時記号が付与できる 引数:" + self)
        : new(self + accidental.Semitones(), accidental);

    internal static int Semitones(this Accidental accidental) => accidental switch
    {
        Accidental.Sharp => 1,
        Accidental.Flat => -1,
        Accidental.DoubleSharp => 2,
        _ => 0,
    };

    /// <summary>0 for C to 11 for B; what is no note counts as B.</summary>
    internal static int Class(Pitch pitch) => KeyNumber(pitch) % Octave is >= 0 and var number ? number : 11;

    private static int KeyNumber(Pitch pitch) => (int)pitch + C4;

    private static Pitch Max(Pitch a, Pitch b) => a > b ? a : b;
}
