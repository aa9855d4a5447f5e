using System.Text.Json.Serialization;

namespace Tavik.API.APIClient;

/// <summary>The parent's access token. It lives in memory only; the first request of a run learns from its 401 that one is needed.</summary>
public static class Session
{
    internal const string Path = "/parent/authentication";

    public static string? Token { get; set; }

    /// <summary>A renewal was begun and came to nothing. The next request begins with it, or a server that fails now and then might never get past it.</summary>
    internal static bool IsOverdue { get; set; }

    public static async Task Create(string parentCode)
    {
        IsOverdue = true;
        var answer = await HTTPClient.SendAndGetResponse<Credential, Response>(new() { ParentCode = parentCode }, Path);
        Token = answer?.Token ?? throw new HttpRequestException("The server gave no token");
        IsOverdue = false;
    }

    public static void Reset() => Token = "";

    public sealed class Credential : Json.Serializable
    {
        [JsonPropertyName("parent_code")]
        public string? ParentCode { get; set; }
    }

    public sealed class Response : Json.Serializable
    {
        [JsonPropertyName("token")]
        public string? Token { get; set; }
    }
}
