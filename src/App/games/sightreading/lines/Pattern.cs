namespace InGame.corvane2019.FirstLooking;

/// <summary>The shape of a short melody, wherever it begins: white keys above the start, and the finger that each hand prints under a note, or none.</summary>
public sealed class Pattern(string steps, string rightHand, string leftHand)
{
    public List<int> PitchDiff { get; } = [.. steps.Split(' ').Select(int.Parse)];

    public List<string> RightHandFingerNumbers { get; } = Fingers(rightHand);

    public List<string> LeftHandFingerNumbers { get; } = Fingers(leftHand);

    private static List<string> Fingers(string numbers) => [.. numbers.Split(' ').Select(number => number == "-" ? "" : number)];
}
