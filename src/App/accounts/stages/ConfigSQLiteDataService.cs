/*
 * Answers questions about stages with SQL on the connection of the base class. TableOf turns a
 * code into a table name: a course with its own table, or, for listening and the collection,
 * either the table of steps or that of one game. Rows are read into the table classes and then
 * made into the info records that callers get. A missing row gives null or −1, while a code
 * without a table throws.
 */
using Corvane2018.InGame;

/// <summary>The stage database: a table for each game, one for the steps of the listening course and one for those of the collection.</summary>
public sealed class ConfigSQLiteDataService(string SavePath, string DatabaseName, bool isCreate = false)
    : SQLiteDataService(SavePath, DatabaseName, isCreate), IConfigDataService
{
    public const string TABLE_READING = "Reading";
    public const string TABLE_FIRSTLOOK = "FirstLooking";
    public const string TABLE_RHYTHM = "Bongo";
    public const string TABLE_LISTENING = "Listening";
    public const string TABLE_COLLECTION = "Collection";

    /// <summary>By the last step of the code, from its first game on.</summary>
    private static readonly string[] TABLE_LISTENING_SECOND_TABLES = ["PlayingPiano", "ListeningMelody", "PlaceNote"];

    /// <summary>
    /// The order must follow the enum's numbers, because TableOfGame uses them as an index:
    /// DefaultType + 1 is ScaleMaker, DefaultType + 12 is ComposingPuzzle.
    /// </summary>
    private static readonly string[] TABLE_COLLECTION_SECOND_TABLES =
    [
        "ScaleMaker", "ScaleSinger", "ScaleSorting", "ChordMaker", "CadenceMaker", "CadencePlaying",
        "Transposition", "FitChords", "ChordTone", "PhraseMaker", "ChordAnalyze", "ComposingPuzzle",
    ];

    /// <summary>The one that the whole app reads; what an earlier run left on the disk is replaced by what the app brings along.</summary>
    public static ConfigSQLiteDataService Open() => new(Defines.RESOURCE_NAME, Defines.CONFIG_DB, isCreate: true);

    public bool IsMaxStage(InGameCategoryInfo inGameCategory, int grade, int stage)
    {
        var table = TableOf(inGameCategory);
        // In the two tables of steps a course counts by Id, as Stage there is only the number
        // within the game that the step names.
        var number = table is TABLE_LISTENING or TABLE_COLLECTION ? "Id" : "Stage";
        // MAX over no rows is NULL, and null equals no stage, so a grade without stages gives
        // false. The table name cannot be a bound parameter; it comes only from the names in this
        // class.
        return _connection.ExecuteScalar<int?>($"SELECT MAX({number}) FROM {table} WHERE Grade = ?", grade) == stage;
    }

    public int GetStageCount(InGameCategoryInfo inGameCategory, int grade) =>
        _connection.ExecuteScalar<int>($"SELECT COUNT(*) FROM {TableOf(inGameCategory)} WHERE Grade = ?", grade);

    public int GetStageNumber(InGameCategoryInfo inGameCategory, int grade, int stage) => -1;

    public int GetListeningId(int grade, int stage) =>
        _connection.Query<ListeningTable>("SELECT * FROM Listening WHERE Grade = ? AND Stage = ? LIMIT 1", grade, stage) is [var step] ? step.Id : -1;

    /// <summary>
    /// The category is taken from the code that was asked for, as a game's own table does not name
    /// it.
    /// </summary>
    public StageInfo? GetStageInfo(InGameCategoryInfo inGameCategory, int grade, int stage) =>
        _connection.Query<StageTable>($"SELECT * FROM {TableOf(inGameCategory)} WHERE Stage = ? AND Grade = ? LIMIT 1", stage, grade) is [var row]
            ? new StageInfo(
                inGameCategory.GetCategory(), row.Stage, row.LevelBStartPoints, row.LevelGStartPoints, row.ACountForNextStage, row.BCountForNextStage, row.GCountForNextStage, row.Grade)
            : null;

    public ListeningInfo? GetListeningInfo(int grade, int id) =>
        _connection.Query<ListeningTable>("SELECT * FROM Listening WHERE Id = ? AND Grade = ? LIMIT 1", id, grade) is [var step]
            ? new ListeningInfo(step.Id, GameOf(step.Category), step.Stage, step.Grade)
            : null;

    public CollectionInfo? GetCollectionInfo(int id) => Steps("WHERE Id = ? LIMIT 1", id).FirstOrDefault();

    public CollectionInfo[] GetCollectionInfoArray(int id) => Steps("WHERE Id <= ?", id);

    /// <summary>
    /// If steps 1 to 3 are ScaleMaker 1, ScaleSinger 1 and ScaleMaker 2, asking with 3 gives
    /// ScaleMaker 2 with Id 3 and ScaleSinger 1 with Id 2.
    /// </summary>
    public CollectionInfo[] GetOpendMaxStageCollectionInfoArray(int id) => Highest("WHERE Id <= ?", id);

    public CollectionInfo[] GetMaxStageCollectionInfoArray() => Highest("");

    private CollectionInfo[] Steps(string condition, params object[] values) => Read("SELECT Id, Category, Stage FROM Collection " + condition, values);

    /// <summary>The other columns come from the row that holds the highest stage: so SQLite promises for MAX.</summary>
    private CollectionInfo[] Highest(string condition, params object[] values) =>
        Read($"SELECT Id, Category, MAX(Stage) AS Stage FROM Collection {condition} GROUP BY Category ORDER BY Category", values);

    private CollectionInfo[] Read(string query, object[] values) =>
        [.. _connection.Query<CollectionTable>(query, values).Select(step => new CollectionInfo(step.Id, GameOf(step.Category), step.Stage))];

    /// <summary>
    /// A name that the enum does not know throws, and with it the whole query fails, not just that
    /// row.
    /// </summary>
    private static Category GameOf(string name) => Enum.Parse<Category>(name, ignoreCase: true);

    /// <summary>
    /// The arms are tried in order, so the collection is considered only when the first
    /// sub-category matches none of the study courses.
    /// </summary>
    private static string TableOf(InGameCategoryInfo code) => (InGameStudyCategory)code._inGameFstSubCategory switch
    {
        InGameStudyCategory.Reading => TABLE_READING,
        InGameStudyCategory.FirstLooking_R or InGameStudyCategory.FirstLooking_L => TABLE_FIRSTLOOK,
        InGameStudyCategory.Rhythm => TABLE_RHYTHM,
        InGameStudyCategory.Listening => TableOfGame(code, TABLE_LISTENING, TABLE_LISTENING_SECOND_TABLES, (int)InGameStudyListeningCategory.PlayingPiano),
        _ when code._inGameCategory == InGameCategory.Collection =>
            TableOfGame(code, TABLE_COLLECTION, TABLE_COLLECTION_SECOND_TABLES, (int)InGameCollectionCategory.DefaultType + 1),
        _ => throw NoStages(code),
    };

    private static string TableOfGame(InGameCategoryInfo code, string whole, string[] games, int first)
    {
        // Zero names no single game and stands for the course as a whole.
        if (code._inGameSndSubCategory == 0)
            return whole;
        var game = code._inGameSndSubCategory - first;
        return game >= 0 && game < games.Length ? games[game] : throw NoStages(code);
    }

    private static ArgumentException NoStages(InGameCategoryInfo code) => new("there are no stages for " + code);
}
