using Engine;
using SkiaSharp;

namespace Corvane2018.InGame;

public static class CourseExtension
{
    /// <summary>The colour by which a child knows the course.</summary>
    public static SKColor GetColor(this Group group) => group.GetPaper().Face;

    /// <summary>What ribbons and cards of the course are made of.</summary>
    public static PaperKind GetPaper(this Group group) => group switch
    {
        Group.Rhythm or Group.Listening => PaperKind.Red,
        Group.Collection => PaperKind.Orange,
        _ => PaperKind.Blue,
    };
}
