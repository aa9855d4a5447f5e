using Engine;
using QuenteralMusicalScore;
using SkiaSharp;

namespace InGame.corvane2018;

/// <summary>
/// The chords of the reading questions: major and minor on thirteen roots, each with the minor seventh that may stand above it.
/// The letters go up in thirds and the sounds by the chord's intervals; the signs follow from both.
/// </summary>
public abstract class ReadingChord : Node
{
    private readonly Staff _staff;
    private readonly Notes _column;

    /// <summary>A short staff with room for one chord.</summary>
    private protected ReadingChord(int notes, float width)
    {
        Size = (width, 160);
        _column = new Notes(notes, MusicNoteType.oneMinutesNote) { At = ((width / 2) - 46, 0) };
        Children = [_staff = new Staff(width), _column];
    }

    public enum Type
    {
        Invalid,
        CMajor,
        CSharpMajor,
        CMinor,
        CSharpMinor,
        DMajor,
        DFlatMajor,
        DMinor,
        DFlatMinor,
        EMajor,
        EFlatMajor,
        EMinor,
        EFlatMinor,
        FMajor,
        FSharpMajor,
        FMinor,
        FSharpMinor,
        GMajor,
        GMinor,
        AMajor,
        AFlatMajor,
        AMinor,
        AFlatMinor,
        BMajor,
        BFlatMajor,
        BMinor,
        BFlatMinor,
    }

    /// <summary>In the order of <see cref="Type"/>: root, third, fifth and seventh from the octave of middle C.</summary>
    private static readonly ScorePitch[][] Chords =
    [
        [],
        .. Rooted(MusicScale.C, AccidentalType.sharp),
        .. Rooted(MusicScale.D, AccidentalType.flat),
        .. Rooted(MusicScale.E, AccidentalType.flat),
        .. Rooted(MusicScale.F, AccidentalType.sharp),
        .. Rooted(MusicScale.G, AccidentalType.none),
        .. Rooted(MusicScale.A, AccidentalType.flat),
        .. Rooted(MusicScale.B, AccidentalType.flat),
    ];

    /// <summary>Heads and signs.</summary>
    public void SetColor(SKColor color) => _column.SetColor(color);

    /// <summary>Writes the chord with its lowest notes raised by an octave; the octave is that of its root.</summary>
    private protected void Show(ReadOnlySpan<ScorePitch> notes, Clef clef, int inversion, int octave)
    {
        _staff.Clef = clef;
        List<PitchWithAccidental> written = [];
        for (var i = 0; i < notes.Length; i++)
            written.Add(notes[i].jump(7 * (octave - 4 + (i < inversion ? 1 : 0))).GetPitch());
        _column.SetWithAccidental(written, clef, Key.CMajor, Engraver.Ink);
    }

    /// <summary>The chord's notes as they are written; empty for what is no chord.</summary>
    internal static ReadOnlySpan<ScorePitch> Notes(Type type) => type > Type.Invalid && (int)type < Chords.Length ? Chords[(int)type] : [];

    private protected static List<T> Each<T>(ReadOnlySpan<ScorePitch> notes, Func<ScorePitch, T> told)
    {
        List<T> all = [];
        foreach (var note in notes)
            all.Add(told(note));
        return all;
    }

    private protected static Pitch Sound(ScorePitch note) => note.GetPitch().Pitch;

    private protected static string KatakanaName(ScorePitch note) => MusicScaleInformation.ToItalyKatakana(note.scale)
        + (note.accidental == AccidentalType.none ? "" : AccidentalInformation.ToSignString(note.accidental));

    private protected static string EnglishName(ScorePitch note) => note.accidental switch
    {
        AccidentalType.sharp => note.scale + " sharp",
        AccidentalType.flat => note.scale + " flat",
        _ => note.scale.ToString(),
    };

    /// <summary>Major, then minor; in each the plain root before the altered one, where there is one.</summary>
    private static IEnumerable<ScorePitch[]> Rooted(MusicScale letter, AccidentalType altered)
    {
        foreach (var type in new[] { ChordType.major7th, ChordType.minor7th })
        {
            yield return Spelled(new(new(letter, AccidentalType.none), MusicOctave.middle), type);
            if (altered != AccidentalType.none)
                yield return Spelled(new(new(letter, altered), MusicOctave.middle), type);
        }
    }

    private static ScorePitch[] Spelled(ScorePitch root, ChordType type) => [.. type.pitches().Select((interval, third) =>
    {
        var note = root.jump(2 * third);
        note.accidental = (AccidentalType)(root.pitch + interval - note.basePitch);
        return note;
    })];
}
