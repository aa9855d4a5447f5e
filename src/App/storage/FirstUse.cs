using Corvane2018.InGame;
using Engine;

/// <summary>
/// Databases, records and the cipher cost their first user a good part of a second of compiling.
/// This pays it on a worker thread while the cover is shown, so that no child's tap has to.
/// </summary>
public static class FirstUse
{
    public static Task Prepare() => Worker.Run(() =>
    {
        var folder = Path.Combine(Folders.Cache, "first-use");
        using var results = new UserSQLiteDataService(folder, Defines.USER_DB);
        results.Save(new Result(Category.Reading, 1, 1, 0));
        results.GetResults(new InGameCategoryInfo(Category.Reading), 1, 1, groupsByDate: true);
        results.GetRadar(Corvane2018.DateTime.Today, Corvane2018.DateTime.Now);
        results.Delete();

        var file = new JsonOnceDataService(folder, Defines.USER_DAT);
        file.Set(new UserJson());
        file.GetOverwrite(new UserJson());
    });
}
