/*
 * Flattens one finished play into the fields of an upload. Both filling constructors end in the
 * same copy from a stored row, so a fresh result and a row read back later give the same fields.
 * ApiUserScore_Send carries these in an array, and Json writes only the properties that have a
 * JSON name.
 */
using System.Text.Json.Serialization;
using Corvane2018.InGame;

/// <summary>One finished play, as the server wants it.</summary>
public sealed class ApiUserScoreParam
{
    /// <summary>
    /// System.Text.Json needs this one to read the type, since it cannot choose between the other
    /// two.
    /// </summary>
    public ApiUserScoreParam()
    {
    }

    /// <summary>
    /// Turns the result into a row first, which keeps the mapping in one place.
    /// </summary>
    public ApiUserScoreParam(Result result)
        : this(new UsrInGameResult(result))
    {
    }

    /// <summary>
    /// A new field must be copied here as well as declared, or it is sent with its default.
    /// </summary>
    public ApiUserScoreParam(UsrInGameResult row)
    {
        (grade, stage, score, medal) = (row.grade, row.stage, row.score, row.medal);
        (in_game_category, fst_sub_category, snd_sub_category) = (row.inGameCategory, row.fstSubCategory, row.sndSubCategory);
        (sub_category_stage, progress) = (row.subCategoryStage, row.progress);
        (finished_at, content_ver) = (row.finishedAt, row.content_ver);
    }

    [JsonPropertyName("grade")]
    public int grade { get; set; }

    [JsonPropertyName("stage")]
    public int stage { get; set; }

    [JsonPropertyName("in_game_category")]
    public int in_game_category { get; set; }

    [JsonPropertyName("fst_sub_category")]
    public int fst_sub_category { get; set; }

    [JsonPropertyName("snd_sub_category")]
    public int snd_sub_category { get; set; }

    /// <summary>1 bronze, 2 silver, 3 gold, 0 none.</summary>
    [JsonPropertyName("medal")]
    public int medal { get; set; }

    [JsonPropertyName("score")]
    public int score { get; set; }

    [JsonPropertyName("sub_category_stage")]
    public int sub_category_stage { get; set; }

    [JsonPropertyName("progress")]
    public string progress { get; set; } = "";

    /// <summary>Unix seconds; also tells which stored rows an upload carried.</summary>
    [JsonPropertyName("finished_at")]
    public long finished_at { get; set; }

    [JsonPropertyName("content_ver")]
    public string content_ver { get; set; } = "";
}
