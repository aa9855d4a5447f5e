using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>A line of text that is being written: what typing, erasing and moving do to text, caret and selection.</summary>
public sealed class TextEdit
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; at the caret when nothing is selected.</summary>
    public int Mark { get; private set; }

    public int Start => Math.Min(Caret, Mark);

    public int End => Math.Max(Caret, Mark);

    public string Selected => Text[Start..End];

    /// <summary>How many characters the text may have, as a reader counts them.</summary>
    public int Limit { get; set; } = int.MaxValue;

    /// <summary>Turns what is typed into what is taken: it leaves out what may not stand here, or makes small letters large.</summary>
    public Func<string, string>? Accept { get; set; }

    /// <summary>Puts another text in place of this one, the caret behind it.</summary>
    public void Set(string text)
    {
        Text = text;
        Caret = Mark = text.Length;
    }

    /// <summary>Puts something typed in place of the selection; what goes beyond the limit is left out.</summary>
    public void Write(string typed)
    {
        typed = string.Concat(typed.Normalize().Where(letter => !char.IsControl(letter)));
        typed = Accept?.Invoke(typed) ?? typed;
        var (before, after) = (Text[..Start], Text[End..]);
        var room = Limit - LengthOf(before + after);
        var taken = new StringInfo(typed);
        typed = room <= 0 ? "" : taken.LengthInTextElements > room ? taken.SubstringByTextElements(0, room) : typed;
        Text = before + typed + after;
        Caret = Mark = before.Length + typed.Length;
    }

    /// <summary>Takes away the selection, else the character or word beside the caret: behind it (1) or before it (−1).</summary>
    public void Erase(int direction, bool wholeWord)
    {
        if (Start == End)
            Mark = Beside(direction, wholeWord);
        Text = Text.Remove(Start, End - Start);
        Caret = Mark = Start;
    }

    /// <summary>Moves the caret; the selection grows with it or goes.</summary>
    public void Go(int to, bool selects)
    {
        Caret = Math.Clamp(to, 0, Text.Length);
        if (!selects)
            Mark = Caret;
    }

    public void Step(int direction, bool wholeWord, bool selects)
    {
        if (Start != End && !selects)
            Go(direction < 0 ? Start : End, selects: false);
        else
            Go(Beside(direction, wholeWord), selects);
    }

    public void Select(int from, int to)
    {
        Mark = Math.Clamp(from, 0, Text.Length);
        Caret = Math.Clamp(to, 0, Text.Length);
    }

    /// <summary>Selects what stands here in one kind of writing.</summary>
    public void SelectWord(int at)
    {
        if (Text.Length == 0)
            return;
        at = Math.Clamp(at, 0, Text.Length - 1);
        var (from, to) = (at, at + 1);
        while (from > 0 && !IsWordEnd(from))
            from--;
        while (to < Text.Length && !IsWordEnd(to))
            to++;
        Select(from, to);
    }

    private static int LengthOf(string text) => new StringInfo(text).LengthInTextElements;

    private int Beside(int direction, bool wholeWord)
    {
        var at = Caret;
        do
        {
            if (direction > 0 && at < Text.Length)
                at += StringInfo.GetNextTextElementLength(Text, at);
            else if (direction < 0 && at > 0)
                at = StringInfo.ParseCombiningCharacters(Text).Last(start => start < at);
        }
        while (wholeWord && at > 0 && at < Text.Length && !IsWordEnd(at));
        return at;
    }

    private bool IsWordEnd(int at)
    {
        Rune.DecodeLastFromUtf16(Text.AsSpan(0, at), out var before, out _);
        Rune.DecodeFromUtf16(Text.AsSpan(at), out var after, out _);
        return LineRules.ScriptOf(before.Value) != LineRules.ScriptOf(after.Value);
    }
}
