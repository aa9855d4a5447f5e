using System.Net;
using FamilyServer;
using Microsoft.AspNetCore.Http.Extensions;

namespace ServerHost;

/// <summary>The server behind HTTP, for the devices of this machine.</summary>
public static class Loopback
{
    /// <summary>Listens on a port, or on any free one for 0; <c>Urls</c> then names it.</summary>
    public static async Task<WebApplication> Open(HomeServer server, int port)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, port);
            kestrel.Limits.MaxRequestBodySize = null; // the server has limits of its own, for each kind of body
        });
        var app = builder.Build();
        app.Run(async context =>
        {
            var asked = context.Request;
            using var answer = await server.Handle(new(asked.Method, new Uri(asked.GetEncodedUrl()), asked.Headers.Authorization, asked.Body), context.RequestAborted);
            context.Response.StatusCode = answer.Status;
            context.Response.ContentType = answer.ContentType;
            context.Response.ContentLength = answer.Body.Length;
            await answer.Body.CopyToAsync(context.Response.Body, context.RequestAborted);
        });
        await app.StartAsync();
        return app;
    }
}
