using Engine;
using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

/// <summary>Rows of chords for one stage and level. They are written without a key: a row can begin on any white one.</summary>
public sealed class FirstlookingHarmonies : TableAsset
{
    /// <summary>Two octaves, from the treble clef to the bass.</summary>
    private const int ToBass = -24;

    private const int First = 39, Mixed = 43, FirstOfAll = 48;

    private static readonly List<Pitch> Keys = PitchExtension.GetPitches(Pitch.G3, Pitch.F6);

    public List<Question> AllPatterns { get; init; } = [];

    /// <summary>A row other than the previous one. Where no row of the stage suits, the nearest fit serves.</summary>
    /// <param name="suits">What else the row must have.</param>
    public static List<List<Pitch>> GetPattern(int stage, ScoreLevel level, bool isFClef, List<List<Pitch>> prev, Func<List<List<Pitch>>, bool>? suits = null)
    {
        var nearest = prev;
        foreach (var drawn in StagesFor(stage, level).Shuffle())
        {
            var others = Load(drawn, level).Rows(isFClef ? ToBass : 0).FindAll(row => !IsSame(row, prev));
            var fitting = others.FindAll(row => suits?.Invoke(row) != false);
            if (fitting.Count > 0)
                return fitting.GetRandom();
            if (others.Count > 0)
                nearest = others.GetRandom();
        }

        return nearest;
    }

    /// <summary>Some stages go through all that came before.</summary>
    private static List<int> StagesFor(int stage, ScoreLevel level) => stage switch
    {
        Mixed when level != ScoreLevel.A => [.. Enumerable.Range(First, Mixed - First)],
        >= FirstOfAll => [.. Enumerable.Range(First, FirstOfAll - First).Where(earlier => earlier != Mixed || level != ScoreLevel.A)],
        _ => [stage],
    };

    private static FirstlookingHarmonies Load(int stage, ScoreLevel level)
    {
        var path = $"InGame/TableAsset/2019/FirstLooking/Harmonies/{stage}/{level}";
        return Resources.Load<FirstlookingHarmonies>(path) ?? throw new InvalidDataException($"there is no table {path}");
    }

    private static bool IsSame(List<List<Pitch>> row, List<List<Pitch>> other) =>
        row.Count == other.Count && row.Zip(other).All(pair => pair.First.SequenceEqual(pair.Second));

    /// <summary>Every row from every key on which it ends well.</summary>
    private List<List<List<Pitch>>> Rows(int shift) =>
    [
        .. from question in AllPatterns
           from start in Enumerable.Range(0, Keys.Count - question.Chords.Max(chord => chord.Max()))
           let row = question.Chords.ConvertAll(chord => chord.ConvertAll(steps => Keys[start + steps] + shift))
           where row.ConvertAll(chord => chord.ConvertAll(pitch => new PitchWithAccidental(pitch))).SoundsWell()
           select row,
    ];

    /// <summary>The chords from left to right, each as white keys above the lowest of the row.</summary>
    public sealed class Question
    {
        public List<List<int>> Chords { get; init; } = [];
    }
}
