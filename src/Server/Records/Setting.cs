/*
 * A named text value, one row to a name.
 */
using SQLite;

namespace FamilyServer;

internal sealed class Setting
{
    [PrimaryKey] public string Name { get; set; } = "";

    public string Value { get; set; } = "";
}
