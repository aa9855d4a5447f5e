/*
 * Reads every stage table, checks them together and packs them into one SQLite database. Make
 * collects the tables by file name, hands them to StageRules, then to Pack, which makes one SQL
 * table from each.
 */
namespace Workshop;

/// <summary>What each stage of each game asks for: a readable table a game becomes a table of the stage database.</summary>
public sealed class Stages : Step
{
    private const string Folder = "content/stages";

    public override string Name => "stages";

    public override string[] Inputs => [Folder, "tools/Content/TextTable.cs", "tools/Content/StageRules.cs"];

    public static byte[] Pack(IReadOnlyDictionary<string, TextTable> tables) => Databases.Make(database =>
    {
        foreach (var (name, table) in tables)
        {
            // Only a column called Category holds text; every other one is declared INTEGER. Names
            // stand in the statement itself because SQL takes parameters for values only.
            database.Execute($"CREATE TABLE \"{name}\" ({string.Join(", ", table.Columns.Select(column => $"\"{column}\" {(column == "Category" ? "TEXT" : "INTEGER")} NOT NULL"))})");
            database.RunInTransaction(() =>
            {
                foreach (var row in table.Rows)
                    database.Execute($"INSERT INTO \"{name}\" VALUES ({string.Join(", ", row.Select(_ => "?"))})", row);
            });
        }
    });

    public override void Make(Bench bench)
    {
        // Ordinal order keeps the tables in the same sequence whatever order the folder lists them
        // in.
        var tables = new SortedDictionary<string, TextTable>(StringComparer.Ordinal);
        foreach (var file in Directory.EnumerateFiles(bench.Source(Folder), "*.txt"))
            bench.Try($"{Folder}/{Path.GetFileName(file)}", () => tables[Path.GetFileNameWithoutExtension(file)] = TextTable.Read(File.ReadAllText(file)));
        // The rules look at all tables together, so they wait until each one could be read.
        if (bench.Failures > 0)
            return;

        foreach (var (table, fault) in new StageRules(tables).Faults())
            bench.Fail($"{Folder}/{table}.txt", fault);
        bench.Write("databases/config.sqlite3", Pack(tables));
    }
}
