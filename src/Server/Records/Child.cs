/*
 * A child as a table row, keyed by its code and tied to an account by a parent number that JSON
 * leaves out.
 */
using System.Text.Json.Serialization;
using SQLite;

namespace FamilyServer;

internal sealed class Child
{
    [PrimaryKey] public string Code { get; set; } = "";

    [Indexed, JsonIgnore] public int ParentId { get; set; }

    public string Nickname { get; set; } = "";
    public string FirstName { get; set; } = "";
    public string LastName { get; set; } = "";
    public string Avatar { get; set; } = "00";
    public int SlotNo { get; set; }
}
