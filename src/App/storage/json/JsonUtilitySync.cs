using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

/// <summary>
/// Local records as JSON: their fields under their own names and in their order, numbers for enumerations, no white space.
/// What a text does not name keeps the value that the record has.
/// </summary>
public static class JsonUtilitySync
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { OnlyFields, BeginWithTarget } },
    };

    [ThreadStatic]
    private static object? _target;

    /// <summary>No text is no record.</summary>
    public static T? FromJson<T>(string? json) => string.IsNullOrEmpty(json) ? default : JsonSerializer.Deserialize<T>(json, Options);

    public static string ToJson<T>(T t) => JsonSerializer.Serialize(t, t?.GetType() ?? typeof(T), Options);

    /// <summary>Reads the text into a record that exists already.</summary>
    public static void FromJsonOverwrite(string? json, object obj)
    {
        if (string.IsNullOrEmpty(json))
            return;
        _target = obj;
        try
        {
            JsonSerializer.Deserialize(json, obj.GetType(), Options);
        }
        finally
        {
            _target = null;
        }
    }

    private static void OnlyFields(JsonTypeInfo type)
    {
        for (var at = type.Properties.Count - 1; at >= 0; at--)
        {
            if (type.Properties[at].AttributeProvider is not FieldInfo)
                type.Properties.RemoveAt(at);
        }
    }

    /// <summary>The outermost record is the first that a reader makes: there it gets the one that is to be filled.</summary>
    private static void BeginWithTarget(JsonTypeInfo type)
    {
        if (type.CreateObject is not { } create)
            return;
        type.CreateObject = () =>
        {
            var target = _target;
            _target = null;
            return target ?? create();
        };
    }
}
