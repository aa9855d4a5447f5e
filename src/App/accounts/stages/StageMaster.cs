/*
 * Wraps a Category in an InGameCategoryInfo where one is needed and asks Config.Instance, so
 * Config must have been loaded first. Results, null for a missing stage included, come back
 * unchanged.
 */
using Corvane2018.InGame;

namespace Corvane2018.MasterData;

/// <summary>The stages by game instead of by code.</summary>
public static class StageMaster
{
    /// <summary>
    /// Throws for each group without asking Config; the group only decides which message the
    /// exception carries.
    /// </summary>
    [Obsolete("GetStageCount(Group course)は廃止になりました")]
    public static int GetStageCount(Group course) => throw new ArgumentException(
        course == Group.Collection ? "コレクションの全ステージ数はまだ決まっていない" : "Groupでの参照は新バージョンでは認めない");

    [Obsolete("Config.Instance.GetStageCount(InGameCategoryInfo inGameCategory)を使用してください")]
    public static int GetStageCount(Category category, int grade) => Config.Instance.GetStageCount(new InGameCategoryInfo(category), grade);

    public static StageInfo? GetStageInfo(Category category, int grade, int stage) => Config.Instance.GetStageInfo(new InGameCategoryInfo(category), grade, stage);

    [Obsolete("Config.Instance.GetListeningInfo(id)を使用してください")]
    public static ListeningInfo? GetListeningInfo(int grade, int id) => Config.Instance.GetListeningInfo(grade, id);

    [Obsolete("Config.Instance.GetCollectionInfo(id)を使用してください")]
    public static CollectionInfo? GetCollectionInfo(int id) => Config.Instance.GetCollectionInfo(id);
}
