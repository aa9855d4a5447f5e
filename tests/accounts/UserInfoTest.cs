/*
 * Checks what a child's record keeps and what follows from it: coins and stamps, music, the two
 * doors of the collection, the name on its sign and the stage shown for a final one. The tests
 * change Child, which Family provides, and read it back, in one case after selecting the child
 * again. Moving DayOffset makes another day; Family sets it back afterwards.
 */
using Corvane2018.InGame;
using Engine;

namespace Tests.Accounts;

public sealed class UserInfoTest : Family
{
    /// <summary>
    /// Coins and stamps before, whether all stories are open, coins and stamps after. Coins stop at
    /// 10 while stamps go on from 3 to 4; with all stories open the coin still comes, from 9 to 10,
    /// but the stamps stay at 6.
    /// </summary>
    [TestCase(6, 6, false, 7, 7)]
    [TestCase(10, 3, false, 10, 4)]
    [TestCase(9, 6, true, 10, 6)]
    public void ADayOfStudyEarnsACoinAndAStamp(int coins, int stamps, bool allStoriesOpen, int coinsAfter, int stampsAfter)
    {
        // Each call adds a stamp as well, so the stamps are set only after the loop. As coins stop
        // at 10, a case with more would never leave it.
        while (Child.HaveHanamaruCoin < coins)
            Child.AddHanamaruCoinAndHanamaruStamp(false);
        Child.SetHanamaruStampCnt(stamps);
        Child.AddHanamaruCoinAndHanamaruStamp(allStoriesOpen);

        Assert.That((Child.HaveHanamaruCoin, Child.GetHanamaruStampCnt()), Is.EqualTo((coinsAfter, stampsAfter)));
        // The call has run several times by now, yet the day has just one stamp.
        Assert.That(Child.IResult.GetHanamaruStamps(Corvane2018.DateTime.Today, Corvane2018.DateTime.Today), Has.Count.EqualTo(1));
    }

    [Test]
    public async Task WhatChangedIsThereWhenTheChildComesBack()
    {
        Child.SetMuteBgm(true);
        Child.TodayCollectionOpen();
        Child.ChangeMenuBgmData(new(SelectBgmType.STORY, "0101", 2, 0));
        await Account.Instance.SelectUser(Hana);

        // The 0 shows that opening the day's collection earns no coin.
        Assert.That((Child.IsMuteInGameBgm, Child.HaveHanamaruCoin), Is.EqualTo((true, 0)));
        Assert.That(Child.GetMenuBgmData(), Is.EqualTo(new SelectBgmSaveData(SelectBgmType.STORY, "0101", 2, 0)));
    }

    [Test]
    public void ADeletedChildNoLongerPlays()
    {
        Account.Instance.Delete(Hana);

        Assert.That((Account.Instance.User, Corvane2018.Sequence.SelectedUser.CurrentUserId()), Is.EqualTo(((UserInfo?)null, "")));
    }

    /// <summary>
    /// At most ten characters are shown: eleven become nine and an ellipsis. Ten blossoms fit
    /// although each takes two chars, so whole characters are counted. A line break turns into a
    /// blank, and markup stays readable as text.
    /// </summary>
    [TestCase("はな", "はな")]
    [TestCase("じゅげむじゅげむごこう", "じゅげむじゅげむご…")]
    [TestCase("🌸🌸🌸🌸🌸🌸🌸🌸🌸🌸", "🌸🌸🌸🌸🌸🌸🌸🌸🌸🌸")]
    [TestCase("<b>\n[a:b]", "<b> [a:b]")]
    public void ANameFitsItsSign(string name, string shown) => Assert.That(Markup.Plain(NickName.Shown(name)), Is.EqualTo(shown));

