using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// A table among the resources: a class with the columns as properties, filled from a JSON file that names the class first:
/// <c>{ "kind": "BongoPattern", "candidates": [ … ] }</c>. Comments may stand in it, unknown columns may not.
/// </summary>
public abstract class TableAsset
{
    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter() },
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    private static readonly Lazy<Type[]> Kinds = new(() =>
    [
        .. AppDomain.CurrentDomain.GetAssemblies()
            .Where(code => code.GetReferencedAssemblies().Any(used => used.Name == typeof(TableAsset).Assembly.GetName().Name))
            .SelectMany(code => code.GetTypes())
            .Where(type => type.IsSubclassOf(typeof(TableAsset)) && !type.IsAbstract),
    ]);

    /// <summary>The name of the class, with as much of its namespace before it as it takes to tell it from others.</summary>
    [JsonInclude]
    public string Kind { get; private set; } = "";

    [JsonIgnore]
    public string Name { get; private set; } = "";

    /// <summary>Fails with a message for the person who wrote the file.</summary>
    public static TableAsset Read(string name, byte[] json)
    {
        using var document = JsonDocument.Parse(json, new JsonDocumentOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
        if (document.RootElement.ValueKind != JsonValueKind.Object || !document.RootElement.TryGetProperty("kind", out var kind))
            throw new InvalidDataException("a table begins with \"kind\", the name of its class");
        var table = (TableAsset)JsonSerializer.Deserialize(json, ClassOf(kind.GetString()!), Options)!;
        table.Name = name;
        return table;
    }

    private static Type ClassOf(string kind)
    {
        var fits = Kinds.Value.Where(type => ("." + type.FullName!.Replace('+', '.')).EndsWith("." + kind, StringComparison.Ordinal)).ToArray();
        return fits switch
        {
            [var type] => type,
            [] => throw new InvalidDataException($"there is no table class \"{kind}\""),
            _ => throw new InvalidDataException($"\"{kind}\" may be {string.Join(" or ", fits.Select(type => type.FullName))}: write more of the name"),
        };
    }
}
