/*
 * Checks what moves a child on in a course: plays, a direct setting, the placement play and
 * corrections from the server. Most tests set a place with StageUpdate(course, grade, stage),
 * store results with Played, let StageUpdate(course) weigh them and read GetCurrentStage. The
 * order matters, because plays from before the last change of stage do not count. Child, databases
 * and Played come from Family.
 */
using Corvane2018.InGame;
using Engine;
using Tests.Storage;

namespace Tests.Accounts;

public sealed class ProgressTest : Family
{
    /// <summary>
    /// These stand for whole courses in which the step decides the game: step 9 of WholeCollection,
    /// for instance, is a ScaleMaker stage.
    /// </summary>
    private static readonly InGameCategoryInfo WholeListening = new(1000000, 1040000, 0), WholeCollection = new(Category.NotFound);

    /// <summary>
    /// The expected stage comes first, then the scores played at stage 5. Three plays lead on even
    /// with 0 points, two do with 130 each, one does with 250. Scores are not simply added up: 130
    /// and 129 make 259 and still do not suffice.
    /// </summary>
    [TestCase(5, 0, 0)]
    [TestCase(6, 0, 0, 0)]
    [TestCase(6, 130, 130)]
    [TestCase(5, 130, 129)]
    [TestCase(6, 250)]
    public void GoodPlaysLeadOnSooner(int expected, params int[] scores)
    {
        var reading = new InGameCategoryInfo(Category.Reading);
        Child.StageUpdate(reading, 1, 5);
        foreach (var score in scores)
            Played(Category.Reading, 1, 5, score);
        Child.StageUpdate(reading);

        Assert.That(Child.GetCurrentStage(reading)!.Stage, Is.EqualTo(expected));
    }

    [Test]
    public void PlaysBeforeTheLastChangeDoNotCountAgain()
    {
        var rhythm = new InGameCategoryInfo(Category.Bongo);
        Child.StageUpdate(rhythm, 1, 7);
        Played(Category.Bongo, 1, 7, 200);
        // Lies before the moment at which stage 7 was set. The first update moves on through the
        // play of stage 7; the second finds only this old play at stage 8 and returns false.
        Played(Category.Bongo, 1, 8, 200, minutes: -5);

        Assert.That(Child.StageUpdate(rhythm), Is.True);
        Assert.That(Child.StageUpdate(rhythm), Is.False);
    }

    /// <summary>A device whose clock ran a year ahead is set right: the child goes on with the next play, not next year.</summary>
    [Test]
    public async Task AClockThatIsSetBackHoldsNobodyUp()
    {
        var reading = new InGameCategoryInfo(Category.Reading);
        Child.StageUpdate(reading, 1, 5);
        Played(Category.Reading, 1, 5, 250);
        // Weighs the play as if it were next year, so stage 6 is reached with a change dated a
        // year ahead.
        Child.StageUpdate(reading, Clock.Calendar().AddYears(1));

        for (var play = 1; play <= 3; play++)
        {
            // With 0 points it takes three plays to move on: the stage stays 6 after the first and
            // second and becomes 7 after the third, although all three lie before the recorded
            // change.
            Child.SaveResults([new Result(Category.Reading, 1, 6, 0, Clock.Calendar().AddMinutes(play))]);
            await Child.BookEarnings();
            Assert.That(Child.GetCurrentStage(reading)!.Stage, Is.EqualTo(play < 3 ? 6 : 7), $"after play {play}");
        }
    }

    /// <summary>The step from which a course goes on, and where it is after a splendid play there.</summary>
    [TestCase(Category.Reading, 1, 50, 2, 1)]
    [TestCase(Category.FirstLookingLeft, 2, 50, 3, 1)]
    [TestCase(Category.Reading, 3, 50, 3, 50)]
    [TestCase(Category.PlayingPiano, 1, 50, 2, 1)]
    [TestCase(Category.PlayingPiano, 3, 49, 3, 49)]
    [TestCase(Category.ScaleMaker, 1, 3, 1, 4)]
    [TestCase(Category.ScaleMaker, 1, 39, 1, 40)]
    [TestCase(Category.ScaleMaker, 1, 40, 1, 40)]
    public void TheLastStageOfAGradeLeadsToTheNextGradeAndTheVeryLastOneStays(Category game, int grade, int step, int nextGrade, int nextStep)
    {
        var code = new InGameCategoryInfo(game);
        Assert.That(Child.StageUpdate(code, grade, step), Is.True);
        // The plays below must be of the game and stage that the step stands for, which need not
        // be those of the code.
        var stage = Child.GetCurrentStage(code)!;
        for (var day = 0; day < 3; day++)
            Played(stage.Category, stage.Grade, stage.Stage, 999);
        Child.StageUpdate(code);

        // Compares the step within the whole course. Stage can differ from it: step 8 of the
        // listening course is stage 1 of PlayingPiano.
        Assert.That((Child.GetCurrentStage(code)!.Grade, Child.GetCurrentStage(code)!.GlobalStage), Is.EqualTo((nextGrade, nextStep)));
    }

