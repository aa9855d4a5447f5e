namespace Engine;

/// <summary>One finger or the mouse, from its press to its release (or one move of the mouse above things).</summary>
public sealed class Touch
{
    internal Touch(long id) => Id = id;

    /// <summary>The mouse is <see cref="Mouse"/>; fingers have their own numbers, keys that stand in for a finger negative ones.</summary>
    public long Id { get; }

    public const long Mouse = -1;

    /// <summary>In canvas units.</summary>
    public Vec2 Place { get; internal set; }

    /// <summary>Where it was pressed, in canvas units.</summary>
    public Vec2 Start { get; internal set; }

    /// <summary>The last move, in canvas units.</summary>
    public Vec2 Step { get; internal set; }

    /// <summary>When the last event happened, by <see cref="Clock.Seconds"/>: earlier than the frame that hears of it.</summary>
    public double When { get; internal set; }

    /// <summary>True once the finger has gone further than a tap may: the button below it gets no click.</summary>
    public bool IsDrag { get; internal set; }

    /// <summary>Its place in the own units of a node, wherever that node stands: the root of the world gives world units.</summary>
    public Vec2 In(Node node) => View.FromCanvas(node, Place);
}
