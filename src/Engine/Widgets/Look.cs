/*
 * Shared text styles, all in the ink colour except Score, which is red. A widget that needs a
 * variant copies one using "with", as Dropdown does with Body to align it left, so a change here
 * reaches such variants too.
 */
namespace Engine;

/// <summary>How the app's texts look. Screens take these and change at most their size or place.</summary>
public static class Look
{
    public static readonly TextStyle Title = new() { Size = 44, Weight = TextWeight.Black, Color = Palette.Ink };
    public static readonly TextStyle Heading = new() { Size = 34, Weight = TextWeight.Black, Color = Palette.Ink };
    public static readonly TextStyle Button = new() { Size = 30, Weight = TextWeight.Black, Color = Palette.Ink };
    public static readonly TextStyle Body = new() { Size = 26, Weight = TextWeight.Bold, Color = Palette.Ink };
    public static readonly TextStyle Small = new() { Size = 24, Weight = TextWeight.Medium, Color = Palette.Ink };
    public static readonly TextStyle Number = new() { Size = 22, Weight = TextWeight.Black, Color = Palette.Ink };
    public static readonly TextStyle Score = new() { Size = 80, Weight = TextWeight.Black, Color = Palette.Red };
}
