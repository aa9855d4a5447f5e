using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

/// <summary>A line to be played, the clef it is read in, and the fingers printed under its first notes or under all.</summary>
public sealed record PitchesWithFingerNumber(Clef Clef, List<Pitch> Pitches, List<string> RightHandFingerNumbers, List<string> LeftHandFingerNumbers)
{
    public List<string> FingerNumbers(bool isLeft) => isLeft ? LeftHandFingerNumbers : RightHandFingerNumbers;
}
