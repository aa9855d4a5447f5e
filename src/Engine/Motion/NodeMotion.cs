/*
 * Builds tweens for the values of a node, each from two nested functions. Tween.Play calls the
 * outer one at the first step, where it captures the present value, and then calls the inner one
 * with the share of the way at each step. The property name, together with the node, is the key by
 * which Motions.Begin finds an older tween to displace.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The usual motions of a node. Each begins from the value that the node has when its turn comes.</summary>
public static class NodeMotion
{
    public static Tween MoveTo(this Node node, Vec2 at, float duration, Func<float, float>? ease = null, bool onRealTime = false) =>
        new(node, nameof(Node.At), duration, ease, () =>
        {
            // By now an older tween of this value has given way, so the move starts from where
            // that one left the node.
            var from = node.At;
            return share => node.At = Vec2.Mix(from, at, share);
        })
        { OnRealTime = onRealTime };

    public static Tween ScaleTo(this Node node, Vec2 scale, float duration, Func<float, float>? ease = null, bool onRealTime = false) =>
        new(node, nameof(Node.Scale), duration, ease, () =>
        {
            var from = node.Scale;
            // The greatest size on either axis at either end, signs ignored: from (1, 1) to (-2,
            // 0.5) it is 2.
            var largest = Math.Max(Math.Max(Math.Abs(from.X), Math.Abs(from.Y)), Math.Max(Math.Abs(scale.X), Math.Abs(scale.Y)));
            return share =>
            {
                // Tween.Play passes exactly 1 once its time is up, which sets this back to 0.
                node.ScaleAhead = share == 1 ? 0 : largest;
                node.Scale = Vec2.Mix(from, scale, share);
            };
        })
        { OnRealTime = onRealTime };

    public static Tween ScaleTo(this Node node, float scale, float duration, Func<float, float>? ease = null, bool onRealTime = false) =>
        node.ScaleTo((scale, scale), duration, ease, onRealTime);

    public static Tween TurnTo(this Node node, float degrees, float duration, Func<float, float>? ease = null, bool onRealTime = false) =>
        new(node, nameof(Node.Turn), duration, ease, () =>
        {
            var from = node.Turn;
            // Degrees are not wrapped: from 350 to 10 it turns back by 340, not on by 20.
            return share => node.Turn = from + ((degrees - from) * share);
        })
        { OnRealTime = onRealTime };

    public static Tween FadeTo(this Node node, float opacity, float duration, Func<float, float>? ease = null, bool onRealTime = false) =>
        new(node, nameof(Node.Opacity), duration, ease, () =>
        {
            var from = node.Opacity;
            // An ease may overshoot: from 0.2 to 1, a share of 1.1 gives 1.08, which is cut to 1.
            return share => node.Opacity = Math.Clamp(from + ((opacity - from) * share), 0, 1);
        })
        { OnRealTime = onRealTime };

    public static Tween TintTo(this Node node, SKColor tint, float duration, Func<float, float>? ease = null, bool onRealTime = false) =>
        new(node, nameof(Node.Tint), duration, ease, () =>
        {
            var from = node.Tint;
            // Here the share itself is cut, so an overshooting ease rests at the end colour.
            return share => node.Tint = Palette.Mix(from, tint, Math.Clamp(share, 0, 1));
        })
        { OnRealTime = onRealTime };

    /// <summary>Shows one picture after the other. <see cref="Repeat"/> makes a loop of it.</summary>
    public static Tween PlayFrames(this Image image, IReadOnlyList<Picture> pictures, float perSecond = 12) =>
        new(image, nameof(Image.Picture), pictures.Count / perSecond, Ease.Linear, () =>
            share => image.Picture = pictures[Math.Min((int)(share * pictures.Count), pictures.Count - 1)]);
}
