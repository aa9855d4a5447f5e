/*
 * Follows whole plays from Begin to the result screen or back to the menu: their length, points
 * and medals, pauses, leaving, the two hands of sight reading and games that fail. Asked is the
 * question under control; tests answer through it, let time run with Pass, and then look at the
 * play, the child's stored results and the results in Request. Many checks depend on the seconds
 * between an answer and the next question, so the waiting times belong to the test and are not
 * free to change.
 */
using Corvane2018.InGame;
using Engine;
using InGame.corvane2019;
using Tests.Engine.Sound;

namespace Tests.Play;

public sealed class PlayFlowTest : PlayTest
{
    [TestCase(Category.Reading, 120)]
    [TestCase(Category.FirstLookingRight, 90)]
    [TestCase(Category.Bongo, 120)]
    [TestCase(Category.PlaceNote, 180)]
    [TestCase(Category.ScaleMaker, 180)]
    public void APlayLastsAsLongAsItsCourseSays(Category game, int seconds)
    {
        Begin(game);
        // Stops one second short, so a play that ends too early is found as well as one that ends
        // too late.
        Pass(seconds - 1);
        Assert.That(Play._endingImage.Active, Is.False);
        Pass(1);
        Assert.That(Play._endingImage.Active, Is.True);
    }

    [Test]
    public void PointsMakeTheNextQuestionsHarderAndDecideTheMedal()
    {
        Begin(Category.Reading, grade: 1, stage: 5);
        var (b, g) = (Play.Score.Bmin, Play.Score.Gmin);
        // The sums run through the limits: one point below Bmin is still A, exactly Bmin is B,
        // exactly Gmin is G, and nothing more leaves it at G. Five questions are listed because
        // the first comes before any points.
        foreach (var points in new[] { b - 1, 1, g - b, 0 })
        {
            Asked.Answer(points);
            Pass(1.1);
        }

        Assert.That(Asked.Questions, Is.EqualTo(new[]
        {
            (Grade.G1, 5, ScoreLevel.A), (Grade.G1, 5, ScoreLevel.A), (Grade.G1, 5, ScoreLevel.B), (Grade.G1, 5, ScoreLevel.G), (Grade.G1, 5, ScoreLevel.G),
        }));
        Pass(120);

        // The points add up to Gmin, so the stored score equals g and just earns gold.
        Assert.That(Screen, Is.EqualTo("InGameResult"));
        var stored = Child.IResult.GetTodayInGameCategoryStudyResults().Single();
        Assert.That((stored.Category, stored.Grade, stored.Stage, stored.Score, Request.Results.Single().Medal), Is.EqualTo((Category.Reading, 1, 5, g, Medal.Gold)));
    }

    /// <summary>Some games keep a question for their marks beside the one that asks.</summary>
    [Test]
    public void AQuestionThatIsBeingJudgedWhenTheTimeIsUpStillCounts([Values] bool standsBesideAnother)
    {
        // The extra question is never answered. The end must wait for the one that is being
        // judged, wherever the other stands.
        Begin(Category.Reading, make: () =>
        {
            var game = StandInGame.Make();
            if (standsBesideAnother)
                game.Add(new MarksOnly());
            return game;
        });
        Pass(119.5);
        Asked.Answer(Play.Score.Bmin);
        // Now 120.2 seconds have passed, but the answer from 119.5 is still being judged, so the
        // curtain waits and no new question comes.
        Pass(0.7);
        Assert.That((Play._endingImage.Active, Asked.Questions.Count), Is.EqualTo((false, 1)));

        // At 120.6 the judging is over and the end follows at once; the late points reach Bmin and
        // bring silver.
        Pass(0.4);
        Assert.That((Play._endingImage.Active, Asked.Questions.Count), Is.EqualTo((true, 1)));
        Assert.That(Request.Results.Single().Medal, Is.EqualTo(Medal.Silver));

        Asked.Answer(5);
        Pass(0.1);
        Assert.That((Play.Score.Value, Play.RightMark.Active), Is.EqualTo((Play.Score.Bmin, false)), "what comes behind the curtain counts no more");
    }

    [Test]
    public void AGameThatFailsWhileItJudgesDoesNotHoldTheEnd()
    {
        Begin(Category.Reading);
        Asked.Answer(10);
        Pass(2);
        Asked.Fail();
        // Runs well past the 120 seconds, so an end that waited for the failed judgement would
        // still be missing here.
        Pass(125);
        Assert.That((Screen, Request.Results.Single().Score), Is.EqualTo(("InGameResult", 10)));
    }

    [Test]
    public void APauseHoldsTheTimeTheMarkAndTheSounds()
    {
        Begin(Category.Reading);
        Pass(30);
        TimeSpan? paused = null;
        Play.Timer.OnPauseFinish.Add(time => paused = time);
        // 60000 samples at 100 a second last ten minutes, so the music cannot run out by itself
        // during the test.
        var music = Scenes.Spawn(new Node("music")).Add(new Source { Clip = Studio.Of(new short[60000], rate: 100) });
        music.Play();
        Asked.Answer(5);
        // Half a second of the mark is used up before the pause. After it, 0.4 more bring no
        // question and another 0.2 do, so the 20 seconds in between did not count.
        Pass(0.5);

        Press("pauseButton");
        var seconds = Play.Timer.Seconds;
        Pass(20);
        Assert.That((Play.Timer.Seconds, Asked.Questions.Count, music.IsHeld), Is.EqualTo((seconds, 1, true)));

        Press("goOn");
        Pass(0.4);
        Assert.That((Asked.Questions.Count, music.IsHeld), Is.EqualTo((1, false)));
        Pass(0.2);
        Assert.That(Asked.Questions.Count, Is.EqualTo(2));
        Assert.That(paused!.Value.TotalSeconds, Is.EqualTo(20).Within(0.1));
    }

