/*
 * Lets odd requests through to the wrapped handler and answers even ones itself, without a call to
 * the server.
 */
using System.Net;

namespace Preview;

/// <summary>Answers 500 to every second request.</summary>
internal sealed class TroubledServer(HttpMessageHandler server) : DelegatingHandler(server)
{
    private int _count;

    /// <summary>
    /// Counted atomically, since requests may run side by side.
    /// </summary>
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) => Interlocked.Increment(ref _count) % 2 == 0
        ? Task.FromResult(new HttpResponseMessage(HttpStatusCode.InternalServerError) { RequestMessage = request, Content = new StringContent("") })
        : base.SendAsync(request, cancel);
}
