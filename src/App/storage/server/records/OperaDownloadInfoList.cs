/*
 * Sends a list of opera codes to the shop and maps the answer: the address of the content index
 * and the download entries.
 */
using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>Where the content index and the bundles of the operas lie.</summary>
public sealed class OperaDownloadInfoList : Json.Serializable
{
    [JsonPropertyName("content_idx_url")]
    public string? ContentIdxURL { get; set; }

    [JsonPropertyName("code_contents")]
    public List<OperaDownloadInfo>? CodeContents { get; set; }

    /// <summary>
    /// The codes travel as the request's body, wrapped in OperaCodes; callers must reckon with a
    /// null result.
    /// </summary>
    public static Task<OperaDownloadInfoList?> Get(List<string> codes) =>
        HTTPClient.SendAndGetResponse<OperaCodes, OperaDownloadInfoList>(new() { Codes = codes }, "/shop/operas/download");
}
