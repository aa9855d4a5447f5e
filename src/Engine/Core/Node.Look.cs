using SkiaSharp;

namespace Engine;

/// <summary>How a node is drawn. Whoever changes what <see cref="OnDraw"/> reads calls <see cref="Repaint"/>.</summary>
public partial class Node
{
    /// <summary>Multiplies the colours of what this node itself draws.</summary>
    public SKColor Tint { get; set => Redraw(ref field, value); } = SKColors.White;

    /// <summary>From 0 to 1, for this node and all below, as if they were one picture.</summary>
    public float Opacity { get; set => Compose(ref field, value); } = 1;

    /// <summary>Switches off what this node itself draws; children are not touched.</summary>
    public bool Visible { get; set => Compose(ref field, value); } = true;

    /// <summary>Cuts everything below this node to its box, with this corner radius.</summary>
    public float? ClipRadius { get; set => Compose(ref field, value); }

    /// <summary>In the world, a higher number is drawn later, whatever the depths say. Null takes the parent's.</summary>
    public int? Order { get; set => Compose(ref field, value); }

    /// <summary>Keeps touches from whatever lies behind its box, as the dark ground of a dialog does.</summary>
    public bool BlocksTouch { get; set; }

    /// <summary>The largest scale that a motion under way leads to, so that ready pixels are made for it; else 0.</summary>
    internal float ScaleAhead { get; set; }

    /// <summary>Counts the changes of the own look; the painter compares it with what it last drew.</summary>
    internal int LookVersion { get; private set; }

    /// <summary>Whether this class draws anything itself.</summary>
    protected internal virtual bool HasLook => false;

    /// <summary>
    /// Draws the node in its own units: origin in the upper left corner of its box, x right, <b>y down</b>.
    /// Called only when something changed; allocates nothing in a steady frame.
    /// </summary>
    protected internal virtual void OnDraw(SKCanvas canvas) { }

    /// <summary>How far the drawing reaches beyond the box (shadows, overhanging glyphs).</summary>
    protected internal virtual Rim Overhang => Rim.None;

    public void Repaint()
    {
        LookVersion++;
        Game.Looks.Change();
    }

    /// <summary>Sets a property that <see cref="OnDraw"/> reads; false when it has that value already.</summary>
    protected bool Redraw<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        Repaint();
        return true;
    }

    /// <summary>Sets what changes the picture but not the own look.</summary>
    private static void Compose<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Game.Looks.Change();
    }
}
