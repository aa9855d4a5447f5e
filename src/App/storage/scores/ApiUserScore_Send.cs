using System.Text.Json.Serialization;

/// <summary>Finished plays of one child. Holds the parent's code: it never goes to a log.</summary>
public sealed class ApiUserScore_Send
{
    [JsonPropertyName("parent_code")]
    public string parent_code { get; set; } = "";

    [JsonPropertyName("user_code")]
    public string user_code { get; set; } = "";

    [JsonPropertyName("score_datas")]
    public ApiUserScoreParam[] score_datas { get; set; } = [];
}
