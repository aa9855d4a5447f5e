using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

/// <summary>A written melody with the staff it stands on, and the fingers printed under its first notes or under all.</summary>
public sealed record PitchesWithAccidentalAndFingerNumber(
    Key Key, Clef Clef, List<PitchWithAccidental> Pitches, List<string> RightHandFingerNumbers, List<string> LeftHandFingerNumbers)
{
    /// <summary>The keys to be played.</summary>
    public List<Pitch> Sounds => Pitches.ConvertAll(note => note.Pitch);

    public List<string> FingerNumbers(bool isLeft) => isLeft ? LeftHandFingerNumbers : RightHandFingerNumbers;
}
