/*
 * Shares the table UsrOperaRelease with its base, namespaces being ignored.
 */
namespace SQLiteQuery;

public sealed class UsrOperaRelease : global::UsrOperaRelease;
