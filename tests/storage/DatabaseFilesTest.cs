/*
 * Checks where the SQLite databases lie and how they fare over time: reopening, upgrade, damage
 * and recovery. A test prepares or spoils files on disk, opens a SQLiteDataService on them and
 * looks at rows, files and log lines. By the time an opened service is read, its place is chosen,
 * lacking tables are added and a damaged file is replaced, so services are closed and opened again
 * to bring that about.
 */
using Corvane2018.InGame;
using Engine;

namespace Tests.Storage;

public sealed class DatabaseFilesTest : OwnFolders
{
    private static readonly AccAccountUser Child = new("Abc123", 1, "はな", "01", 5);

    private string AccountFile => Path.Combine(Folders.Databases, Defines.ACCOUNT_DB);

    [Test]
    public void WhatTheFamilySharesLiesAtTheTopAndAChildHasAFolder()
    {
        // The account and purchase databases go to the top whatever folder is asked for; the user
        // database follows the folder, and an absolute path replaces the databases folder.
        new SQLiteDataService("usr", Defines.ACCOUNT_DB).Dispose();
        new SQLiteDataService("usr/Abc123", Defines.USER_DB).Dispose();
        new SQLiteDataService(Path.Combine(Root, "elsewhere"), Defines.PURCHASE_DB).Dispose();
        new SQLiteDataService(Path.Combine(Root, "elsewhere"), Defines.USER_DB).Dispose();

        Assert.That(AccountFile, Does.Exist);
        Assert.That(Path.Combine(Folders.Databases, "usr", "Abc123", Defines.USER_DB), Does.Exist);
        Assert.That(Path.Combine(Folders.Databases, Defines.PURCHASE_DB), Does.Exist);
        Assert.That(Path.Combine(Root, "elsewhere", Defines.USER_DB), Does.Exist);
        Assert.That(Logged, Has.None.Contains("Abc123"), "a child's code is no matter for the log");
    }

    [Test]
    public void RowsStayAndAreDeletedByTheirExactValue()
    {
        using (var accounts = new SQLiteDataService("usr", Defines.ACCOUNT_DB))
        {
            accounts.Insert(Child);
            accounts.Insert(new AccAccountUser("x' OR '1'='1", 2, "\"たろう\"", "00", 6));
        }

        using (var accounts = new SQLiteDataService("usr", Defines.ACCOUNT_DB))
        {
            // The id holds quotes and a condition that is true for every row. Taken as a value it
            // matches one row; as part of the statement it would delete both.
            Assert.That(accounts.Delete("AccAccountUser", "user_id", "x' OR '1'='1"), Is.EqualTo(1));
            Assert.That(accounts.GetList<AccAccountUser>().Select(row => row.nickname), Is.EqualTo(new[] { "はな" }));
            Assert.That(accounts.GetList<AccAccountUserAlarm>(), Is.Empty);
        }
    }

    [Test]
    public void StepsThatBelongTogetherAreStoredTogetherOrNotAtAll()
    {
        using var accounts = new SQLiteDataService("usr", Defines.ACCOUNT_DB);
        accounts.Insert(Child);

        // The deletion is already done when the exception comes; the caller must still get the
        // exception, and the row must be back.
        Assert.That(() => accounts.AllOrNothing(() =>
        {
            accounts.Delete("AccAccountUser", "user_id", Child.user_id);
            throw new IOException("the power goes");
        }), Throws.TypeOf<IOException>());

        Assert.That(accounts.GetList<AccAccountUser>(), Has.Count.EqualTo(1));
    }

    [Test]
    public void AMasterDatabaseIsAlwaysTheTemplateUnlessSomebodyStillReadsIt()
    {
        var template = Path.Combine(Folders.Content, "databases", Defines.CONFIG_DB);
        SafeFile.Write(template, Workshop.Databases.FromSql("CREATE TABLE Old (a);"));
        using var reader = new SQLiteDataService("res", Defines.CONFIG_DB, isCreate: true);
        SafeFile.Write(template, Workshop.Databases.FromSql("CREATE TABLE UsrStampResult (finishedAtDate);"));

        // While reader holds the database made from the first template, a second service gets that
        // old one too, where UsrStampResult is lacking. The using closes it, so that it does not
        // count as a reader when the third opens.
        using (var second = new SQLiteDataService("res", Defines.CONFIG_DB, isCreate: true))
            Assert.That(() => second.GetList<UsrStampResult>(), Throws.Exception);
        // Closed by hand here and once more by its using at the end, so Dispose has to bear a
        // second call.
        reader.Dispose();
        using var third = new SQLiteDataService("res", Defines.CONFIG_DB, isCreate: true);
        Assert.That(third.GetList<UsrStampResult>(), Is.Empty);
    }

