using Corvane2018.InGame;

/// <summary>What the stages of all games ask for. The course of a code decides in which table is looked.</summary>
public interface IConfigDataService : IDisposable
{
    /// <summary>Whether this is the last stage of its grade; of the listening course and the collection it is the last step.</summary>
    bool IsMaxStage(InGameCategoryInfo inGameCategory, int grade, int stage);

    int GetStageCount(InGameCategoryInfo inGameCategory, int grade);

    /// <summary>Always −1: stages are known by their numbers alone.</summary>
    int GetStageNumber(InGameCategoryInfo inGameCategory, int grade, int stage);

    /// <summary>The first step of the listening course that plays a stage of this number, or −1.</summary>
    int GetListeningId(int grade, int stage);

    StageInfo? GetStageInfo(InGameCategoryInfo inGameCategory, int grade, int stage);

    ListeningInfo? GetListeningInfo(int grade, int id);

    CollectionInfo? GetCollectionInfo(int id);

    /// <summary>The steps of the collection up to and with this one.</summary>
    CollectionInfo[] GetCollectionInfoArray(int id);

    /// <summary>The highest stage of each game up to and with this step.</summary>
    CollectionInfo[] GetOpendMaxStageCollectionInfoArray(int id);

    /// <summary>The highest stage of each game.</summary>
    CollectionInfo[] GetMaxStageCollectionInfoArray();
}