    [Test]
    public void AnOldGameOfTheCollectionPlayedAgainDoesNotOpenTheNextStep()
    {
        Child.StageUpdate(WholeCollection, 1, 9);
        Assert.That(Child.GetCurrentStage(WholeCollection)!.Category, Is.EqualTo(Category.ScaleMaker));
        // The course stands at a ScaleMaker step, so a play of ScaleSinger belongs to a step
        // already passed.
        Played(Category.ScaleSinger, 1, 2, 100);

        Assert.That(Child.StageUpdate(new InGameCategoryInfo(Category.ScaleSinger)), Is.False);
    }

    [Test]
    public void AListeningCodeNamesTheGameOfItsStep()
    {
        Child.StageUpdate(WholeListening, 1, 8);
        var code = new InGameCategoryInfo(1000000, 1040000, 0);
        var stage = Child.GetCurrentStage(code)!;

        Assert.That((code.GetCategory(), stage.Stage, stage.GlobalStage), Is.EqualTo((Category.PlayingPiano, 1, 8)));
    }

    /// <summary>
    /// The grade comes first, then a medal for each hand. Counting bronze as 1, silver as 2 and
    /// gold as 3, the grade is the mean rounded down: silver and bronze give 1, gold and bronze 2,
    /// silver and gold 2.
    /// </summary>
    [TestCase(1, Medal.Bronze)]
    [TestCase(2, Medal.Silver)]
    [TestCase(3, Medal.Gold)]
    [TestCase(1, Medal.Silver, Medal.Bronze)]
    [TestCase(2, Medal.Gold, Medal.Bronze)]
    [TestCase(2, Medal.Silver, Medal.Gold)]
    [TestCase(3, Medal.Gold, Medal.Gold)]
    public void ThePlacementPlayDecidesTheGrade(int grade, params Medal[] medals)
    {
        var hands = medals.Select((medal, hand) => Placement((Category)((int)Category.FirstLookingRight + hand), medal)).ToArray();
        Assert.That(Child.SetInitialStage(hands), Is.True);
        var stage = Child.GetCurrentStage(new InGameCategoryInfo(Category.FirstLookingLeft))!;

        Assert.That((stage.Grade, stage.Stage), Is.EqualTo((grade, 1)));
        Assert.That(Child.SetInitialStage([.. hands, new Result(Category.FirstLookingRight, 1, 1, 0)]), Is.False);

        static Result Placement(Category game, Medal medal)
        {
            // A placement play has stage 0. The medal is set directly, so the score of 0 has no
            // say.
            var result = new Result(game, 1, 0, 0);
            result.SetMedal(medal);
            return result;
        }
    }

    [Test]
    public async Task CorrectionsOfTheServerAreTakenWhereTheStageExists()
    {
        string? reported = null;
        using var server = new ScriptedServer(asked =>
        {
            if (asked.Path == "/userdata/progress_patch2_completed")
                reported = asked.Body;
            return (200, asked.Path == "/userdata/progress_patch2"
                ? """{"data":[{"user_code":"hana23","progresses":[{"patch_id":1,"category":"010","grade":2,"stage":9},{"patch_id":2,"category":"030","grade":4,"stage":1},{"patch_id":3,"category":"050","grade":1,"stage":1}]}]}"""
                : """{"data":{"message":"ok"}}""");
        });
        await Child.PatchProgress();

        var reading = Child.GetCurrentStage(new InGameCategoryInfo(Category.Reading))!;
        Assert.That((reading.Grade, reading.Stage), Is.EqualTo((2, 9)));
        Assert.That(Child.GetCurrentStage(new InGameCategoryInfo(Category.Bongo))!.Stage, Is.Zero);
        // Keeps only the digits, whatever the JSON around them looks like. A lone 1 means that
        // corrections 2 and 3, which were not taken, were not reported as done.
        Assert.That(reported!.Where(char.IsDigit), Is.EqualTo("1"));
    }

    [Test]
    public void AServerThatFailsIsALineInTheLog()
    {
        using var server = new ScriptedServer(_ => (500, ""));

        Assert.That(Child.PatchProgress, Throws.Nothing);
        Assert.That(server.Lines, Has.Some.Contains("corrections"));
    }
}
