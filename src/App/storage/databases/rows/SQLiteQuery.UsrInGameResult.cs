namespace SQLiteQuery;

/// <summary>A finished play with what the database itself keeps of it.</summary>
public sealed class UsrInGameResult : global::UsrInGameResult
{
    /// <summary>1 once it was uploaded.</summary>
    public int isSended { get; set; }
}
