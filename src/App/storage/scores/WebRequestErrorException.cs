using System.Net;
using System.Net.Http.Headers;

/// <summary>A score upload that failed on its way or was refused.</summary>
public sealed class WebRequestErrorException : Exception
{
    public WebRequestErrorException(HttpRequestMessage webRequest, string? error, string? text, HttpResponseHeaders? headers = null)
        : base(error)
    {
        (WebRequest, RawErrorMessage, Text) = (webRequest, error ?? "", text);
        ResponseHeaders = headers?.ToDictionary(header => header.Key, header => string.Join(", ", header.Value)) ?? [];
        HasResponse = int.TryParse(RawErrorMessage.Split(' ', ':')[0], out var status);
        StatusCode = (HttpStatusCode)status;
    }

    public string RawErrorMessage { get; }

    /// <summary>Whether the server answered at all; then the error begins with its status.</summary>
    public bool HasResponse { get; }

    public HttpStatusCode StatusCode { get; }

    /// <summary>The body of the answer.</summary>
    public string? Text { get; }

    public IReadOnlyDictionary<string, string> ResponseHeaders { get; }

    public HttpRequestMessage WebRequest { get; }

    public override string ToString() => string.IsNullOrEmpty(Text) ? RawErrorMessage : RawErrorMessage + " " + Text;
}
