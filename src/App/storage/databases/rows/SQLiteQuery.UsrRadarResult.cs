/*
 * Adds an id to the medal rows that GetRadar reads.
 */
namespace SQLiteQuery;

public sealed class UsrRadarResult : global::UsrRadarResult
{
    public int id { get; set; }
}
