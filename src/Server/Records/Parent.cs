using System.Text.Json.Serialization;
using SQLite;

namespace FamilyServer;

/// <summary>An account.</summary>
internal sealed class Parent
{
    [PrimaryKey, AutoIncrement, JsonIgnore] public int Id { get; set; }

    [Unique, JsonIgnore] public string CodeHash { get; set; } = "";

    /// <summary>Only travels. A parent who has not yet been saved has none: by that the client knows to create it.</summary>
    [Ignore] public string? Code { get; set; }

    [JsonIgnore] public bool IsSaved { get; set; }

    public string FirstName { get; set; } = "";
    public string LastName { get; set; } = "";
    public string Email { get; set; } = "";
    public string Phone { get; set; } = "";
    public string Country { get; set; } = "";
    public string Prefecture { get; set; } = "";
}
