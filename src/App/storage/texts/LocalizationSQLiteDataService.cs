/// <summary>The texts of the localisation database: a table a language. A line break is stored as a backslash and an n.</summary>
public sealed class LocalizationSQLiteDataService(string SavePath, string DatabaseName, bool isCreate = false)
    : SQLiteDataService(SavePath, DatabaseName, isCreate), ILocalizationLoader
{
    public Task<LocalizationEntity[]> Initialize(string path, string locale) => Task.FromResult<LocalizationEntity[]>(
    [
        .. _connection.Query<Row>($"SELECT * FROM \"{locale.Replace("\"", "\"\"")}\"")
            .Select(row => new LocalizationEntity { key = row.key, value = row.value.Replace("\\n", "\n") }),
    ]);

    private sealed class Row
    {
        public string key { get; set; } = "";

        public string value { get; set; } = "";
    }
}
