/*
 * Lays out the developers' stage selection. The dropdowns and the button are made once and used
 * twice: StageSelect gets them as its properties, and the canvas node holds the same objects as
 * children, so that the behaviour steers what is on screen. Both day dropdowns lie at 480, which
 * works because one is shown only for reading and the other only for Bongo.
 */
using Engine;

namespace InGame.corvane2019;

/// <summary>For developers: any game at any grade, stage, level and day.</summary>
public sealed class StageSelectScene : Scene
{
    protected override void Build()
    {
        var select = new StageSelect
        {
            _appDropdown = Field("game", 128),
            _gradeDropdown = Field("grade", 216),
            _stageDropdown = Field("stage", 304),
            _levelDropdown = Field("level", 392),
            _readingDayDropdown = Field("readingDay", 480),
            _bongoDayDropdown = Field("bongoDay", 480),
            _startButton = new CorvaneDefaultButton("start") { Kind = PaperKind.Red, Icon = "play", Text = "はじめる" }.Lies(500, 600, 280, 84),
        };
        Canvas.Add(new Node("select")
        {
            Fill = Rim.None,
            Behaviours = [select],
            Children =
            [
                new Image("back/play") { Fill = Rim.None },
                new Label { Text = "ステージを えらぶ", Style = Look.Title }.Lies(340, 40, 600, 60),
                select._appDropdown,
                select._gradeDropdown,
                select._stageDropdown,
                select._levelDropdown,
                select._readingDayDropdown,
                select._bongoDayDropdown,
                select._startButton,
            ],
        });
    }

    /// <summary>
    /// Fields share one column; rows 88 apart leave 16 between heights of 72.
    /// </summary>
    private static Dropdown Field(string name, float y) => new Dropdown(name).Lies(440, y, 400, 72);
}
