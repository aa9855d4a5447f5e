using Corvane2018.Lib;
using Corvane2018.Sequence;
using Engine;

namespace Corvane2018.InGame;

/// <summary>The play that a menu asks for, and what came of it. Grade and category are set before the stage.</summary>
public sealed class DataInterface : SelectedCategory
{
    /// <summary>The result screen has done its work with the present results.</summary>
    public bool isUpdatedResult;

    public int Grade;

    private int _stage;

    public static new DataInterface Instance => Singleton<DataInterface>.Instance;

    /// <summary>The stage that is asked for and recorded.</summary>
    public int Stage
    {
        get => _stage;
        set
        {
            _stage = value;
            TmpStage = value > 1 && StandsInForOthers(value) ? Chance.Range(1, value) : 0;
        }
    }

    /// <summary>An earlier stage that is played in its place, or 0: so a final stage never runs out of questions.</summary>
    public int TmpStage { get; private set; }

    /// <summary>One for each play; sight-reading has two, right hand first.</summary>
    public List<Result> Results { get; set; } = [];

    private bool StandsInForOthers(int stage) =>
        ResultSources.Stage(Category, Grade, stage) is { } info && (info.IsRepeated || info is { Category: Category.PlaceNote, Grade: 3, Stage: 25 });
}
