using System.Numerics;
using SkiaSharp;

namespace Engine;

internal enum StepKind
{
    /// <summary>A node draws itself.</summary>
    Look,

    /// <summary>Everything up to the end of this group is one picture with this opacity.</summary>
    Fade,

    /// <summary>Everything up to the end of this group is cut to the node's box.</summary>
    Clip,
    End,
}

/// <summary>One step of drawing the whole picture, in the order in which it is drawn.</summary>
internal struct Step
{
    public StepKind Kind;
    public Node Node;

    /// <summary>From the node's drawing units (origin upper left, y down) to pixels.</summary>
    public Matrix3x2 ToPixels;

    /// <summary>Of a fade the opacity, of a clip the radius.</summary>
    public float Amount;

    /// <summary>Of a group the step that ends it; of an end the step that began the group.</summary>
    public int End;

    /// <summary>The pixels that it can touch, after all clips around it.</summary>
    public SKRectI Seen;

    /// <summary>Sums up all groups around a look: when one of them changes, so does the look.</summary>
    public int Around;

    /// <summary>An upright box without round corners is cut between two pixels, others with soft edges.</summary>
    public readonly bool IsPlainClip => Kind == StepKind.Clip && Amount == 0 && Pixels.IsUpright(ToPixels);

    /// <summary>Drawn on a layer of its own first: the group comes out the same only when it is drawn as a whole.</summary>
    public readonly bool IsLayer => Kind == StepKind.Fade || (Kind == StepKind.Clip && !IsPlainClip);
}
