/*
 * Sits in the HTTP client's handler chain and decides by address who answers a request. A built-in
 * address is translated into a call to the home server in this process, and its answer back into
 * an HTTP response, so callers see no difference in kind.
 */
using System.Net;
using System.Net.Http.Headers;
using Engine;
using FamilyServer;

namespace Tavik.API.APIClient;

/// <summary>Hands requests for the server that the app brings along to that server; all others go out to the network.</summary>
internal sealed class BuiltInServerHandler(HttpMessageHandler network) : DelegatingHandler(network)
{
    /// <summary>
    /// Created by the first built-in request; runs that only use the network never build it.
    /// </summary>
    private readonly Lazy<HomeServer> _server = new(() => new HomeServer(Folders.Server, Path.Combine(Folders.Content, "server"), Log.Line));

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        if (!Web.IsBuiltIn(request.RequestUri!.AbsoluteUri))
            return await base.SendAsync(request, cancel);

        // Null when the header is missing; HTTPClient sends its token this way.
        var authorization = request.Headers.TryGetValues("Authorization", out var values) ? values.First() : null;
        var body = request.Content == null ? Stream.Null : await request.Content.ReadAsStreamAsync(cancel);
        var answer = await _server.Value.Handle(new Request(request.Method.Method, request.RequestUri, authorization, body), cancel);
        var content = new StreamContent(answer.Body);
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(answer.ContentType);
        return new HttpResponseMessage((HttpStatusCode)answer.Status) { Content = content, RequestMessage = request };
    }

    protected override void Dispose(bool disposing)
    {
        // Asking for the value of an unused Lazy would create a server just to dispose it.
        if (disposing && _server.IsValueCreated)
            _server.Value.Dispose();
        base.Dispose(disposing);
    }
}
