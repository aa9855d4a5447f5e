using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Takes a raw text apart into letters and readings. It knows
/// <c>&lt;color=#rrggbb&gt; &lt;size=30&gt; &lt;weight=black&gt; &lt;b&gt; &lt;i&gt; &lt;u&gt; &lt;link="id"&gt; &lt;br&gt;</c>,
/// and readings as <c>[長調:ちょうちょう]</c> or behind their word as <c>問題&lt;style=p4&gt;もんだい&lt;/style&gt;</c>.
/// What is no tag is text.
/// </summary>
public sealed class Markup
{
    private const char Joiner = '\u2060';

    private readonly string _raw;
    private readonly Ink _plain;
    private readonly List<(string Name, string Value)> _open = [];
    private Ink _ink;

    private Markup(string raw, Ink plain)
    {
        _raw = raw;
        _ink = _plain = plain;
    }

    internal List<Letter> Letters { get; } = [];

    internal List<Reading> Readings { get; } = [];

    /// <summary>Lets a child's name, or whatever else somebody typed, stand in a marked text as it is.</summary>
    public static string Escape(string text) => text.Replace("<", "<" + Joiner).Replace("[", "[" + Joiner);

    /// <summary>What is left to see without tags and readings.</summary>
    public static string Plain(string raw) =>
        string.Concat(Read(raw, new Ink(1, TextWeight.Regular), isPlain: false).Letters.Where(letter => letter.Code != Joiner).Select(letter => char.ConvertFromUtf32(letter.Code)));

    internal static Markup Read(string raw, Ink ink, bool isPlain)
    {
        var markup = new Markup(raw, ink);
        markup.Read(0, raw.Length, isPlain);
        return markup;
    }

    private void Read(int at, int end, bool isPlain)
    {
        while (at < end)
        {
            if (!isPlain && (ReadTag(at, end) ?? ReadWord(at, end)) is { } next)
            {
                at = next;
                continue;
            }

            Rune.DecodeFromUtf16(_raw.AsSpan(at, end - at), out var rune, out var length);
            Write(at, length, rune);
            at += length;
        }
    }

    /// <summary>Where the text goes on behind a tag, or nothing when none begins here.</summary>
    private int? ReadTag(int at, int end)
    {
        if (_raw[at] != '<' || _raw.IndexOf('>', at, end - at) is not (> 0 and var close))
            return null;
        var tag = _raw[(at + 1)..close];
        var (name, value) = tag.IndexOf('=') is > 0 and var equals ? (tag[..equals], tag[(equals + 1)..].Trim().Trim('"')) : (tag, "");
        if (name == "br")
        {
            Letters.Add(new Letter(at, close + 1 - at, '\n', _ink));
            return close + 1;
        }

        if (name == "style" && value.StartsWith('p') && _raw.IndexOf("</style>", close, end - close, StringComparison.Ordinal) is > 0 and var last)
        {
            ReadAbove(_raw[(close + 1)..last]);
            return last + "</style>".Length;
        }

        if (name.StartsWith('/'))
        {
            var opened = _open.FindLastIndex(open => open.Name == name[1..]);
            if (opened < 0)
                return _plain.Inside(name[1..], "") == null ? null : close + 1;
            _open.RemoveAt(opened);
            _ink = _open.Aggregate(_plain, (ink, open) => ink.Inside(open.Name, open.Value)!);
            return close + 1;
        }

        if (_ink.Inside(name, value) is not { } inside)
            return null;
        _open.Add((name, value));
        _ink = inside;
        return close + 1;
    }

    /// <summary>A word with its reading in square brackets.</summary>
    private int? ReadWord(int at, int end)
    {
        if (_raw[at] != '[' || at + 1 == end || _raw[at + 1] == Joiner || _raw.IndexOf(']', at, end - at) is not (> 0 and var close))
            return null;
        var colon = _raw.IndexOf(':', at, close - at);
        if (colon < 0 || _raw.AsSpan(at + 1, close - at).ContainsAny('[', '\n'))
            return null;
        var first = Letters.Count;
        Read(at + 1, colon, isPlain: false);
        Readings.Add(new Reading(first, Letters.Count, _raw[(colon + 1)..close]));
        return close + 1;
    }

    /// <summary>
    /// A reading behind its word: the word is what stands before it in one kind of writing.
    /// A blank one belongs to no word and only keeps the room for readings free, so that several labels stand alike.
    /// </summary>
    private void ReadAbove(string reading)
    {
        var first = Letters.Count;
        if (!string.IsNullOrWhiteSpace(reading) && first > 0)
        {
            var floor = Readings.Count > 0 ? Readings[^1].End : 0;
            var script = LineRules.ScriptOf(Letters[^1].Code);
            while (script != Script.Other && first > floor && LineRules.ScriptOf(Letters[first - 1].Code) == script)
                first--;
        }

        Readings.Add(new Reading(first, Letters.Count, reading.Trim()));
    }

    private void Write(int at, int length, Rune rune)
    {
        switch (Rune.GetUnicodeCategory(rune))
        {
            case UnicodeCategory.NonSpacingMark when Letters.Count > 0:
                ref var last = ref System.Runtime.InteropServices.CollectionsMarshal.AsSpan(Letters)[^1];
                last.Length = at + length - last.At;
                if (Rune.TryGetRuneAt((new Rune(last.Code).ToString() + rune).Normalize(), 0, out var composed))
                    last.Code = composed.Value;
                return;
            case UnicodeCategory.Format or UnicodeCategory.NonSpacingMark:
            case UnicodeCategory.Control when rune.Value is not ('\n' or '\t'):
                return;
        }

        Letters.Add(new Letter(at, length, rune.Value == '\t' ? ' ' : rune.Value, _ink));
    }
}
