using System.Text.Json;

namespace FamilyServer;

/// <summary>One request on its way through the desks.</summary>
/// <param name="Key">The last piece of the path, where the route leaves it open: a code, an id, a file's name.</param>
internal sealed record Call(Request Request, string Key, byte[] Body)
{
    /// <summary>Where this client reaches the server. Addresses in answers begin with it.</summary>
    public string Host => Request.Address.GetLeftPart(UriPartial.Authority);

    public T Read<T>()
    {
        try
        {
            return JsonSerializer.Deserialize<T>(Body, Wire.Options) ?? throw new JsonException();
        }
        catch (JsonException)
        {
            throw new Refusal(400, "the body is not the record that belongs here");
        }
    }
}
