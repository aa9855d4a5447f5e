using System.Text.RegularExpressions;
using Humanizer;

namespace Tavik.API.APIClient.Extensions;

/// <summary>From class names to the names of the server's resources.</summary>
public static partial class StringExtension
{
    public static string ToSnake(this string text) => Step().Replace(text, "$1_$2").ToLowerInvariant();

    public static string ToPluralForm(this string text) => text.Pluralize();

    [GeneratedRegex("([a-z])([A-Z])")]
    private static partial Regex Step();
}
