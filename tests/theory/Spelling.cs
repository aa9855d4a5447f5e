using InGame.corvane2018;
using QuenteralMusicalScore;

namespace Tests.Theory;

/// <summary>Notes as a musician writes them (C#, Eb, Fx), read without any help of the app's own tables.</summary>
internal static class Spelling
{
    private const string Letters = "C D EF G A B";

    /// <summary>Semitones above C of one written note; may lie below 0 or above 11.</summary>
    public static int Semitones(string note) => Letters.IndexOf(note[0]) + note[1..] switch { "#" => 1, "b" => -1, "x" => 2, _ => 0 };

    /// <summary>Semitones above middle C of notes that go upwards, the first one sounding in (or with its letter in) the octave.</summary>
    public static int[] Upwards(string[] notes, int octave, bool letterFrom = false)
    {
        var first = Semitones(notes[0]);
        var last = 12 * (octave - 4) + (letterFrom ? first : (first + 12) % 12);
        return [.. notes.Select((note, i) => last = i == 0 ? last : last + (Semitones(note) - last % 12 + 24) % 12)];
    }

    /// <summary>"Cb4": the octave is that of the letter.</summary>
    public static PitchWithAccidental Note(string note) => new(
        (Pitch)(Semitones(note[..^1]) + (12 * (note[^1] - '4'))),
        note[1..^1] switch { "#" => Accidental.Sharp, "b" => Accidental.Flat, "x" => Accidental.DoubleSharp, _ => Accidental.Natural });

    /// <summary>The letter is read off the place on the staff.</summary>
    public static string Of(PitchWithAccidental note) => "CDEFGAB"[(note.HeightOnSheet() % 7 + 7) % 7] + note.Accidental switch
    {
        Accidental.Sharp => "#",
        Accidental.Flat => "b",
        Accidental.DoubleSharp => "x",
        _ => "",
    };

    public static string Of(ScoreScale note) => note.scale + note.accidental switch
    {
        AccidentalType.sharp => "#",
        AccidentalType.flat => "b",
        _ => "",
    };
}
