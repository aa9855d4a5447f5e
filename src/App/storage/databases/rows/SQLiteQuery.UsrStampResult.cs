/*
 * GetHanamaruStamps reads the rows of the table UsrStampResult into this.
 */
namespace SQLiteQuery;

public sealed class UsrStampResult : global::UsrStampResult;
