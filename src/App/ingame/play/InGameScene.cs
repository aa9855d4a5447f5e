/*
 * Builds the fixed surroundings of a play: backdrop, camera, score, timer, marks, pause and end
 * pictures. One InGameManager receives these parts and drives them, while the same objects are
 * placed in the node tree to be seen. The game is not built here; the manager inserts it as the
 * first child of the play node when it starts.
 */
using Corvane2018.InGame;
using Engine;

namespace InGame.corvane2019;

/// <summary>The frame in which every game runs. The game itself stands below everything else that is here.</summary>
public sealed class InGameScene : Scene
{
    protected override void Build()
    {
        // behind the world, where some games stand and move the camera
        AddRoot(new Canvas("back", Canvas.Backdrop) { Children = [new Image("back/play")] });
        World.Add(new Node("camera") { Behaviours = [new Camera()] });

        // Score and timer are made first because several parts share the same instance: the
        // manager, the widget, the pause and the debug controls.
        var score = new Score();
        var timer = new Timer().Lies(1172, 18, 80, 80);
        var manager = new InGameManager
        {
            Timer = timer,
            Score = score,
            Pause = new Pause(timer),
            Ribbon = new TitleRibbon { At = Places.From(640, 53) },
            RightMark = new MarkPicture(isRight: true) { At = Places.From(1108, 156) },
            WrongMark = new MarkPicture(isRight: false) { At = Places.From(1108, 156) },
            _endingImage = new TimeUpPicture { Avatar = CurrentUser.Info?.Avatar },
            _resultImage = new RightHandDone(),
            _correct = Sound("correct"),
            _incorrect = Sound("incorrect"),
            _timeup = Sound("timeup"),
        };
        // The order of the children matters: the game goes in at index 0 to lie below them, and
        // the pause with its dimming box comes after the score, timer and marks. The three sounds
        // are behaviours of this node as well as properties of the manager.
        Canvas.Add(new Node("play")
        {
            Fill = Rim.None,
            Behaviours = [manager, manager._correct, manager._incorrect, manager._timeup],
            Children =
            [
                manager.Ribbon,
                // there is nothing to win in the composing puzzle
                new ScoreWidget(score) { Active = DataInterface.Instance.Category != Category.ComposingPuzzle }.Lies(960, 24, 192, 64),
                timer,
                manager.RightMark,
                manager.WrongMark,
                new DebugControls(timer, manager.Pause) { Active = Device.IsDebug },
                manager.Pause,
                manager._endingImage,
                manager._resultImage,
            ],
        });
    }

    private static Source Sound(string name) => new() { Clip = Resources.Load<Clip>("InGame/Sounds/" + name) };
}
