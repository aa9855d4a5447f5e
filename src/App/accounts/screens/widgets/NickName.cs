using System.Globalization;
using Engine;

/// <summary>How signs show a child's name. One from another device may be longer than they are wide.</summary>
public static class NickName
{
    /// <summary>In letters, as a person counts them.</summary>
    public const int Longest = 10;

    public static string Shown(string name)
    {
        var letters = new StringInfo(name.ReplaceLineEndings(" "));
        return Markup.Escape(letters.LengthInTextElements <= Longest ? letters.String : letters.SubstringByTextElements(0, Longest - 1) + "…");
    }
}
