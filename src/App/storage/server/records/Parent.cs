/*
 * Maps the parent's own record, a single resource keyed by a text code, and keeps beside it a flag
 * in the device's preferences.
 */
using System.Text.Json.Serialization;
using Engine;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>The signed-in parent.</summary>
public sealed class Parent : RESTfulAPI<Parent, string>
{
    /// <summary>
    /// IsRegistered looks for this key; under another name, devices already registered would count
    /// as unregistered.
    /// </summary>
    private const string RegisteredKey = "ParentIsRegistered";

    [JsonPropertyName("code")]
    public override string? ID { get; set; }

    [JsonPropertyName("first_name")]
    public string? FirstName { get; set; }

    [JsonPropertyName("last_name")]
    public string? LastName { get; set; }

    [JsonPropertyName("email")]
    public string? Email { get; set; }

    [JsonPropertyName("phone")]
    public string? Phone { get; set; }

    [JsonPropertyName("country")]
    public string? Country { get; set; }

    [JsonPropertyName("prefecture")]
    public string? Prefecture { get; set; }

    /// <summary>Whether a parent has registered on this device. Kept across restarts.</summary>
    public static bool IsRegistered { get => Preferences.Has(RegisteredKey); set => Preferences.Set(RegisteredKey, 1); }

    /// <summary>
    /// Makes Path /parent instead of the plural; PathForDestroy still goes by TableName and ID.
    /// </summary>
    public override bool IsSingleResource => true;
}
