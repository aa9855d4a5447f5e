/*
 * Builds the stage shown after a play from the results in DataInterface. Each result gets a score
 * card and a graph button in the same order, followed by one button to the menu. Cards, buttons
 * and badges go into one hidden node, with the certificate and two windows beside it. The nodes
 * are caught in locals while the tree is built and then handed to an InGameResultPresenter, which
 * goes onto the canvas last, when all that it refers to is already there.
 */
using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;

/// <summary>The evening stage after a play: its results, what they earn, and the way on.</summary>
public sealed class InGameResultScene : Scene
{
    private static readonly TextStyle News = Look.Title with { Size = 38 };

    protected override void Build()
    {
        // the right hand played first, and stands on the right
        Result[] results = [.. Enumerable.Reverse(DataInterface.Instance.Results)];
        // A single result gets a wider card and the two figures at its sides. Otherwise the
        // figures are made all the same, but stay inactive.
        var isAlone = results.Length == 1;
        var avatar = CurrentUser.Info?.Avatar ?? Avatars.None;
        // Two cards of 432 with the row's gap of 24 take 888 of the 1280 units, which leaves 196
        // on either side if centred, less than either figure is wide.
        ScoreResult[] scores = [.. results.Select(result => new ScoreResult(result, isAlone ? 440 : 432))];
        // Beside other results a graph button carries its category's name, to tell it from the
        // next one; alone it only says that it is the graph. Its click stores the category in
        // SelectedCategory. The buttons start without reacting to touch, and nothing in this
        // method changes that.
        CorvaneDefaultButton[] ways =
        [
            .. results.Select(result => Graph(result, isAlone ? "グラフ" : result.Category.ToDisplayName())),
            new("menu") { Kind = PaperKind.Red, Icon = "home", IconSize = 40, Text = "メニューへ", Size = (272, 76), Interactable = false, Behaviours = [new TransitionButton("MainMenu")] },
        ];
        Figure[] players =
        [
            new Figure("conductor/cheering", 0) { Active = isAlone }.Stands(170, 306, 252, 315),
            new Figure(Animals.Picture("cast", avatar), 0.9f) { Active = isAlone }.Stands(880, 330, 214, 294),
        ];
        Canvas.Add(new Image("back/result"));
        Canvas.Add(
            new Node("shown")
            {
                Fill = Rim.None,
                Active = false,
                Children =
                [
                    // beside two cards there is no room for them
                    .. players,
                    new Badge("well", new Label { Text = "よく できました！", Style = News }).Lies(420, 112, 440, 72).As(out var praise),
                    new Node("scores") { Behaviours = [new Row { Spacing = 24 }], Children = [.. scores] }.Lies(0, 232, 1280, 352),
                    new Node("ways") { Behaviours = [new Row { Spacing = 24 }], Children = [.. ways] }.Lies(0, 622, 1280, 76),
                    new Badge("stageUp", new Label { Text = "ステージ アップ！", Style = News }) { Active = false }.Lies(420, 112, 440, 72).As(out var stageUp),
                    new Badge("earned", new Image("coin") { Size = (48, 48) }, new Label { Text = "＋1", Style = News }) { Active = false }.Lies(884, 112, 156, 72).As(out var coin),
                    new PaperBurst { At = Places.From(640, 330) }.As(out var bits),
                ],
            }.As(out var shown),
            new Certificate(avatar).As(out var certificate));
        // The presenter holds the very nodes that stand on the canvas, so whatever it changes on
        // them is seen at once.
        var presenter = new InGameResultPresenter
        {
            Shown = shown,
            Scores = scores,
            Ways = ways,
            Praise = praise,
            effectStageUp = stageUp,
            effectHanamaruGet = coin,
            Bits = bits,
            Players = players,
            certificate = certificate,
            windowRadar = WindowRadar.Make(),
            windowStampCard = WindowStampCard.MakeOnStage(avatar),
        };
        // The windows bring nodes of their own, which must be added here, since neither is part of
        // the stage node.
        Canvas.Add(presenter.windowRadar.Node, presenter.windowStampCard.Node);
        Canvas.Add(presenter);
    }

    /// <summary>Placements and the collection have no graph.</summary>
    private static CorvaneDefaultButton Graph(Result result, string text) => new("graph")
    {
        Icon = "graph",
        IconSize = 40,
        Text = text,
        Size = (240, 76),
        Active = result.Stage != 0 && result.Category.GetGroup() != Group.Collection,
        Interactable = false,
        Clicked = { () => SelectedCategory.Instance.Category = result.Category },
        Behaviours = [new TransitionButton("AchievementGraph")],
    };
}
