using System.Text.Json.Serialization;
using Tavik.API.APIClient;

namespace Tavik.API;

/// <summary>A child, as the server knows it.</summary>
public sealed class User : RESTfulAPI<User, string>
{
    private bool _isBeingCreated;

    [JsonPropertyName("code")]
    public override string? ID { get; set; }

    [JsonPropertyName("nickname")]
    public string? NickName { get; set; }

    [JsonPropertyName("first_name")]
    public string? FirstName { get; set; }

    [JsonPropertyName("last_name")]
    public string? LastName { get; set; }

    /// <summary>The number of the picture, in two digits; 00 while none is chosen.</summary>
    [JsonPropertyName("avatar")]
    public string Avatar { get; set; } = "00";

    [JsonPropertyName("slot_no")]
    public int SlotNo { get; set; }

    /// <summary>A child whose first save failed is still new, and keeps the code it was given.</summary>
    public override bool IsNew => base.IsNew || _isBeingCreated;

    public override string PathForDestroy => "/" + TableName;

    public void SetID(string id) => ID = id;

    protected override void BeforeCreated()
    {
        ID ??= IDGenerator.Generate(6);
        _isBeingCreated = true;
    }

    protected override void AfterCreated() => _isBeingCreated = false;
}
