/*
 * Sends one JSON text over the shared web client and returns the answer's text. Initialize stores
 * the address that each exchange builds on. Exchange sends the request and Read collects the body,
 * both under one time limit; failures become a TimeoutException or a WebRequestErrorException.
 */
using System.Net.Http.Headers;
using System.Text;
using Engine;
using Tavik.API.APIClient;
using Tavik.API.APIClient.Extensions;

/// <summary>The real connector: one HTTP exchange, fifteen seconds at most.</summary>
public sealed class HttpConnector : INetworkConnector
{
    private string url = "";
    private string globalVersion = "";

    public string URL => url;

    /// <summary>
    /// Computed at each reading, so the query carries the current time in Unix seconds.
    /// </summary>
    public string ARGS => "?t=" + Corvane2018.DateTime.Now.ToUnixTimeSeconds();

    internal TimeSpan waitTime { get; init; } = TimeSpan.FromSeconds(15);

    public Task<INetworkConnector> Initialize(string url, string globalVersion)
    {
        (this.url, this.globalVersion) = (url, globalVersion);
        return Task.FromResult<INetworkConnector>(this);
    }

    public Task<string> WebRequest(string method, string api, string body, IProgress<float>? reportProgress) =>
        Worker.Run(() => Exchange(method, api, body, reportProgress));

    private async Task<string> Exchange(string method, string api, string body, IProgress<float>? reportProgress)
    {
        using var request = new HttpRequestMessage(new(method), url + api + ARGS)
        {
            Content = new StringContent(body, Encoding.UTF8, new MediaTypeHeaderValue("application/json")),
        };
        // One limit spans sending and reading, so a slow body uses up the same seconds as a slow
        // start.
        using var patience = new CancellationTokenSource(waitTime);
        try
        {
            // Returns once the headers are in, which lets Read report progress while the body
            // arrives.
            using var answer = await Web.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, patience.Token);
            var text = await Read(answer.Content, reportProgress, patience.Token);
            // The body is read before the status is judged, so the exception can carry it. The
            // message must begin with the number, as in "404 Not Found", because
            // WebRequestErrorException parses its status from there.
            return ((long)answer.StatusCode).IsSuccess()
                ? text
                : throw new WebRequestErrorException(request, $"{(int)answer.StatusCode} {answer.ReasonPhrase}", text, answer.Headers);
        }
        catch (OperationCanceledException) when (patience.IsCancellationRequested)
        {
            throw new TimeoutException("The server did not answer in time");
        }
        catch (Exception broken) when (broken is HttpRequestException or IOException)
        {
            throw new WebRequestErrorException(request, broken.Message, "");
        }
    }

    private static async Task<string> Read(HttpContent content, IProgress<float>? reportProgress, CancellationToken cancel)
    {
        var whole = new MemoryStream();
        var buffer = new byte[16 * 1024];
        await using var body = await content.ReadAsStreamAsync(cancel);
        for (int read; (read = await body.ReadAsync(buffer, cancel)) > 0;)
        {
            whole.Write(buffer, 0, read);
            // Without a stated length only the final 1 is reported. With 65536 bytes announced,
            // 16384 received give 0.25.
            if (content.Headers.ContentLength is > 0 and var length)
                reportProgress?.Report((float)whole.Length / length);
        }

        reportProgress?.Report(1);
        // Decoded only when complete, so a character split between two reads stays whole. The
        // buffer can be longer than its content, hence the explicit length.
        return Encoding.UTF8.GetString(whole.GetBuffer(), 0, (int)whole.Length);
    }
}
