/*
 * Deserialized from the manifest's JSON, and asked for its bundles by position or by exact name.
 */
using System.Text.Json.Serialization;

/// <summary>The bundles that belong to the present index.</summary>
public sealed class AssetBundleManifestJsonEntity
{
    /// <summary>
    /// A null in the JSON becomes an empty list, so Count and Get never meet null.
    /// </summary>
    [JsonPropertyName("manifests")]
    public List<AssetBundleJsonEntity> manifests { get; set => field = value ?? []; } = [];

    [JsonIgnore]
    public int Count => manifests.Count;

    public AssetBundleJsonEntity Get(int index) => manifests[index];

    public AssetBundleJsonEntity? Get(string name) => manifests.Find(bundle => bundle.name == name);
}
