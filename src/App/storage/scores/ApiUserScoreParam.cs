using System.Text.Json.Serialization;
using Corvane2018.InGame;

/// <summary>One finished play, as the server wants it.</summary>
public sealed class ApiUserScoreParam
{
    public ApiUserScoreParam()
    {
    }

    public ApiUserScoreParam(Result result)
    {
        (grade, stage, score, medal) = (result.Grade, result.Stage, result.Score, result.Medal.ToResult());
        in_game_category = (int)result.InGameCategoryInfo._inGameCategory;
        fst_sub_category = result.InGameCategoryInfo._inGameFstSubCategory;
        snd_sub_category = result.InGameCategoryInfo._inGameSndSubCategory;
        (sub_category_stage, progress) = (result.SubCategoryStage, result.Progress);
        finished_at = result.FinishedAt.ToUnixTimeSeconds();
        content_ver = Defines.CONTENTS_VERSION;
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