    [Test]
    public void TheCollectionHasOneNewStepAndOneOldOneADay()
    {
        Assert.That(Doors(), Is.EqualTo((false, false)));
        Child.TodayCollectionOpen();
        Assert.That(Doors(), Is.EqualTo((true, false)));
        Child.SaveCollectionFirstButton();
        Assert.That(Doors(), Is.EqualTo((false, true)));
        Child.SaveCollectionSecondButton();
        Assert.That(Doors(), Is.EqualTo((false, false)));

        Corvane2018.DateTime.DayOffset = 1;
        // A new day opens nothing by itself; TodayCollectionOpen has to be called first.
        Assert.That(Doors(), Is.EqualTo((false, false)));
        // Step 40 is the last of the collection, so no new step is left and only the door to an
        // old one opens.
        Child.StageUpdate(new InGameCategoryInfo(Category.NotFound), 1, 40);
        Child.TodayCollectionOpen();
        Assert.That(Doors(), Is.EqualTo((false, true)));

        (bool New, bool Old) Doors() => (Child.IsCanPlayFstCollection(), Child.IsCanPlaySndCollection());
    }

    [Test]
    public void OpenOperasGiveTheirMusicOnce()
    {
        // 0201 has its bundle but no release, 0301 a release but no bundle; neither gives any
        // music below.
        Put("0101", "0102", "0201");
        MstOpera[] operas = [Opera("0101"), Opera("0102"), Opera("0201"), Opera("0301")];
        MstOperaStory[] stories = [Story("0101", 1, "a"), Story("0101", 2, "a"), Story("0101", 3, ""), Story("0101", 4, "b"), Story("0102", 1, "c")];
        Child.UpdateOperaInfo(operas, stories, [.. Enumerable.Repeat(new UsrOperaRelease("0101", 1), 4), new("0102", 1), new("0301", 1)]);

        Assert.That(Child.CurrentOperaId, Is.EqualTo("0102"));
        // Leaves out the first four entries. 0101 has all 4 of its stories released and so gives
        // its hit sound, 0102 with 1 of 4 does not. Music "a" appears once, under story 1, and
        // story 3 without music is skipped.
        Assert.That(Child.CreateCanPlayBgmList().Skip(4), Is.EqualTo(new SelectBgmSaveData[]
        {
            new(SelectBgmType.HITSOUND, "0101", 0, 0), new(SelectBgmType.STORY, "0101", 1, 0), new(SelectBgmType.STORY, "0101", 4, 0), new(SelectBgmType.STORY, "0102", 1, 0),
        }));

        static MstOpera Opera(string code) => new() { cd = code, storyMax = 4, hitSoundDataName = "hitsnd" };
        static MstOperaStory Story(string opera, int id, string music) => new() { mstOperaCd = opera, storyId = id, playDataName = music };
    }

    [TestCase(3, 50, true)]
    [TestCase(3, 49, false)]
    [TestCase(1, 1, false)]
    public void AFinalStageShowsAnEarlierOne(int grade, int stage, bool isReplaced)
    {
        var request = new DataInterface { Category = Category.Reading, Grade = grade, Stage = stage };

        // Only the last stage of the last grade is replaced, by some stage from 1 to 49, hence a
        // range; 0 means that the stage is shown as it is.
        Assert.That(request.TmpStage, isReplaced ? Is.InRange(1, 49) : Is.Zero);
    }

    /// <summary>Bundles that the device has, as their manifest says.</summary>
    private static void Put(params string[] operas)
    {
        // The sums are taken over the same bytes that are written below, so manifest and files
        // agree.
        var bundles = operas.Select(opera => BundleSum.Of(OperaAssetBundle.GetOperaName(opera), "music"u8));
        foreach (var bundle in bundles)
            File.WriteAllBytes(Path.Combine(AssetBundleLoader.BundleFolder, bundle.name), "music"u8);
        SafeFile.WriteText(
            Path.Combine(AssetBundleLoader.BundleFolder, AssetBundleLoader.MANIFEST_NAME),
            Tavik.API.APIClient.Json.Serialize(new AssetBundleManifestJsonEntity { manifests = [.. bundles] }));
    }
}
