using SkiaSharp;
using Svg.Skia;

namespace Workshop;

/// <summary>The drawings as recordings that the app plays back: the same pixels as the SVG, read fifty times as fast, and no SVG library in the app.</summary>
public sealed class Pictures : Step
{
    private const string Folder = "content/pictures";

    public override string Name => "pictures";

    // A recording is read by the drawing library that wrote it, so a new version means new recordings.
    public override string[] Inputs => [Folder, "Directory.Packages.props"];

    public override void Make(Bench bench) => bench.ForEach(Folder, ".svg", (file, path) => bench.Write($"resources/{path}.picture", Record(file)));

    public static byte[] Record(string file)
    {
        using var drawing = new SKSvg();
        var picture = drawing.Load(file) ?? throw new InvalidDataException("is no SVG drawing");
        if (picture.CullRect.IsEmpty)
            throw new InvalidDataException("has no size: give the svg element a viewBox");
        if (File.ReadAllText(file).Contains("<text"))
            throw new InvalidDataException("holds text, which would bring its font along: let the app write it, or make it a path");
        using var recording = picture.Serialize();
        return recording.ToArray();
    }
}
