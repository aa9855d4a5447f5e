using System.Collections.Frozen;
using PlumeLib.Extensions;

namespace QuenteralMusicalScore;

/// <summary>
/// The 30 keys. All of it follows from the line of fifths F C G D A E B: a signature takes its sharps from the front
/// and its flats from the back, and each sharp moves the tonic one place on.
/// </summary>
public static class KeySignatureInformation
{
    public static readonly IReadOnlyList<KeySignatureType> majorCircleOfFifth =
    [
        KeySignatureType.CDur, KeySignatureType.FDur, KeySignatureType.BfDur, KeySignatureType.EfDur,
        KeySignatureType.AfDur, KeySignatureType.DfDur, KeySignatureType.FsDur, KeySignatureType.BDur,
        KeySignatureType.EDur, KeySignatureType.ADur, KeySignatureType.DDur, KeySignatureType.GDur,
    ];

    public static readonly IReadOnlyList<KeySignatureType> minorCircleOfFifth =
    [
        KeySignatureType.aMoll, KeySignatureType.dMoll, KeySignatureType.gMoll, KeySignatureType.cMoll,
        KeySignatureType.fMoll, KeySignatureType.bfMoll, KeySignatureType.dsMoll, KeySignatureType.gsMoll,
        KeySignatureType.csMoll, KeySignatureType.fsMoll, KeySignatureType.bMoll, KeySignatureType.eMoll,
    ];

    /// <summary>The order of the sharps; read backwards, of the flats.</summary>
    public static IReadOnlyList<MusicScale> keySignatureAccidental => LineOfFifths;

    public static readonly IReadOnlyList<AccidentalAndLocation> sharpGclefKeySignature = Signs(AccidentalType.sharp, 8, 5, 9, 6, 3, 7, 4);
    public static readonly IReadOnlyList<AccidentalAndLocation> flatGclefKeySignature = Signs(AccidentalType.flat, 4, 7, 3, 6, 2, 5, 1);
    public static readonly IReadOnlyList<AccidentalAndLocation> sharpFclefKeySignature = Signs(AccidentalType.sharp, 6, 3, 7, 4, 1, 5, 2);
    public static readonly IReadOnlyList<AccidentalAndLocation> flatFclefKeySignature = Signs(AccidentalType.flat, 2, 5, 1, 4, 0, 3, -1);

    private static readonly MusicScale[] LineOfFifths =
        [MusicScale.F, MusicScale.C, MusicScale.G, MusicScale.D, MusicScale.A, MusicScale.E, MusicScale.B];

    // GetValues orders by the bits of the values: the sharp keys upwards, then the flat ones from seven signs to one.
    private static readonly KeySignatureType[] All = Enum.GetValues<KeySignatureType>();
    private static readonly FrozenDictionary<KeySignatureType, ScoreScale[]> Scales = All.ToFrozenDictionary(type => type, Spelled);

    public static int accidentalCount(KeySignatureType type) => Math.Abs((int)type) / 10;

    public static bool isMajor(KeySignatureType type) => (int)type % 10 == 0;

    public static ScaleType scaleType(KeySignatureType type) => isMajor(type) ? ScaleType.major : ScaleType.minor;

    public static AccidentalType getAccidentalType(KeySignatureType type) =>
        accidentalCount(type) == 0 ? AccidentalType.none : type < 0 ? AccidentalType.flat : AccidentalType.sharp;

    public static ScoreScale getTonic(KeySignatureType type) => getScoreScales(type)[0];

    /// <summary>The seven notes from the tonic upwards, as the signature spells them.</summary>
    public static IReadOnlyList<ScoreScale> getScoreScales(KeySignatureType type) =>
        Scales.TryGetValue(type, out var scales) ? scales : Unknown.Gives(Scales[KeySignatureType.CDur], "この調には非対応です");

    public static AccidentalType accidental(KeySignatureType type, MusicScale scale) =>
        getScoreScales(type).First(note => note.scale == scale).accidental;

    public static AccidentalType accidental(KeySignatureType type, int degree) => KeySignatureInformation.degree(type, degree).accidental;

    public static MusicScale scale(KeySignatureType type, int degree) => KeySignatureInformation.degree(type, degree).scale;

    /// <summary>The note on a degree counted from 0, in either direction from the tonic.</summary>
    public static ScoreScale degree(KeySignatureType type, int degree) => getScoreScales(type)[(degree % 7 + 7) % 7];

    /// <summary>Only for tonics on C, which is where the transposing games start.</summary>
    public static KeySignatureType fromTonic(MusicScale scale, AccidentalType accidental, bool isMajor) => (scale, accidental, isMajor) switch
    {
        (MusicScale.C, AccidentalType.none, true) => KeySignatureType.CDur,
        (MusicScale.C, AccidentalType.none, false) => KeySignatureType.cMoll,
        (MusicScale.C, AccidentalType.sharp, true) => KeySignatureType.CsDur,
        (MusicScale.C, AccidentalType.sharp, false) => KeySignatureType.csMoll,
        (MusicScale.C, AccidentalType.flat, true) => KeySignatureType.CfDur,
        _ => Unknown.Gives(KeySignatureType.CDur, "この調には非対応です"),
    };