    [Test]
    public void AMasterDatabaseCanBeReadWithoutADiskToWriteOn()
    {
        // A file where the res folder belongs keeps that folder from being made, so the rows have
        // to come from the template.
        SafeFile.Write(Path.Combine(Folders.Databases, "res"), "no folder"u8);
        SafeFile.Write(Path.Combine(Folders.Content, "databases", Defines.CONFIG_DB), Workshop.Databases.FromSql("CREATE TABLE UsrStampResult (finishedAtDate); INSERT INTO UsrStampResult VALUES (7);"));

        using var stages = new SQLiteDataService("res", Defines.CONFIG_DB, isCreate: true);
        Assert.That(stages.GetList<UsrStampResult>().Single().finishedAtDate, Is.EqualTo(7));
    }

    [TestCase("cut off")]
    [TestCase("empty")]
    [TestCase("no database")]
    [TestCase("another program's database")]
    [TestCase("overwritten in the middle")]
    public void ADamagedDatabaseGivesWayToItsLastGoodCopy(string damage)
    {
        using (var accounts = new SQLiteDataService("usr", Defines.ACCOUNT_DB))
            accounts.Insert(Child);
        // One more opening and closing after the insert, then Finish to let the queued file work
        // end, so that a copy with the row is on disk before the damage.
        new SQLiteDataService("usr", Defines.ACCOUNT_DB).Dispose();
        FileQueue.Finish();
        Damage(AccountFile, damage);
        var damaged = File.ReadAllBytes(AccountFile);
        Logged.Clear();

        using (var accounts = new SQLiteDataService("usr", Defines.ACCOUNT_DB))
        {
            Assert.That(accounts.GetList<AccAccountUser>().Single().nickname, Is.EqualTo("はな"));
            accounts.Insert(new AccAccountUser("Def456", 2, "たろう", "02", 6));
        }

        Assert.That(Logged, Has.One.StartsWith($"error: {Defines.ACCOUNT_DB} is damaged"));
        Assert.That(File.ReadAllBytes(Directory.GetFiles(Folders.Databases, "*.damaged*").Single()), Is.EqualTo(damaged), "what was there is set aside");
    }

    /// <summary>Tables, columns and indexes come with new versions. What the child has played before is what the family cares for.</summary>
    [Test]
    public void ADatabaseOfAnEarlierVersionKeepsItsRowsAndGetsWhatItLacks()
    {
        // The old table lacks content_ver and isSended, and there is no table for stamps at all.
        SafeFile.Write(Path.Combine(Folders.Databases, "usr", "abc", Defines.USER_DB), Workshop.Databases.FromSql("""
            CREATE TABLE UsrInGameResult (inGameCategory, fstSubCategory, sndSubCategory, grade, stage, score, medal, subCategoryStage, progress, finishedAt);
            INSERT INTO UsrInGameResult VALUES (1000000, 1010000, 0, 1, 7, 90, 2, 7, 'G1-C7', 1700000000);
            """));

        // The second run shows that a database already brought up to date is not harmed: the
        // stages are 7, 8 after the first and 7, 8, 8 after the second.
        for (var run = 1; run <= 2; run++)
        {
            using var results = new UserSQLiteDataService("usr/abc", Defines.USER_DB);
            results.Save(new Result(Category.Reading, 1, 8, 95));
            results.AddHanamaruStamp(Clock.Calendar());

            var rows = results.GetList<SQLiteQuery.UsrInGameResult>();
            Assert.That(rows.Select(row => row.stage), Is.EqualTo(new[] { 7, 8, 8 }[..(run + 1)]));
            // In the old row the added columns read as empty text and 0, not as null.
            Assert.That((rows[0].content_ver, rows[0].isSended), Is.EqualTo(("", 0)));
        }

        Assert.That(Logged, Has.None.Contain("damaged"));
    }

    [Test]
    public void WithoutAGoodCopyADamagedDatabaseStartsAnew()
    {
        // No service has opened this file before, so there is no copy to fall back on.
        SafeFile.Write(AccountFile, "this is no database at all"u8);

        using var accounts = new SQLiteDataService("usr", Defines.ACCOUNT_DB);

        Assert.That(accounts.GetList<AccAccountUser>(), Is.Empty);
        Assert.That(Logged, Has.One.StartsWith($"error: {Defines.ACCOUNT_DB} is damaged"));
    }

    /// <summary>
    /// Cutting off needs a file of at least 5000 bytes and overwriting one of 8192, else the slice
    /// throws.
    /// </summary>
    private static void Damage(string file, string damage)
    {
        var bytes = File.ReadAllBytes(file);
        // The first 4096 bytes, with SQLite's header, stay whole, so the file still looks like a
        // database until more of it is checked.
        if (damage == "overwritten in the middle")
            bytes.AsSpan(4096, 4096).Fill(0x55);
        // FromSql makes a readable SQLite file without the app's tables, so being readable is not
        // enough to be accepted.
        File.WriteAllBytes(file, damage switch
        {
            "cut off" => bytes[..5000],
            "empty" => [],
            "no database" => "{\"hello\":1}"u8.ToArray(),
            "another program's database" => Workshop.Databases.FromSql("CREATE TABLE Recipes (name);"),
            _ => bytes,
        });
    }
}
