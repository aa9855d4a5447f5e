/*
 * Calls a HomeServer directly in the same process, without a network. Transfer builds the request
 * and copies out the raw answer; Ask adds JSON and checks the envelope, and Get also demands
 * status 200. SignIn stores the token that later requests carry, so it has to come before anything
 * that needs an account.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using FamilyServer;

namespace Tests.Serving;

/// <summary>A client as the server sees it: one parent code, one token.</summary>
internal sealed class Device(HomeServer server, string parentCode)
{
    /// <summary>
    /// Only completes the Uri; no connection is made to it.
    /// </summary>
    public const string Host = "http://server.test";

    public string ParentCode { get; } = parentCode;

    public string Token { get; set; } = "";

    /// <summary>Signs in and gives the device back.</summary>
    public async Task<Device> SignIn()
    {
        // This request carries the current Token too, which may be empty or expired.
        var (status, data) = await Ask("POST", "/parent/authentication", new { parent_code = ParentCode });
        Assert.That(status, Is.EqualTo(200));
        Token = (string)data!["token"]!;
        return this;
    }

    /// <summary>
    /// The path starts with a slash. A null body is sent as zero bytes, not as JSON null, and Data
    /// may be null when the request is refused.
    /// </summary>
    public async Task<(int Status, JsonNode? Data)> Ask(string method, string path, object? body = null)
    {
        var (status, bytes) = await Transfer(method, Host + path, body == null ? [] : JsonSerializer.SerializeToUtf8Bytes(body));
        var envelope = JsonNode.Parse(bytes)!;
        Assert.That((int)envelope["meta"]!["status"]!, Is.EqualTo(status), "the envelope repeats the status");
        return (status, envelope["data"]);
    }

    /// <summary>The data of a request that has to succeed.</summary>
    public async Task<JsonNode> Get(string method, string path, object? body = null)
    {
        var (status, data) = await Ask(method, path, body);
        Assert.That(status, Is.EqualTo(200), $"{method} {path}");
        return data!;
    }

    public async Task<(int Status, byte[] Body)> Transfer(string method, string address, byte[] body)
    {
        using var answer = await server.Handle(new(method, new Uri(address), "Token " + Token, new MemoryStream(body)));
        var bytes = new MemoryStream();
        // The bytes are copied out here because the answer is disposed when the method ends.
        await answer.Body.CopyToAsync(bytes);
        return (answer.Status, bytes.ToArray());
    }
}
