using Corvane2018.MasterData;
using SkiaSharp;

namespace Corvane2018.InGame;

public static class CourseExtension
{
    /// <summary>The colour by which a child knows the course.</summary>
    public static SKColor GetColor(this Group group) => group switch
    {
        Group.Rhythm or Group.Listening => QuenteralColor.Red,
        Group.Collection => QuenteralColor.Orange,
        _ => QuenteralColor.CobaltBlue,
    };
}
