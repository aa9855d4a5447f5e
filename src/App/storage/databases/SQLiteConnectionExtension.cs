/*
 * Serializes the main schema of an open database into native memory, then copies it into a managed
 * array.
 */
using System.Runtime.InteropServices;
using SQLite;
using SQLitePCL;

public static class SQLiteConnectionExtension
{
    /// <summary>The database as the file that would hold it.</summary>
    public static byte[] ToBytes(this SQLiteConnection connection)
    {
        var pages = raw.sqlite3_serialize(connection.Handle, "main", out var length, 0);
        try
        {
            var bytes = new byte[length];
            Marshal.Copy(pages, bytes, 0, bytes.Length);
            return bytes;
        }
        finally
        {
            // SQLite allocated the pages, so they are given back here even when the copy throws.
            raw.sqlite3_free(pages);
        }
    }
}
