using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Tavik.API.APIClient;

/// <summary>The JSON of everything that travels between the app and its server. Only members with a JSON name of their own travel.</summary>
public static class Json
{
    private static readonly JsonSerializerOptions Compact = Options(indented: false), Indented = Options(indented: true);

    public interface ISerializable
    {
        string ToJson();
    }

    /// <summary>Nulls are left out; 0, false and empty texts are written.</summary>
    public static string Serialize(object value, bool indented = true) => JsonSerializer.Serialize(value, value.GetType(), indented ? Indented : Compact);

    public static T? Deserialize<T>(string text) => JsonSerializer.Deserialize<T>(text, Compact);

    private static JsonSerializerOptions Options(bool indented) => new()
    {
        WriteIndented = indented,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepNamedMembers } },
    };

    private static void KeepNamedMembers(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            if (type.Properties[i].AttributeProvider?.IsDefined(typeof(JsonPropertyNameAttribute), inherit: true) != true)
                type.Properties.RemoveAt(i);
        }
    }

    /// <summary>A plain request or answer.</summary>
    public abstract class Serializable : ISerializable
    {
        public virtual string ToJson()
        {
            OnSerialize();
            return Serialize(this);
        }

        /// <summary>The last moment to prepare the members before they are written.</summary>
        protected virtual void OnSerialize()
        {
        }
    }
}
