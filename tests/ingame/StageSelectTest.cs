/*
 * Drives the stage selection scene through its dropdowns and its start button, and checks which
 * fields are offered and what the started game is asked. The setup writes a localization database
 * and loads the scene; Choose, Shown and Field then reach the dropdowns by name.
 */
using Corvane2018.InGame;
using Engine;
using InGame.corvane2019;
using Workshop;

namespace Tests.Play;

public sealed class StageSelectTest : PlayTest
{
    [SetUp]
    public void OpenTheList()
    {
        // The table has no rows, but the file must be there before the scene is loaded.
        SafeFile.Write(Path.Combine(Folders.Content, "databases", Defines.LOCALIZATION_DB), Databases.FromSql("CREATE TABLE \"ja-JP\" (key TEXT, value TEXT)"));
        Scenes.Register("StageSelect", () => new StageSelectScene());
        Scenes.Load("StageSelect");
        Pass(0.2);
    }

    /// <summary>
    /// The hook is static, so metres set by one test would otherwise reach the next.
    /// </summary>
    [TearDown]
    public void ForgetTheMetres() => DailyQuestions.Metres = (_, _, _) => [];

    [Test]
    public void AStageBeginsAtTheLevelAndOnTheDayThatWereChosen()
    {
        // Only stage 12 at level B has metres, which is why the day field is still hidden after
        // the stage is chosen and can be used once level 2, which is B, is set.
        DailyQuestions.Metres = (_, stage, level) => stage == 12 && level == ScoreLevel.B ? ["2/4", "3/4", "4/4"] : [];
        AppTemplets.Register(Category.Bongo, StandInGame.Make);
        Choose("game", (int)App.Type.Bongo);
        Choose("stage", 12);
        Assert.That(Shown("bongoDay"), Is.False);
        Choose("level", 2);
        Choose("bongoDay", 2);
        Press("start");
        Pass(0.2);

        Assert.That(Asked.Questions, Is.EqualTo(new[] { (Grade.G1, 12, ScoreLevel.B) }));
        // Three metres take turns by the day of the month, so option 2 must move the game's date
        // to a day that leaves 2 when divided by 3.
        Assert.That(Corvane2018.DateTime.Now.Day % 3, Is.EqualTo(2));
    }

    [Test]
    public void GamesOfTheCollectionHaveStagesAlone()
    {
        Choose("game", (int)App.Type.ScaleSorting);
        Assert.That((Shown("grade"), Shown("level"), Field("stage").Options), Is.EqualTo((false, false, new[] { "1", "2", "3", "4", "5", "6" })));
    }

    /// <summary>
    /// Hidden fields are searched too, since Shown has to find a field in order to say that it is
    /// not active.
    /// </summary>
    private static Dropdown Field(string name) => Scenes.FindAll<Dropdown>(alsoInactive: true).Find(field => field.Name == name)!;

    private static bool Shown(string name) => Field(name).Active;

    private static void Choose(string name, int option) => Field(name).Value = option;
}