    /// <summary>Always seven places: those behind the key's own signs carry none.</summary>
    public static AccidentalAndLocation[] accidentals(KeySignatureType type, ClefType clef)
    {
        var signs = clef switch
        {
            ClefType.GClef => type >= 0 ? sharpGclefKeySignature : flatGclefKeySignature,
            ClefType.FClef => type >= 0 ? sharpFclefKeySignature : flatFclefKeySignature,
            _ => Unknown.Gives(new AccidentalAndLocation[7], "この調号には対応していません"),
        };
        return [.. signs.Select((sign, place) => place < accidentalCount(type) ? sign : sign with { accidental = AccidentalType.none })];
    }

    /// <summary>The lowest tonic whose letter is not below the staff's bottom line, moved down by some letters.</summary>
    public static ScorePitch? getTonicSp(KeySignatureType type, ClefType clef, int downOver)
    {
        if (clef is not (ClefType.GClef or ClefType.FClef))
            return Unknown.Gives<ScorePitch?>(null, clef + "は未対応です");
        var lowest = ClefInformation.BottomLine(clef).jump(-downOver);
        var tonic = new ScorePitch(getTonic(type), lowest.octave);
        return tonic.location >= lowest.location ? tonic : tonic.next(7);
    }

    public static IReadOnlyList<KeySignatureType>? getCircleOfFifth(ScaleType type) => type switch
    {
        ScaleType.major => majorCircleOfFifth,
        ScaleType.minor => minorCircleOfFifth,
        _ => Unknown.Gives<IReadOnlyList<KeySignatureType>?>(null, "このタイプには対応していません"),
    };

    public static KeySignatureType getRandom() => All.GetRandom();

    public static KeySignatureType getRandom(bool major) => All.Where(type => isMajor(type) == major).GetRandom();

    /// <summary>With bounds that no key meets, one of the nearest.</summary>
    public static KeySignatureType getRandom(bool major, int minAccidental, int maxAccidental)
    {
        int Outside(KeySignatureType type) =>
            Math.Max(0, Math.Max(minAccidental - accidentalCount(type), accidentalCount(type) - maxAccidental));
        var ofMode = All.Where(type => isMajor(type) == major).ToList();
        var nearest = ofMode.Min(Outside);
        return ofMode.Where(type => Outside(type) == nearest).GetRandom();
    }

    public static List<KeySignatureType> getUnder6thAccidentalKeySignatures() => [.. All.Where(type => accidentalCount(type) <= 6)];

    /// <summary>Never the one before; the hard keys with six signs come half as often as the others.</summary>
    public static KeySignatureType getRandomUnder6thKeySignature(KeySignatureType prev = (KeySignatureType)int.MaxValue) =>
        getUnder6thAccidentalKeySignatures()
            .Where(type => type != prev)
            .SelectMany(type => Enumerable.Repeat(type, accidentalCount(type) == 6 ? 1 : 2))
            .GetRandom();

    public static List<KeySignatureType> getAccidentalCountKeySignatures(bool major, int minAccidental, int maxAccidental) =>
        [.. All.Where(type => isMajor(type) == major && accidentalCount(type) >= minAccidental && accidentalCount(type) <= maxAccidental)];

    /// <summary>"Fis dur", "h moll".</summary>
    public static string toGermany(KeySignatureType type) => toItalyKey(type) + " " + ScaleTypeInformation.toItaly(scaleType(type));

    /// <summary>The tonic's German name: capital in major, small in minor.</summary>
    public static string toItalyKey(KeySignatureType type)
    {
        var name = getTonic(type).toGerman();
        return isMajor(type) ? name : name.ToLowerInvariant();
    }

    public static string toItalyKeyYomigana(KeySignatureType type) => getTonic(type).toGermanYomigana();

    public static string toGermanyYomigana(KeySignatureType type) =>
        toItalyKeyYomigana(type) + "    " + ScaleTypeInformation.toItalyYomigana(scaleType(type));

    public static string toGermanyWithYomigana(KeySignatureType type) =>
        $"[{toItalyKey(type)}:{toItalyKeyYomigana(type)}]  {ScaleTypeInformation.toItalyWithYomigana(scaleType(type))}";

    public static string toJapaneseWithYomigana(KeySignatureType type) =>
        getTonic(type).toJapaneseWithYomigana() + ScaleTypeInformation.toJapaneseWithYomigana(scaleType(type));

    private static ScoreScale[] Spelled(KeySignatureType type)
    {
        var sharps = (int)type / 10;
        // C major's tonic is second on the line, A minor's fifth.
        var place = sharps + (isMajor(type) ? 1 : 4);
        var tonic = LineOfFifths[(place + 7) % 7];
        return [.. Enumerable.Range(0, 7).Select(degree => Signed(MusicScaleInformation.jump(tonic, degree), sharps))];
    }

    private static ScoreScale Signed(MusicScale letter, int sharps)
    {
        var place = Array.IndexOf(LineOfFifths, letter);
        return new(letter, place < sharps ? AccidentalType.sharp : place >= 7 + sharps ? AccidentalType.flat : AccidentalType.none);
    }

    private static AccidentalAndLocation[] Signs(AccidentalType accidental, params int[] locations) =>
        [.. locations.Select(location => new AccidentalAndLocation(accidental, location))];
}
