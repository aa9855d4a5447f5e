/*
 * Plays sight-reading through the game's keyboard, its buttons and passing time, and checks score,
 * level, timer and helping hand. BeginSightReading fills the request and loads the scene; Answer
 * then lets the robot's reader choose keys until it has no more. The tables are mounted before
 * each test, ahead of any game that is begun.
 */
using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;
using InGame.corvane2018;
using InGame.corvane2019;
using InGame.corvane2019.FirstLooking;
using Robot;
using Tests.Play;
using Workshop;

namespace Tests.Games;

/// <summary>A child at the piano of sight-reading. The robot of the tools plays all stages.</summary>
public sealed class SightReadingPlayTest : PlayTest
{
    private static readonly ResourceSet Tables = ResourceSet.FromFolder(Path.Combine(Checkout.Find()!, "content", "tables"));

    [SetUp]
    public void OpenTables() => Resources.Mount(Tables);

    [TearDown]
    public void CloseTables() => Resources.Unmount(Tables);

    /// <summary>
    /// The points are scoring keys times five: 3 keys at stage 3, 9 at stage 44, and 6 at stage 39
    /// even though the reader is told to answer wrongly.
    /// </summary>
    [TestCase(1, 3, true, 3 * 5)]
    [TestCase(1, 15, true, 5 * 5)]
    [TestCase(1, 44, true, 3 * 3 * 5)]
    [TestCase(1, 3, false, 0)]
    [TestCase(1, 39, false, 3 * 2 * 5)]
    public void ARightKeyGivesFivePoints(int grade, int stage, bool isRight, int points)
    {
        BeginSightReading(grade, stage);
        // Without this, a case that expects no points would also pass if no key was played.
        Assert.That(Answer(isRight), Is.GreaterThan(0));
        Assert.That(Play.Score.Value, Is.EqualTo(points));
    }

    [Test]
    public void RowsOfChordsLeadToTheNextLevelByTheirNumber()
    {
        BeginSightReading(1, 45);
        List<ScoreLevel> levels = [];
        for (var row = 0; row < 11; row++)
        {
            levels.Add(InGameManager.CurrentLevel);
            // The score is emptied before each row, so the level can rise only by the number of
            // rows: five at A, five at B, then G.
            Play.Score.Value = 0;
            Answer(isRight: true);
            Pass(1.1);
        }

        Assert.That(string.Concat(levels), Is.EqualTo("AAAAABBBBBG"));
    }

    [Test]
    public void TheLeftHandIsToldSo()
    {
        BeginSightReading(1, 1, isLeft: true);
        Assert.That((FirstLooking.IsLeft, Play.Ribbon.Text), Is.EqualTo((true, "ひだりて")));
    }

    /// <summary>
    /// One answered question, even a wrong one, keeps the hand away; otherwise it is there after
    /// 4.5 seconds and gone 4 seconds later.
    /// </summary>
    [TestCase(false, true)]
    [TestCase(true, false)]
    public void AHandShowsTheFirstKeyToWhoeverOnlyLooksOn(bool hasPlayed, bool comes)
    {
        BeginSightReading(1, 1);
        if (hasPlayed)
            Answer(isRight: false);
        Pass(4.5);
        Assert.That(Scenes.FindNamed("touch") != null, Is.EqualTo(comes));
        Pass(4);
        Assert.That(Scenes.FindNamed("touch"), Is.Null, "it comes only once");
    }

    [Test]
    public void WhileTheGameIsExplainedTheTimeStandsStill()
    {
        BeginSightReading(1, 1);
        Press("hintButton");
        // Read with the explanation already open, then compared after five seconds and three
        // pages.
        var seconds = Play.Timer.Seconds;
        Pass(5);
        Assert.That(Scenes.Find<HintWindow>(), Is.Not.Null);
        for (var page = 0; page < 3; page++)
            Press("next");
        Assert.That((Scenes.Find<HintWindow>(), Play.Timer.Seconds), Is.EqualTo(((HintWindow?)null, seconds)));
        Pass(1);
        Assert.That(Play.Timer.Seconds, Is.LessThan(seconds));
    }

    private void BeginSightReading(int grade, int stage, bool isLeft = false)
    {
        AppTemplets.Register(Category.FirstLookingRight, () => new SightReadingGame());
        AppTemplets.Register(Category.FirstLookingLeft, () => new SightReadingGame());
        (Request.Category, Request.Grade, Request.Stage) = (isLeft ? Category.FirstLookingLeft : Category.FirstLookingRight, grade, stage);
        // A left-hand game is given a right-hand result for the same grade and stage.
        Request.Results = isLeft ? [new Result(Category.FirstLookingRight, grade, stage, 0)] : [];
        SequenceManager.Instance.Load("InGame");
        Pass(0.2);
    }

    /// <summary>Plays until the question is marked, and counts the keys.</summary>
    private static int Answer(bool isRight)
    {
        var (reader, keyboard, played) = (new SightReader(isRight), Scenes.Find<Keyboard>()!, 0);
        using var silence = new SilentSource();
        // The limit of 40 keys keeps a question that is never finished from running for ever.
        for (; reader.Next() is { } key && played < 40; played++)
            keyboard.KeyDown(key.Pitch, silence.Source);
        return played;
    }

    private sealed class SilentSource : IDisposable
    {
        /// <summary>
        /// KeyDown takes a Source; this one sits on a node of its own, which Dispose destroys after
        /// the answer.
        /// </summary>
        public Source Source { get; } = Scenes.Spawn(new Node("silence")).Add(new Source());

        public void Dispose() => Source.Node.DestroyNow();
    }
}
