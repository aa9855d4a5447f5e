/*
 * Wraps a StampCard in a window, either over a plain ground or on a stage of its own with two
 * figures. Both factories build the parts, tell the base class which of them to animate and which
 * button closes, and let Open gather them under one inactive node. Filling the window goes
 * straight on to the card. The stage is faded here in addition to what the base class does.
 */
using Corvane2018.BGM;
using Engine;

/// <summary>The window with the stamp card. A screen adds its node, activates it, and then fills it.</summary>
public sealed class WindowStampCard : WindowBase
{
    private readonly StampCard _card;
    /// <summary>
    /// Null in the window made by Make, whose ground is given to the base class as bgImage instead.
    /// </summary>
    private readonly Node? _stage;

    private WindowStampCard(StampCard card, Node? stage) => (_card, _stage) = (card, stage);

    /// <summary>Before the darkened screen.</summary>
    public static WindowStampCard Make()
    {
        var card = new StampCard();
        var close = new CorvaneDefaultButton("close") { Icon = "close", IconSize = 44, Radius = 24, buttonSeType = ButtonSeType.CANCEL }.Lies(996, 80, 72, 72);
        // Lies under card and button and takes the touches that miss them, so that they do not
        // reach the screen behind.
        var ground = new Box { Name = "ground", Fill = Rim.None, BlocksTouch = true };
        return Open(new WindowStampCard(card, stage: null) { animationRoot = card, closeButton = close, bgImage = ground }, ground, card, close);
    }

    /// <summary>On the evening stage, where the conductor and the child's animal are glad with the child.</summary>
    public static WindowStampCard MakeOnStage(string avatar)
    {
        var card = new StampCard();
        var next = new CorvaneDefaultButton("close") { Kind = PaperKind.Red, Icon = "next", IconLast = true, IconSize = 40, Text = "つぎへ", Style = Look.Button with { Size = 32 } }.Lies(504, 622, 272, 76);
        var stage = new Node("stage")
        {
            Fill = Rim.None,
            BlocksTouch = true,
            Children = [new Image("back/result"), new Image(Animals.Picture("cast", avatar)).Lies(36, 372, 186, 256), new Image("conductor/cheering").Lies(1044, 360, 208, 260)],
        };
        // No bgImage is set here, so the stage has to come and go by way of Fade.
        return Open(new WindowStampCard(card, stage) { animationRoot = card, closeButton = next }, stage, card, next);
    }

    /// <inheritdoc cref="StampCard.Set(OperaData?, int)"/>
    public void Set(OperaData? operaData, int hanamaruStampCnt) => _card.Set(operaData, hanamaruStampCnt);

    /// <inheritdoc cref="StampCard.Set(OperaData?, OperaData?, int, int)"/>
    public void Set(OperaData? nowOperaData, OperaData? nextOperaData, int nowHanamaruStampCnt, int nextHanamaruStampCnt) =>
        _card.Set(nowOperaData, nextOperaData, nowHanamaruStampCnt, nextHanamaruStampCnt);

    protected override void Fade(bool isOpening)
    {
        // The base class does its part for either kind of window; only the stage needs more.
        base.Fade(isOpening);
        if (_stage == null)
            return;
        // Set outright, so that each fade runs its whole way from 0 to 1 or from 1 to 0, whatever
        // an earlier one left.
        _stage.Opacity = isOpening ? 0 : 1;
        _stage.FadeTo(isOpening ? 1 : 0, animationBgTime, onRealTime: true);
    }

    private static WindowStampCard Open(WindowStampCard window, params Node[] parts)
    {
        // Nobody keeps the new node here: the window is one of its behaviours, and callers reach
        // the node through the window. The parts keep their given order, with the ground or stage
        // first and the card and button after it.
        _ = new Node(nameof(WindowStampCard)) { Fill = Rim.None, Active = false, Children = [.. parts], Behaviours = [window] };
        return window;
    }
}
