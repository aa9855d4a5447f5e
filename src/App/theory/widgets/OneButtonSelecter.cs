/*
 * Tints one node of a keyed set as chosen: Add gives the normal tint, and select moves the chosen
 * tint from the old key's node to the new one's.
 */
using Engine;
using SkiaSharp;

namespace BresvaldiLib;

/// <summary>Nodes by key, of which the chosen one is darkened.</summary>
public sealed class OneButtonSelecter<T> : Dictionary<T, Node>
    where T : notnull
{
    public OneButtonSelecter(T key, Node value)
    {
        selectedKey = key;
        Add(key, value);
        select(key);
    }

    public SKColor selectedColor { get; set; } = new(51, 51, 51, 102);

    public SKColor normalColor { get; set; } = SKColors.Transparent;

    public T selectedKey { get; set; }

    public new void Add(T key, Node value)
    {
        base.Add(key, value);
        value.Tint = normalColor;
    }

    public void select(T key)
    {
        // Looked up first, so an unknown key throws before any tint or selectedKey changes.
        var chosen = this[key];
        this[selectedKey].Tint = normalColor;
        selectedKey = key;
        chosen.Tint = selectedColor;
    }
}
