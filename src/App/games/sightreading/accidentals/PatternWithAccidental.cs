using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

/// <summary>The shape of a short melody with the sign of each note.</summary>
public sealed class PatternWithAccidental(string steps, string signs, string rightHand, string leftHand)
{
    public Pattern Shape { get; } = new(steps, rightHand, leftHand);

    public List<Accidental> Accidentals { get; } = [.. signs.Split(' ').Select(sign => sign switch
    {
        "#" => Accidental.Sharp,
        "b" => Accidental.Flat,
        _ => Accidental.Natural,
    })];
}
