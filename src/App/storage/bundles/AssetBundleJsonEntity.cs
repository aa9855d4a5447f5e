using System.Text.Json.Serialization;

/// <summary>What the publisher says about one bundle.</summary>
public sealed class AssetBundleJsonEntity
{
    [JsonPropertyName("name")]
    public string name { get; set; } = "";

    /// <summary>32 hexadecimal digits.</summary>
    [JsonPropertyName("hash")]
    public string hash { get; set; } = "";

    /// <summary>Tells whether the file on the disk is this one, see <see cref="BundleSum"/>.</summary>
    [JsonPropertyName("crc")]
    public uint crc { get; set; }

    [JsonPropertyName("size")]
    public long size { get; set; }

    [JsonIgnore]
    public UInt128 Hash => UInt128.Parse(hash, System.Globalization.NumberStyles.HexNumber);
}
