/*
 * Lays a chequered board behind two pictures when the behaviour starts, then sizes the pictures to
 * widths of 1 and 2 and joins them edge to edge.
 */
using Engine;
using SkiaSharp;

/// <summary>Two pictures of different widths that touch each other, on squares of one world unit.</summary>
public sealed class FixedImageTest : Behaviour
{
    private const int Columns = 21, Rows = 15;

    public required QuenteralFixedRatioImageControllerTrialVer sprite { get; init; }

    public required QuenteralFixedRatioImageControllerTrialVer sprite2 { get; init; }

    protected override void OnStart()
    {
        var squares = new Node("squares") { Order = -1 };
        for (var i = 0; i < Columns; i++)
        {
            for (var j = 0; j < Rows; j++)
                squares.Add(new Box((i + j) % 2 == 1 ? SKColors.White : Palette.BlueGround) { Size = (1, 1), At = (i - 10.5f, j - 7.5f) });
        }

        Node.Add(squares);
        // Both widths are set before the edges are used, so sprite2 ends where the resized sprite
        // begins.
        sprite.width = 1;
        sprite2.width = 2;
        sprite2.right = sprite.left;
    }
}
