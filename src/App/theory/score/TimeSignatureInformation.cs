/*
 * Supplies the pictures of a time signature's numbers: single digits are loaded from resources,
 * and two-digit numbers are composed from them once and then kept in a shared dictionary.
 */
using Engine;

namespace QuenteralMusicalScore;

public static class TimeSignatureInformation
{
    private const string Digits = "InGame/MusicalScore/Sprites/Numbers/";
    private static readonly Dictionary<int, Picture> Pairs = [];

    /// <summary>The upper or lower number of a metre, up to 99.</summary>
    public static Picture? getSprite(int number)
    {
        if (number is < 0 or > 99)
            return Unknown.Gives<Picture?>(null, number + " この拍子には対応していません");
        return number < 10 ? Resources.Load<Picture>(Digits + number) : Pairs.GetValueOrDefault(number) ?? Pair(number);
    }

    private static Picture? Pair(int number)
    {
        // Both parts are below 10, so these calls load digits and never come back here: 12 asks
        // for 1 and 2. If either is missing nothing is stored, and a later call tries again.
        if (getSprite(number / 10) is not { } tens || getSprite(number % 10) is not { } ones)
            return null;
        // The digits stand side by side, aligned at the top, in a picture as tall as the taller
        // one.
        return Pairs[number] = Picture.Record(number.ToString(), tens.Width + ones.Width, Math.Max(tens.Height, ones.Height), canvas =>
        {
            tens.Draw(canvas, new(0, 0, tens.Width, tens.Height), SkiaSharp.SKColors.White);
            ones.Draw(canvas, new(tens.Width, 0, tens.Width + ones.Width, ones.Height), SkiaSharp.SKColors.White);
        });
    }
}
