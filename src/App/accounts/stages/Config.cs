/*
 * Keeps the one data service that knows the stages and passes each question on to it unchanged.
 * Load puts a service in place and makes this class its owner, which disposes it when another
 * replaces it or when the game ends. Before Load and after the end, IsLoaded is false and each
 * question throws.
 */
using Corvane2018.InGame;
using Corvane2018.Lib;
using Engine;

/// <summary>The stages of all games, for the whole app. Nothing can be asked before the first <see cref="Load"/>.</summary>
public sealed class Config : Singleton<Config>
{
    private IConfigDataService? configDataService;

    public Config() => Game.Ended += Close;

    public bool IsLoaded => configDataService != null;

    private IConfigDataService Stages => configDataService ?? throw new InvalidOperationException("the stages are not loaded yet");

    /// <summary>From now on this one answers; the one before is closed.</summary>
    public void Load(IConfigDataService dataService)
    {
        var before = configDataService;
        configDataService = dataService;
        // Loading the service that is already in place must not dispose it, since it goes on
        // answering. Another one is disposed only after its successor has been set.
        if (before != dataService)
            before?.Dispose();
    }

    public bool IsMaxStage(InGameCategoryInfo inGameCategory, int grade, int stage) => Stages.IsMaxStage(inGameCategory, grade, stage);

    public int GetStageCount(InGameCategoryInfo inGameCategory, int grade) => Stages.GetStageCount(inGameCategory, grade);

    public int GetStageNumber(InGameCategoryInfo inGameCategory, int grade, int stage) => Stages.GetStageNumber(inGameCategory, grade, stage);

    public int GetListeningId(int grade, int stage) => Stages.GetListeningId(grade, stage);

    public StageInfo? GetStageInfo(InGameCategoryInfo inGameCategory, int grade, int stage) => Stages.GetStageInfo(inGameCategory, grade, stage);

    public ListeningInfo? GetListeningInfo(int grade, int id) => Stages.GetListeningInfo(grade, id);

    public CollectionInfo? GetCollectionInfo(int id) => Stages.GetCollectionInfo(id);

    public CollectionInfo[] GetCollectionInfoArray(int id) => Stages.GetCollectionInfoArray(id);

    public CollectionInfo[] GetOpendMaxStageCollectionInfoArray(int id) => Stages.GetOpendMaxStageCollectionInfoArray(id);

    public CollectionInfo[] GetMaxStageCollectionInfoArray() => Stages.GetMaxStageCollectionInfoArray();

    private void Close()
    {
        // The handler added in the constructor is taken off again, so the event no longer holds
        // this object.
        Game.Ended -= Close;
        configDataService?.Dispose();
        configDataService = null;
    }
}