    [Test]
    public void LeavingAPlayKeepsNothingOfItAndLetsTheAppGoOn()
    {
        Begin(Category.Reading);
        Asked.Answer(5);
        Press("pauseButton");
        Press("leave");
        // A second press while the play is already closing must change nothing.
        Press("leave");
        Pass(0.1);

        Assert.That((Screen, Time.Scale, Child.IResult.GetTodayInGameCategoryStudyResults().Count, Child.Earnings), Is.EqualTo(("MainMenu", 1f, 0, (UsrEarnings?)null)));
    }

    [Test]
    public void SightReadingPlaysTheRightHandThenTheLeftAndKeepsBothTogether()
    {
        Begin(Category.FirstLookingRight);
        Assert.That(Play.HasFirstlookingRightResult, Is.False);
        Asked.Answer(10);
        // Longer than the 90 seconds of this course. The right hand is shown but not stored yet,
        // as it waits for the left.
        Pass(95);
        Assert.That((Screen, Play._resultImage.Active, Child.IResult.GetTodayInGameCategoryStudyResults().Count), Is.EqualTo(("InGame", true, 0)));

        // Must be registered before the button is pressed, because that begins the left hand.
        AppTemplets.Register(Category.FirstLookingLeft, StandInGame.Make);
        Press("next");
        Pass(0.1);
        Assert.That((Play.HasFirstlookingRightResult, Play._resultImage.Active, Play.Score.Value), Is.EqualTo((true, false, 0)));
        Asked.Answer(20);
        Pass(95);

        Assert.That(Screen, Is.EqualTo("InGameResult"));
        Assert.That(Child.IResult.GetTodayInGameCategoryStudyResults().Select(hand => (hand.Category, hand.Score)), Is.EqualTo(new[]
        {
            (Category.FirstLookingRight, 10), (Category.FirstLookingLeft, 20),
        }));
        Pass(0.1);
        // Sorted from left to right on screen, so the left hand's 20 has to come first.
        var cards = Scenes.FindAll<ScoreResult>(alsoInactive: true).OrderBy(card => card.WorldPlace.X).Select(card => ((Label)card.Find("score")!).Text);
        // The label carries markup behind the points; comparing up to the bracket keeps a 100 from
        // passing as 10.
        Assert.That(cards, Is.EqualTo(new[] { "20", "10" }).Using<string>((shown, points) => shown.StartsWith(points + "<", StringComparison.Ordinal)), "each hand on its own side");
    }

    /// <summary>A child plays the right hand in the evening, and somebody closes the app.</summary>
    [Test]
    public void TheRightHandWaitsForTheLeftOneEvenUntilTomorrow()
    {
        Begin(Category.FirstLookingRight);
        Asked.Answer(10);
        Pass(95);
        // Selecting the child again takes the place of a restart, so the right hand must come back
        // from what was stored. The task has to be done before the day moves on.
        var restart = Account.Instance.SelectUser(Hana);
        Pass(0.1);
        Assert.That(restart.IsCompletedSuccessfully);
        Corvane2018.DateTime.DayOffset = 1;

        Begin(Category.FirstLookingRight);
        // The result of yesterday's right hand appears at once and no game is built, so the child
        // goes straight on to the left.
        Assert.That((Play._resultImage.Active, Scenes.Find<StandIn>()), Is.EqualTo((true, (StandIn?)null)));
        AppTemplets.Register(Category.FirstLookingLeft, StandInGame.Make);
        Press("next");
        Pass(0.1);
        Asked.Answer(20);
        Pass(95);
        // Both hands count for the day on which the pair is complete, although the right one was
        // played the day before.
        Assert.That(Child.IResult.GetTodayInGameCategoryStudyResults().Select(hand => (hand.Category, hand.Score)), Is.EqualTo(new[]
        {
            (Category.FirstLookingRight, 10), (Category.FirstLookingLeft, 20),
        }));

        Begin(Category.FirstLookingRight);
        Assert.That((Play._resultImage.Active, Asked.Questions.Count), Is.EqualTo((false, 1)), "it is joined once");
    }

    [Test]
    public void AGameThatCannotBeginLeadsBack()
    {
        // The exception comes while the game is being built, before any question exists, and must
        // end in the menu with nothing earned.
        Begin(Category.Reading, make: () => throw new InvalidDataException("its table is missing"));
        Pass(0.2);
        Assert.That((Screen, Child.Earnings), Is.EqualTo(("MainMenu", (UsrEarnings?)null)));
    }

    [Test]
    public void AForcedLevelHoldsForOnePlay()
    {
        InGameManager.Level = ScoreLevel.B;
        Begin(Category.Reading);
        // So many points would normally raise the level to G; the forced B has to hold against
        // them.
        Asked.Answer(9999);
        Pass(1.1);
        Assert.That(Asked.Questions.Select(question => question.Level), Is.All.EqualTo(ScoreLevel.B));

        // The second play sets no level, so it must begin at A again.
        Begin(Category.Reading);
        Assert.That(InGameManager.CurrentLevel, Is.EqualTo(ScoreLevel.A));
    }

    private sealed class MarksOnly : TiberonQuestionBase;
}
