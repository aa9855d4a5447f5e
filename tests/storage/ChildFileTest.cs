/*
 * Checks how a child's record is written, read and rescued. Each call goes through a new
 * JsonOnceDataService for the same file, so what holds between calls must come from the disk or
 * from state the stores share. Some tests change the file behind the store's back and read again,
 * to see whether the current version comes back, the one before, or none.
 */
using System.Text;
using Engine;

namespace Tests.Storage;

/// <summary>A child's settings and progress in their encrypted file.</summary>
public sealed class ChildFileTest : OwnFolders
{
    private string FilePath => Path.Combine(Folders.Data, "usr", "Abc123", Defines.USER_DAT);

    [Test]
    public async Task ANewChildHasTheDefaultsAndAnEmptyFile()
    {
        var store = Store();
        var child = new UserJson();
        await store.GetOverwrite(child);

        // There is no version before to fall back on here, so the empty file reads as no record.
        Assert.That(await store.Get<UserJson>(), Is.Null);
        Assert.That((child.hanamaruCoin, child.OperaStampCard.StampCnt, child.Reading.grade, child.Reading.stage), Is.EqualTo((6, 6, 1, 0)));
        Assert.That(File.ReadAllBytes(FilePath), Is.Empty);
    }

    [Test]
    public async Task ASaveIsTheRecordAtTheCallAndTheLastOneStays()
    {
        var child = new UserJson();
        // The field itself is the loop variable: eight unawaited saves, 1 to 8, then it is 9 and
        // later 99. Reading 8 shows that a save takes its copy at the call and that the read waits
        // for the saves before it.
        for (child.hanamaruCoin = 1; child.hanamaruCoin < 9; child.hanamaruCoin++)
            _ = Store().Set(child);
        var read = Store().Get<UserJson>();
        child.hanamaruCoin = 99;

        Assert.That((await read)!.hanamaruCoin, Is.EqualTo(8));
    }

    [Test]
    public async Task TheFileIsSaltedBase64InBlocksOf32()
    {
        await Store().Set(new UserJson());
        var first = File.ReadAllText(FilePath);
        await Store().Set(new UserJson());
        var second = File.ReadAllText(FilePath);

        Assert.That(Convert.FromBase64String(first).Length % 32, Is.Zero);
        Assert.That(second, Is.Not.EqualTo(first));
        // The password is written out, so that a change of the constant, which would shut out
        // files already saved, is noticed. The JSON pins the members' names, order and defaults.
        // Some pieces open with a space because a raw string cannot begin with a quote; Trim takes
        // it off.
        Assert.That(SecretText.Decrypt(second, "wemba2837"), Is.EqualTo(
            """{"hanamaruCoin":6,"isMuteInGameBgm":false,"SelectBgmSaveData":{"selectBgmType":0,"MstOperaCd":"","StoryId":0,"DefaultIndex":1},"""
            + """ "FirstLooking":{"grade":1,"stage":0,"lastUpdatedAt":0},"Reading":{"grade":1,"stage":0,"lastUpdatedAt":0},""".Trim()
            + """ "Rhythm":{"grade":1,"stage":0,"lastUpdatedAt":0},"Listening":{"grade":1,"stage":0,"lastUpdatedAt":0},""".Trim()
            + """ "Collection":{"grade":1,"stage":0,"lastUpdatedAt":0},"lastCollectionFstExecUnixTime":0,"lastCollectionSndExecUnixTime":0,""".Trim()
            + """ "lastUseCollectionHanamaruCoin":0,"OperaStampCard":{"StampCnt":6},"lastLoginMainMenu":0,"isAudioPlayerBgmRepeat":false}""".Trim()));
    }

    [Test]
    public async Task AFileOfAnEarlierVersionLeavesNewMembersAsTheyAre()
    {
        // Reading holds a stage but no grade: stage becomes 12, grade keeps its 2, and the object
        // is filled rather than replaced. The unknown goneSince is passed over.
        SafeFile.WriteText(FilePath, SecretText.Encrypt("""{"hanamaruCoin":3,"Reading":{"stage":12},"goneSince":true}""", JsonOnceDataService.Password));
        var child = new UserJson { isMuteInGameBgm = true };
        child.Reading.grade = 2;
        var reading = child.Reading;

        await Store().GetOverwrite(child);

        Assert.That((child.hanamaruCoin, child.isMuteInGameBgm, child.Reading.grade, child.Reading.stage), Is.EqualTo((3, true, 2, 12)));
        Assert.That(child.Reading, Is.SameAs(reading));
    }

    [TestCase("cut off")]
    [TestCase("empty")]
    [TestCase("plain")]
    [TestCase("other password")]
    public async Task ADamagedFileGivesTheVersionBefore(string damage)
    {
        await Store().Set(new UserJson { hanamaruCoin = 7 });
        // This save makes 7 the version before, which is what must come back.
        await Store().Set(new UserJson { hanamaruCoin = 8 });
        var text = File.ReadAllText(FilePath);
        // The last two kinds hold well-formed JSON with 1000 coins, yet must not be accepted.
        var damaged = damage switch
        {
            "cut off" => text[..(text.Length / 2)],
            "empty" => "",
            "plain" => """{"hanamaruCoin":1000}""",
            _ => SecretText.Encrypt("""{"hanamaruCoin":1000}""", "someone"),
        };
        File.WriteAllText(FilePath, damaged);

        Assert.That((await Store().Get<UserJson>())?.hanamaruCoin, Is.EqualTo(7));
        await Store().Set(new UserJson { hanamaruCoin = 9 });

        Assert.That((await Store().Get<UserJson>())?.hanamaruCoin, Is.EqualTo(9));
        Assert.That(Logged, Has.One.StartsWith("error: user.dat is damaged"));
        Assert.That(File.ReadAllText(Directory.GetFiles(Path.GetDirectoryName(FilePath)!, "*.damaged*").Single()), Is.EqualTo(damaged));
    }

    [Test]
    public async Task ASaveNeverTakesADamagedFileForTheVersionBefore()
    {
        await Store().Set(new UserJson { hanamaruCoin = 7 });
        File.WriteAllText(FilePath, "damaged");
        await Store().Set(new UserJson { hanamaruCoin = 8 });
        // The 8 is lost with this second damage; 7 comes back because the first damaged text did
        // not take its place as the version before.
        File.WriteAllText(FilePath, "damaged again");

        Assert.That((await Store().Get<UserJson>())?.hanamaruCoin, Is.EqualTo(7));
    }

    [Test]
    public async Task ADeletedFileDoesNotComeBack()
    {
        await Store().Set(new UserJson { hanamaruCoin = 7 });
        // The version before serves for a damaged file, not for a missing one.
        File.Delete(FilePath);

        Assert.That(await Store().Get<UserJson>(), Is.Null);
    }

    private static JsonOnceDataService Store() => new("usr/Abc123", Defines.USER_DAT);
}
