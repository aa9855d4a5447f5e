using QuenteralMusicalScore;

namespace InGame.corvane2018;

/// <summary>What the games ask of a key. The theory itself stands in <see cref="KeySignatureInformation"/>.</summary>
public static class KeyExtension
{
    // The signs as they are written on the treble staff.
    private static readonly Pitch[] Flats = [Pitch.Ais4, Pitch.Dis5, Pitch.Gis4, Pitch.Cis5, Pitch.Fis4, Pitch.H4, Pitch.E4];
    private static readonly Pitch[] Sharps = [Pitch.Fis5, Pitch.Cis5, Pitch.Gis5, Pitch.Dis5, Pitch.Ais4, Pitch.F5, Pitch.C5];
    private static readonly int[] MajorSteps = [0, 2, 4, 5, 7, 9, 11, 12], MinorSteps = [0, 2, 3, 5, 7, 8, 10, 12];

    /// <summary>For each key the sounding notes of its scale, a bit for each.</summary>
    private static readonly int[] SoundsInScale =
        [.. Enum.GetValues<Key>().Select(key => key.GetScale().Aggregate(0, (sounds, note) => sounds | 1 << PitchExtension.Class(note.Pitch)))];

    public static bool IsMajor(this Key self) => self < Key.AMinor;

    public static bool IsMinor(this Key self) => !self.IsMajor();

    /// <summary>One entry, or none for the two keys without signs.</summary>
    public static Dictionary<Accidental, int> GetCountOfKeySignatures(this Key self) =>
        Signs(self) == 0 ? [] : new() { [self.GetAccidental()] = Math.Abs(Signs(self)) };

    /// <summary>The signs in the order in which they are written.</summary>
    public static List<PitchWithAccidental> GetKeySignatures(this Key self)
    {
        var accidental = self.GetAccidental();
        List<PitchWithAccidental> signs = [];
        foreach (var pitch in SignaturePitches(self))
            signs.Add(new(pitch, accidental));
        return signs;
    }

    public static Accidental GetAccidental(this Key self) => Math.Sign(Signs(self)) switch
    {
        < 0 => Accidental.Flat,
        > 0 => Accidental.Sharp,
        _ => Accidental.Natural,
    };

    /// <summary>Whether this sound is one that the signature writes with a sign: every F sharp in G major, but no F.</summary>
    public static bool HasAccidentalOn(this Key self, Pitch pitch)
    {
        foreach (var sign in SignaturePitches(self))
        {
            if (PitchExtension.Class(sign) == PitchExtension.Class(pitch))
                return true;
        }

        return false;
    }

    /// <summary>Whether the note stands where the signature has a sign: in G major on every F, sharp or not.</summary>
    public static bool HasAccidentalOn(this Key self, PitchWithAccidental pitch)
    {
        var accidental = self.GetAccidental();
        foreach (var sign in SignaturePitches(self))
        {
            if ((sign.HeightOnSheet(accidental: accidental) - pitch.HeightOnSheet()) % 7 == 0)
                return true;
        }

        return false;
    }

    /// <summary>A white key's letter with the sign that the signature gives it.</summary>
    public static PitchWithAccidental In(this Pitch self, Key key) => key.HasAccidentalOn(new PitchWithAccidental(self)) ? self.Add(key.GetAccidental()) : new(self);

    /// <summary>The major key with so many sharps or flats.</summary>
    public static Key GetKey(Accidental accidental, int num) => (accidental, num) switch
    {
        (Accidental.Flat, >= 1 and <= 7) => Key.CMajor + num,
        (Accidental.Sharp, >= 1 and <= 7) => Key.CFlatMajor + num,
        _ => throw new ArgumentException($"指定した調号を持つ調は存在しない {accidental} {num}個"),
    };

    /// <summary>Sounds between middle C and the B above it, so C flat is written in the next octave.</summary>
    public static PitchWithAccidental GetTonic(this Key self)
    {
        var tonic = KeySignatureInformation.getTonic(self.ToKeySignature()).GetPitch();
        tonic.Pitch = (Pitch)PitchExtension.Class(tonic.Pitch);
        return tonic;
    }

    /// <summary>Eight notes from tonic to tonic, each on a letter of its own. Only the harmonic minor differs from the signature.</summary>
    public static List<PitchWithAccidental> GetScale(this Key self, int scale = 4, MinorScale minorScale = MinorScale.Harmonic)
    {
        var tonic = self.GetTonic().Pitch + PitchExtension.Octave * (scale - 4);
        var steps = self.IsMajor() ? MajorSteps : MinorSteps;
        var letters = KeySignatureInformation.getScoreScales(self.ToKeySignature());
        var raisesSeventh = self.IsMinor() && minorScale == MinorScale.Harmonic;
        return [.. steps.Select((step, place) =>
        {
            var raised = raisesSeventh && place == 6 ? 1 : 0;
            return new PitchWithAccidental(tonic + step + raised, Written(letters[place % 7].accidental + raised));
        })];
    }

    /// <summary>"嬰ヘ短調"; rich with readings.</summary>
    public static string ToJapanese(this Key self, bool isRich = false)
    {
        var key = self.ToKeySignature();
        return isRich
            ? KeySignatureInformation.toJapaneseWithYomigana(key)
            : KeySignatureInformation.getTonic(key).toJapanese() + ScaleTypeInformation.toJapanese(KeySignatureInformation.scaleType(key));
    }

    /// <summary>Name and mode, "fis" and "moll", for two labels; rich with readings.</summary>
    public static string[] ToGerman(this Key self, bool isRich = false)
    {
        var key = self.ToKeySignature();
        var name = KeySignatureInformation.toItalyKey(key);
        var mode = KeySignatureInformation.scaleType(key);
        return isRich
            ? [$"[{name}:{KeySignatureInformation.toItalyKeyYomigana(key)}]", ScaleTypeInformation.toItalyWithYomigana(mode)]
            : [name, ScaleTypeInformation.toItaly(mode)];
    }

    public static KeySignatureType ToKeySignature(this Key self)
    {
        var signs = Signs(self);
        return (KeySignatureType)(10 * signs + (self.IsMajor() ? 0 : signs < 0 ? -1 : 1));
    }

    internal static bool HasInScale(this Key self, Pitch pitch) => (SoundsInScale[(int)self] >> PitchExtension.Class(pitch) & 1) != 0;

    private static ReadOnlySpan<Pitch> SignaturePitches(Key key)
    {
        var signs = Signs(key);
        return signs < 0 ? Flats.AsSpan(0, -signs) : Sharps.AsSpan(0, signs);
    }

    /// <summary>Sharps, or flats below 0.</summary>
    private static int Signs(Key key) => ((int)key % 15) switch
    {
        <= 7 and var flats => -flats,
        var sharps => sharps - 7,
    };

    private static Accidental Written(AccidentalType accidental) => accidental switch
    {
        AccidentalType.flat => Accidental.Flat,
        AccidentalType.sharp => Accidental.Sharp,
        AccidentalType.doubleSharp => Accidental.DoubleSharp,
        _ => Accidental.Natural,
    };
}
