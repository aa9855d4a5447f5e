using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws the whole picture once, scaled to the target with bars where the shape differs: for previews and tests.
/// A window has a <see cref="Screen"/>, which draws only what has changed.
/// </summary>
public sealed class Painter
{
    private static readonly HashSet<Type> Broken = [];
    private static readonly SKPaint[] Faded = [.. Enumerable.Range(0, 256).Select(alpha => new SKPaint { Color = SKColors.White.WithAlpha((byte)alpha) })];

    private readonly DrawList _list = new();

    public void Draw(SKCanvas target, int width, int height)
    {
        var seen = Frame(width, height);
        target.Clear(Palette.House);
        _list.Build(CanvasToPixels(width, height), seen);
        target.Save();
        target.ClipRect(seen);
        foreach (ref readonly var step in _list.Steps)
        {
            if (step.Kind == StepKind.Look)
            {
                // what reaches further than its node says is seen to be cut here, before it leaves traces on a screen
                target.Save();
                target.ClipRect(step.Seen);
                DrawLook(target, step);
                target.Restore();
            }
            else if (step.Kind == StepKind.End)
            {
                CloseGroup(target, _list.Steps[step.End]);
            }
            else
            {
                OpenGroup(target, step);
            }
        }

        target.Restore();
        Game.Looks.Drawn();
    }

    /// <summary>Names the nodes that draw further than their box and <see cref="Node.Overhang"/> say: on a screen they would leave traces.</summary>
    public List<string> FindStrays(int width, int height)
    {
        const int around = 40;
        var found = new List<string>();
        _list.Build(CanvasToPixels(width, height), Frame(width, height));
        foreach (ref readonly var look in _list.Steps)
        {
            if (look.Kind != StepKind.Look || look.Seen.IsEmpty)
                continue;
            var said = Pixels.Around(look.ToPixels, DrawList.Reach(look.Node), 1);
            if ((long)said.Width * said.Height > 4L * width * height)
                continue;
            using var sheet = new Sheet(said.Width + (2 * around), said.Height + (2 * around));
            sheet.Canvas.Translate(around - said.Left, around - said.Top);
            sheet.Canvas.ClipRect(said, SKClipOperation.Difference);
            DrawLook(sheet.Canvas, look);
            if (sheet.Pixels.ContainsAnyExcept(0u))
                found.Add($"{look.Node.Path} ({look.Node.GetType().Name})");
        }

        return found;
    }

    /// <summary>From canvas units, y up, to the pixels of a target of this size.</summary>
    internal static Matrix3x2 CanvasToPixels(int width, int height)
    {
        var scale = View.Scale(width, height);
        return new Matrix3x2(scale, 0, 0, -scale, width / 2f, height / 2f);
    }

    /// <summary>The part of a target of this size that the picture fills.</summary>
    internal static SKRectI Frame(int width, int height)
    {
        var all = Pixels.Nearest(CanvasToPixels(width, height), new SKRect(-Canvas.Width / 2, -Canvas.Height / 2, Canvas.Width / 2, Canvas.Height / 2));
        return Pixels.Common(all, new SKRectI(0, 0, width, height));
    }

    /// <summary>Lets a node draw itself. One that fails says so once, and the rest goes on.</summary>
    internal static void DrawLook(SKCanvas target, in Step look)
    {
        var saved = target.Save();
        target.Concat(Pixels.ToSkia(look.ToPixels));
        try
        {
            look.Node.OnDraw(target);
        }
        catch (Exception failure)
        {
            if (Broken.Add(look.Node.GetType()))
                Log.Error($"{look.Node.Path} cannot be drawn", failure);
        }

        target.RestoreToCount(saved);
    }

    internal static void OpenGroup(SKCanvas target, in Step group)
    {
        if (group.IsLayer)
        {
            target.SaveLayer(group.Seen, group.Kind == StepKind.Fade ? FadedTo(group.Amount) : null);
            return;
        }

        target.Save();
        target.ClipRect(group.Seen);
    }

    internal static void CloseGroup(SKCanvas target, in Step group)
    {
        if (group is { Kind: StepKind.Clip, IsPlainClip: false })
        {
            using var box = new SKRoundRect(new SKRect(0, 0, group.Node.Size.X, group.Node.Size.Y), group.Amount);
            target.Concat(Pixels.ToSkia(group.ToPixels));
            target.ClipRoundRect(box, SKClipOperation.Difference, antialias: true);
            target.Clear(SKColors.Transparent);
        }

        target.Restore();
    }

    /// <summary>Shared by all threads, and never changed.</summary>
    internal static SKPaint FadedTo(float opacity) => Faded[(byte)MathF.Round(opacity * 255)];
}
