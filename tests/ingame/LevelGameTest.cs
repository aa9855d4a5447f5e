/*
 * Runs a small game built on the stage and level base classes through a real play, to check the
 * order of levels and the end of the time. Open builds the node tree and begins the play, Answer
 * marks one question and lets the next one arrive, and Steps records each level it is asked. The
 * base class drives Steps through its overrides, so the tests read only what these leave behind.
 */
using System.Collections;
using bresvaldiLib;
using Corvane2018.InGame;
using Engine;
using InGame.corvane2019;

namespace Tests.Play;

/// <summary>A game that is laid out in stages and levels, in a play of the collection.</summary>
public sealed class LevelGameTest : PlayTest
{
    private static Steps Controller => Scenes.Find<Steps>()!;

    /// <summary>
    /// Stage 2 holds A1, A2 and B1. Standard stays at the last level, circle starts over, and
    /// custom asks the level set in OnAwake from the first question on.
    /// </summary>
    [TestCase(LevelUpMode.standard, "A1 A2 B1 B1 B1")]
    [TestCase(LevelUpMode.circle, "A1 A2 B1 A1 A2")]
    [TestCase(LevelUpMode.custom, "B1 B1 B1 B1 B1")]
    public void TheStageDecidesWhichLevelsFollow(LevelUpMode mode, string levels)
    {
        Open(stage: 2, mode, inWorld: true);
        // Four answers make five questions, as the first is there before any answer, and four
        // times 5 points give the 20 below.
        for (var question = 1; question < 5; question++)
            Answer();

        Assert.That(string.Join(' ', Controller.Asked), Is.EqualTo(levels));
        Assert.That((Play.Score.Value, Play.Score.Level), Is.EqualTo((20, ScoreLevel.A)));
    }

    [Test]
    public void TheEndComesAlsoWhileAQuestionIsPresentedAndNobodyCanAnswerItAnyMore()
    {
        Open(stage: 1, LevelUpMode.standard, inWorld: false);
        // With the 0.6 seconds in Open and the 1.7 in Answer, 180.45 seconds have gone by. The end
        // thus falls into the presentation of the second question, which is counted but cannot be
        // answered.
        Pass(178.15);
        Answer();

        Assert.That((Controller.Asked.Count, Play._endingImage.Active, Controller.CanAnswer), Is.EqualTo((2, true, false)));
    }

    /// <param name="inWorld">The controller and what it shows stand before the camera, not among the widgets.</param>
    private void Open(int stage, LevelUpMode mode, bool inWorld)
    {
        var controller = new Steps { levelUpMode = mode, stages = [Stage(MLevel.A3), Stage(MLevel.A1, MLevel.A2, MLevel.B1)] };
        var child = new Node("steps") { Active = false, Behaviours = [controller] };
        // The game knows its child in both layouts; it hangs either below the game node or apart
        // from it as World, never in both places.
        Begin(Category.CadenceMaker, stage: stage, make: () => new Node("game") { Behaviours = [new StepsGame { child = child, World = inWorld ? child : null }, new StepsQuestion()], Children = inWorld ? [] : [child] });
        // Outlasts the half second of presentation, so the first question can be answered on
        // return.
        Pass(0.6);
    }

    private void Answer()
    {
        Controller.Answer();
        Pass(1.7);
    }

    private static MStageData<MLevelData> Stage(params MLevel[] levels) => new() { levels = [.. levels.Select(level => new MLevelData { level = level })] };

    private sealed class StepsGame : TibronApp<MStageData<MLevelData>, MLevelData>;

    private sealed class StepsQuestion : KobriBehaviourQuestionApp<MStageData<MLevelData>, MLevelData>;

    private sealed class Steps : KobriBehaviour02<MStageData<MLevelData>, MLevelData>
    {
        public List<MLevel> Asked { get; } = [];

        /// <summary>
        /// Switched by the base class through setActiveButtons and given back to it in allowMark,
        /// so an answer outside this window is refused.
        /// </summary>
        public bool CanAnswer { get; private set; }

        public void Answer() => mark();

        protected override void OnAwake() => customNextLevel = MLevel.B1;

        protected override void OnBegin() { }

        protected override void OnGoNextLevel() { }

        /// <summary>
        /// Noted when the question is chosen, before it is presented, so a question cut off by the
        /// end is in the list too.
        /// </summary>
        protected override void OnGoNextQuestion() => Asked.Add(level);

        protected override IEnumerator OnStartQuestionMove()
        {
            yield return Wait.Seconds(0.5);
        }

        protected override bool allowMark() => CanAnswer;

        protected override IEnumerator OnMarkMove()
        {
            yield return null;
        }

        protected override bool Mark(out int score)
        {
            score = 5;
            return true;
        }

        /// <summary>
        /// Lets every mark move on, so that the mode alone decides the order of levels.
        /// </summary>
        protected override bool allowUpLevel() => true;

        protected override void clear() { }

        protected override void setActiveButtons(bool b) => CanAnswer = b;
    }
}
