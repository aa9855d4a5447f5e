using Engine;

namespace InGame.corvane2018;

/// <summary>
/// Piano keys side by side. The row hangs at the left side of its middle C, so that a row at (0, 0) shows middle C there,
/// however many keys lie to its left.
/// </summary>
public abstract class PianoRow : Node
{
    // The middle row of letters plays white keys and the one above the black keys between them, wherever the row begins.
    private static readonly string[] WhiteLetters = ["a", "s", "d", "f", "g", "h", "j", "k", "l", ";"];
    private static readonly string[] BlackLetters = ["w", "e", "r", "t", "y", "u", "i", "o", "p", "["];

    private readonly List<PianoKey> _row = [];

    protected PianoRow(Pitch lowest, Pitch highest, Vec2 keySize, Func<Pitch, PianoKey> makeKey)
    {
        KeySize = keySize;
        var first = Step(lowest);
        var count = Step(highest) - first + 1;
        Size = (count * keySize.X, keySize.Y);
        Pivot = (-first / (float)count, 1);
        var pitches = PitchExtension.GetPitches(lowest, highest, containsAccidentals: true);
        // black keys lie over the white ones
        foreach (var pitch in pitches.OrderBy(PitchExtension.HasAccidental))
        {
            var key = makeKey(pitch);
            var left = Step(pitch) - first;
            (key.Anchor, key.Pivot) = ((0, 1), (0, 1));
            (key.At, key.Size) = key.IsBlack
                ? (((left + 0.7f) * keySize.X, 2), (0.6f * keySize.X, 0.54f * keySize.Y))
                : ((left * keySize.X, 0), keySize);
            _row.Add(key);
            Add(key);
        }
    }

    /// <summary>Of a white key, with the gap beside it.</summary>
    public Vec2 KeySize { get; }

    /// <summary>White keys from middle C up to this one; a black key counts as the white one below it.</summary>
    internal static int Step(Pitch pitch) => pitch.HeightOnSheet();

    /// <summary>The first white key that is seen whole.</summary>
    protected int FirstStepIn(ScrollView view) =>
        (int)MathF.Ceiling((PointFromWorld(view.PointToWorld(view.PointOf(Vec2.Zero))).X / KeySize.X) - 0.1f);

    /// <summary>Lets the letters of the computer play the keys from a white one upwards.</summary>
    protected void GiveLettersFrom(int firstStep)
    {
        foreach (var key in _row)
        {
            var place = Step(key.Pitch) - firstStep;
            var letters = key.IsBlack ? BlackLetters : WhiteLetters;
            key.ComputerKey = place >= 0 && place < letters.Length ? letters[place] : "";
        }
    }
}
