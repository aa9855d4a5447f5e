/*
 * Covers the app's texts from loading to lookup: the built-in list, a database that overrides it,
 * the reader of the text format and the check for kanji without a reading. Database builds a small
 * database from SQL in the content folder, and LocalizationText keeps the loaded list for the
 * later Get calls.
 */
using Engine;
using Workshop;

namespace Tests.Storage;

public sealed class TextsTest : OwnFolders
{
    [Test]
    public async Task ATextOfTheDatabaseStandsBeforeTheBuiltInOne()
    {
        // In this raw string \n is a backslash and an n, which the loader must turn into a line
        // break. Key 100 comes twice, and the first row has to win.
        Database("""CREATE TABLE "ja-JP" (key, value); INSERT INTO "ja-JP" VALUES ('100', 'うん'), ('9', 'a\nb'), ('100', 'twice');""");

        var texts = await new CommonAndDbLocalizationLoader().Initialize("", Defines.Language.GetLanguage());

        Assert.That(texts.Take(2).Select(text => (text.key, text.value)), Is.EqualTo(new[] { ("100", "うん"), ("9", "a\nb") }));
        // The built-in はい must be gone, not merely stand behind うん.
        Assert.That(texts, Has.Length.EqualTo(49).And.None.Matches<LocalizationEntity>(text => text.value == "はい"));
    }

    [Test]
    public async Task ALanguageThatTheDatabaseLacksLeavesTheTextsAsTheyAre()
    {
        Database("""CREATE TABLE "ja-JP" (key, value);""");
        await LocalizationText.Initialize(new CommonLocalizationLoader(), "", Defines.Language.JA_JP);

        // The database has no table for this language. The failed load must leave the Japanese
        // texts of the call before in place, as the next two lines show.
        Assert.That(() => LocalizationText.Initialize(new CommonAndDbLocalizationLoader(), "", Defines.Language.EN_US), Throws.Exception);
        Assert.That(LocalizationText.Get("1101", LocalizationText.Get("1112"), "2"), Is.EqualTo("「二」を2秒間押してください。"));
        // Without arguments the placeholder stays as it is.
        Assert.That(LocalizationText.Get("2"), Is.EqualTo("Ver{0}"));
    }

    [Test]
    public async Task AMissingKeyIsAnEmptyTextAndALineInTheLog()
    {
        await LocalizationText.Initialize(new CommonLocalizationLoader(), "", Defines.Language.JA_JP);
        LocalizationText.Set([new LocalizationEntity { key = "5", value = "five {0} {1}" }]);

        // Text 5 has two places but gets one argument: the unfilled text comes back and nothing is
        // thrown.
        Assert.That((LocalizationText.Get("1400"), LocalizationText.Get("6", 1), LocalizationText.Get("5", 1)), Is.EqualTo(("", "", "five {0} {1}")));
        Assert.That(Logged.Take(2), Is.EqualTo(new[] { "Not Found LocalizationText Key.1400", "Not Found LocalizationText Key.6" }));
    }

    [Test]
    public void ATextRunsOnInIndentedLines()
    {
        // Indented lines join the text above with a line break, while the remark and the empty
        // line leave no trace.
        var texts = Texts.Read("# remark\n1  one\n   two\n\n   three\n20 four\n");

        Assert.That(texts, Is.EqualTo(new Dictionary<string, string> { ["1"] = "one\ntwo\nthree", ["20"] = "four" }));
        Assert.That(() => Texts.Read("1 a\n1 b"), Throws.TypeOf<InvalidDataException>().With.Message.Contains("line 2"));
    }

    /// <summary>
    /// The result is the first kanji without a reading, or null. A reading that is itself in kanji
    /// does not count, so [今日:今日] gives 今. Key 1100 is exempt.
    /// </summary>
    [TestCase("200", "[今日:きょう]は", null)]
    [TestCase("200", "[今日:きょう]は雨", "雨")]
    [TestCase("200", "[今日:今日]", "今")]
    [TestCase("1100", "保護者の方へ", null)]
    public void AKanjiNeedsAReadingButNotAtTheParentsGate(string key, string text, string? unreadable) =>
        Assert.That(Texts.UnreadableIn(key, text), Is.EqualTo(unreadable));

    private static void Database(string sql) => SafeFile.Write(Path.Combine(Folders.Content, "databases", Defines.LOCALIZATION_DB), Databases.FromSql(sql));
}
