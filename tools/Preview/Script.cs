/*
 * Translates a line of text into a call on the Player. Do cuts the verb from the rest, and where a
 * step needs a name, a number or a file, the helpers below split or check the rest first. Nothing
 * is kept here between lines: pressed fingers, the virtual time and the sound heard live in the
 * Player, so the order of the lines matters. What cannot be read as a step is thrown as a
 * StepException.
 */
using System.Globalization;
using Engine;

namespace Preview;

/// <summary>Steps as text, one a line; an empty line or one that begins with "#" says nothing.</summary>
public sealed class Script(Player player, Action<string> say)
{
    public const string Help = """
        wait SECONDS        lets time pass
        tap NAME            presses a node and lets go
        press NAME          presses it and holds; a second finger where the screen takes several
        release             lets go with all fingers
        drag NAME DX DY     pulls it that far, in units of the 1280 x 720 picture, x right, y up
        type TEXT           writes into the text field that was tapped
        key K               presses a key of the computer: return, escape, left, a, ctrl+a …
        shot FILE.png       takes a picture
        sound FILE.wav      writes what was heard since the last one
        tree [NAME]         prints all nodes, or those below one: names, places, texts, switches
        expect NAME TEXT    ends with exit code 1 when the node says something else
        scene NAME          goes to another scene
        trouble             from now on the server fails at every second request
        """;

    /// <summary>Fails with a <see cref="StepException"/> that says what is wrong with the step.</summary>
    public void Do(string line)
    {
        var (verb, rest) = Cut(line.Trim());
        // "TAP Gate" does the same as "tap Gate": only the verb is lowered, while names, texts and
        // files keep their case.
        switch (verb.ToLowerInvariant())
        {
            case "" or "#":
                break;
            case "wait":
                player.Wait(Number(rest));
                break;
            case "tap":
                player.Tap(Needed(rest, "tap NAME"));
                break;
            case "press":
                player.Press(Needed(rest, "press NAME"));
                break;
            case "release":
                player.Release();
                break;
            case "drag":
                var words = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                if (words.Length < 3)
                    throw new StepException("write it as: drag NAME DX DY");
                // The last two words are the way and all before them the name, so "drag my node 30
                // -12" pulls "my node" 30 to the right and 12 down without quotation marks.
                player.Drag(string.Join(' ', words[..^2]), ((float)Number(words[^2]), (float)Number(words[^1])));
                break;
            case "type":
                // Not passed through Needed, so quotation marks are typed as well; blanks at both
                // ends are already gone.
                player.Type(rest);
                break;
            case "key":
                player.Key(Needed(rest, "key K"));
                break;
            case "shot":
                player.Shot(Needed(rest, "shot FILE.png"));
                break;
            case "sound":
                player.Sound(Needed(rest, "sound FILE.wav"));
                break;
            case "tree":
                say(player.Tree(rest.Trim('"')));
                break;
            case "scene":
                player.Open(Needed(rest, "scene NAME"));
                break;
            case "trouble":
                player.TroubleServer();
                break;
            case "expect":
                var (name, text) = CutName(rest);
                var says = player.TextOf(name);
                // Compares the whole text, case included. Without TEXT only a node whose text is
                // empty passes; one that has no text at all has already failed in TextOf.
                if (says != text)
                    throw new StepException($"\"{name}\" says \"{says}\", not \"{text}\"");
                break;
            default:
                // "# note" ends at the first case, but "#note" is cut as a single word and arrives
                // here, where it must pass as a remark too.
                if (!verb.StartsWith('#'))
                    throw new StepException($"there is no step \"{verb}\"; the steps are:\n{Help}");
                break;
        }
    }

    private static (string First, string Others) Cut(string text)
    {
        var space = text.IndexOf(' ');
        // The trim lets several blanks stand between the verb and its name.
        return space < 0 ? (text, "") : (text[..space], text[(space + 1)..].Trim());
    }

    /// <summary>A name with spaces stands in quotation marks.</summary>
    private static (string Name, string Others) CutName(string text)
    {
        // In "two words" hello, the closing mark is at 10, which leaves the name two words and the
        // text hello. Without a closing mark the search gives -1, and the first blank divides as
        // usual.
        var end = text.StartsWith('"') ? text.IndexOf('"', 1) : -1;
        return end < 0 ? Cut(text) : (text[1..end], text[(end + 1)..].Trim());
    }

    private static string Needed(string rest, string form) => rest.Length > 0 ? rest.Trim('"') : throw new StepException("write it as: " + form);

    /// <summary>
    /// The invariant culture makes "0.5" a half whatever the language of the machine. Signs and
    /// exponents are allowed, thousands separators are not, so "1,000" fails.
    /// </summary>
    private static double Number(string word) => double.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new StepException($"\"{word}\" is no number");
}
