using QuenteralMusicalScore;

namespace InGame.corvane2018;

/// <summary>Written notes of the score engines as those of the older games.</summary>
public static class PitchHelper
{
    /// <summary>In the octave of middle C: C flat sounds below it, B sharp above it.</summary>
    public static PitchWithAccidental GetPitch(this ScoreScale self)
    {
        var letter = MusicScaleInformation.IndexOf(self.scale) < 0 ? Pitch.C4 : (Pitch)self.scale;
        return self.accidental switch
        {
            AccidentalType.flat => new(letter - 1, Accidental.Flat),
            AccidentalType.sharp => new(letter + 1, Accidental.Sharp),
            AccidentalType.doubleSharp => new(letter + 2, Accidental.DoubleSharp),
            _ => new(letter, Accidental.Natural),
        };
    }

    public static AccidentalType ToAccidentalType(this Accidental self) => (AccidentalType)self.Semitones();

    public static PitchWithAccidental GetPitch(this ScorePitch self)
    {
        var note = self.scoreScale.GetPitch();
        note.Pitch += PitchExtension.Octave * (self.octave - MusicOctave.middle);
        return note.Pitch is >= Pitch.C1 and <= Pitch.H7
            ? note
            : throw new InvalidOperationException($"no key sounds {self}");
    }

    /// <summary>The same written note: its letter stays, and so does the octave of the letter.</summary>
    public static ScorePitch GetScorePitch(this PitchWithAccidental self) =>
        new ScorePitch(new(MusicScale.C, self.Accidental.ToAccidentalType()), MusicOctave.middle).jump(self.HeightOnSheet());
}
