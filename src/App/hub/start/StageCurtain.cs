/*
 * Covers the stage with two cloth halves under a valance until Open draws them aside. Each half
 * has its pivot at its outer edge, so narrowing it pulls the cloth away from the middle.
 */
using Engine;

namespace Corvane2018.StartMenu;

/// <summary>The closed curtain. It opens to both sides, where the stage's own curtains hang, and is gone.</summary>
public sealed class StageCurtain : Node
{
    private const float Side = 720, Gathered = 0.27f, Seconds = 0.9f;

    private readonly Node _floor, _left, _right, _cloth;

    public StageCurtain()
        : base("curtain")
    {
        Fill = Rim.None;
        Children =
        [
            new Node("cloth")
            {
                Fill = Rim.None,
                Children =
                [
                    new Box(Palette.WoodDeep) { Size = (1280, 60), At = (0, -330) }.As(out _floor),
                    new Image("stage/curtain-closed") { Size = (Side, Side), Pivot = (0, 0.5f), At = (-720, 0) }.As(out _left),
                    new Image("stage/curtain-closed") { Size = (Side, Side), Pivot = (1, 0.5f), At = (720, 0) }.As(out _right),
                    new Image("stage/valance").Lies(0, 0, 1280, 92),
                ],
            }.As(out _cloth),
        ];
    }

    /// <summary>
    /// The floor goes first, so that the opening gap doesn't show it. The halves gather for 0.9
    /// seconds, the cloth fades for 0.2, and then the whole node is destroyed: a curtain opens only
    /// once.
    /// </summary>
    public Motion Open() => new Chain(
        new Call(_floor.Destroy),
        new Together(_left.ScaleTo((Gathered, 1), Seconds, Ease.InOut), _right.ScaleTo((Gathered, 1), Seconds, Ease.InOut)),
        _cloth.FadeTo(0, 0.2f),
        new Call(Destroy));
}
