/*
 * Inherits its columns; the class name without namespace names the table.
 */
namespace SQLiteQuery;

public sealed class AccAccountUserAlarm : global::AccAccountUserAlarm;
