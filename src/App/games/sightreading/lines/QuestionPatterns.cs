using Engine;
using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking.Normal;

/// <summary>The notes of one stage, for each level in turn.</summary>
public sealed class QuestionPatterns : TableAsset
{
    public List<QuestionPattern> Patterns { get; init; } = [];

    /// <summary>A line other than the previous one.</summary>
    public static List<Pitch> GetQuestion(Grade grade, int stage, ScoreLevel level, IReadOnlyList<Pitch> prev)
    {
        var path = $"InGame/TableAsset/2019/FirstLooking/G{(int)grade}/{stage}";
        var patterns = Resources.Load<QuestionPatterns>(path) ?? throw new InvalidDataException($"there is no table {path}");
        return Chance.Draw(patterns.Patterns[(int)level].GetQuestion, line => !line.SequenceEqual(prev));
    }
}
