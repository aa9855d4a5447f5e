/// <summary>All texts: those of the localisation database, and the built-in ones for the keys that it lacks.</summary>
public sealed class CommonAndDbLocalizationLoader : ILocalizationLoader
{
    public async Task<LocalizationEntity[]> Initialize(string path, string locale)
    {
        using var database = new LocalizationSQLiteDataService(Defines.PATH_RESOURCE, Defines.LOCALIZATION_DB, isCreate: true);
        return [.. (await database.Initialize(path, locale)).Concat(await new CommonLocalizationLoader().Initialize(path, locale)).DistinctBy(text => text.key)];
    }
}
