/*
 * Multiplies out one colour over all descendants whenever the colour is set, the behaviour is
 * enabled or the children change.
 */
using System.Runtime.CompilerServices;
using Engine;
using SkiaSharp;

/// <summary>Tints everything below its node with one colour, and remembers what colour each thing has by itself.</summary>
public sealed class ColorGroup : Behaviour
{
    /// <summary>
    /// Weak keys let removed nodes be collected. The values are boxed colours, since the table
    /// holds only reference types.
    /// </summary>
    private readonly ConditionalWeakTable<Node, object> _untinted = [];
    private SKColor _colour = SKColors.White;

    public SKColor Colour
    {
        get => _colour;
        set
        {
            _colour = value;
            Apply();
        }
    }

    protected override void OnEnable() => Apply();

    protected override void OnChildrenChanged() => Apply();

    private void Apply()
    {
        // A colour set while not at work is only stored; OnEnable applies it later.
        if (!IsAtWork)
            return;
        foreach (var child in Node.Children)
            Tint(child);
    }

    private void Tint(Node node)
    {
        // The node's own tint is read at the first visit only. Later calls start from that stored
        // value, so repeated tinting does not add up.
        node.Tint = Palette.Tinted((SKColor)_untinted.GetValue(node, static one => one.Tint), _colour);
        foreach (var child in node.Children)
            Tint(child);
    }
}
