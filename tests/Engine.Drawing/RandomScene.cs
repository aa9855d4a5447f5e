/*
 * Builds a scene from a seed and then alters it one random step at a time, so that the same seed
 * replays the same run. The constructor lists three roots and grows forty nodes below them. Each
 * call of Change picks a node, applies one change and returns a short phrase for the failure
 * message. All choices come from one Random, so adding or reordering a draw alters what a given
 * seed leads to.
 */
using Engine;
using SkiaSharp;

namespace Tests.Engine.Drawing;

/// <summary>A scene of canvases and a world that is changed by chance in every way in which a picture can change.</summary>
internal sealed class RandomScene
{
    private readonly Random _random;
    private readonly List<Node> _nodes = [];

    public RandomScene(int seed)
    {
        _random = new Random(seed);
        var dialog = new Canvas("dialog", Canvas.Dialogs);
        Scenes.Spawn(dialog);
        _nodes.AddRange([Scenes.Active.Canvas, Scenes.Active.World, dialog]);
        for (var i = 0; i < 40; i++)
            Grow();
    }

    public string Change()
    {
        // The roots hold indices 0 to 2, so drawing from 3 upwards leaves them out.
        var node = _nodes[_random.Next(3, _nodes.Count)];
        var kind = _random.Next(18);
        switch (kind)
        {
            case 0: node.At += (Some(-40, 40), Some(-40, 40)); return "moved";
            case 1: node.At += (_random.Next(-40, 40) * 2, 0); return "moved by whole pixels";
            case 2: node.Scale = (Some(0.2f, 2), Some(-1, 2)); return "scaled";
            case 3: node.Turn = Some(0, 360); return "turned";
            // Gives 0, 0.5 or 1, so the fully hidden and fully opaque ends come up often.
            case 4: node.Opacity = _random.Next(3) / 2f; return "faded";
            case 5: node.Visible = !node.Visible; return "shown or hidden";
            case 6: node.Active = !node.Active; return "switched";
            case 7: node.Tint = new SKColor((uint)_random.Next() | 0xff000000); return "tinted";
            case 8: node.Size = (Some(20, 200), Some(20, 200)); return "sized";
            case 9: node.ClipRadius = _random.Next(3) switch { 0 => null, 1 => 0, _ => 15 }; return "clipped";
            case 10: node.ToFront(); return "to the front";
            case 11: node.ToBack(); return "to the back";
            case 12: node.Order = _random.Next(2); return "ordered";
            case 13: node.Depth = Some(-1, 1); return "nearer or further";
            case 14: node.Repaint(); return "repainted";
            case 15: Glide(node); return "glides";
            // With 30 nodes or fewer the guard fails and the default case grows the scene instead.
            case 16 when _nodes.Count > 30: Fell(node); return "destroyed";
            default: Grow(); return "grown";
        }
    }

    private void Grow()
    {
        var parent = _nodes[_random.Next(_nodes.Count)];
        // one world unit is 72 canvas units
        var scale = parent == Scenes.Active.World ? 1 / 72f : 1;
        // Setting the top bit makes the alpha at least 128. Two draws in four give an Ink.
        Node node = _random.Next(4) switch
        {
            0 => new Box(new SKColor((uint)_random.Next() | 0x80000000)) { Size = (Some(10, 300), Some(10, 200)), Radius = 8 },
            1 => new Label { Text = "おんがく" + _random.Next(100) },
            _ => new Ink(),
        };
        node.At = (Some(-300, 300) * scale, Some(-200, 200) * scale);
        node.Scale = (scale, scale);
        parent.Add(node);
        _nodes.Add(node);
    }

    private void Glide(Node node)
    {
        node.MoveTo((Some(-200, 200), Some(-100, 100)), 0.3f);
        node.ScaleTo(Some(0.1f, 1.5f), 0.2f, Ease.OutBack);
    }

    private void Fell(Node node)
    {
        node.Destroy();
        // Asks every node, not just the one destroyed, so that others gone with it cannot be
        // picked later.
        _nodes.RemoveAll(other => other.IsGone);
    }

    private float Some(float from, float to) => from + (_random.NextSingle() * (to - from));
}
