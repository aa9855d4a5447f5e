/*
 * Turns the text of a piece into a Tune in two stages. ReadAll goes line by line and gathers
 * fields, voices and sections; ReadNotes fills one Track for each voice in a section, with times
 * counted from the section's start. PutTogether then lays the sections end to end and shifts their
 * notes and chords into place. Fields act when they are read, so M, L, K and the voices must stand
 * above the notes that need them. The state belongs to one text, and Read makes a new reader for
 * each.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Workshop;

/// <summary>
/// Reads music in ABC notation (abcnotation.com), as far as our pieces use it: the fields T G M L Q K P V; notes with
/// accidentals, octaves and lengths, rests, chords, ties, triplets, staccato dots, slurs, dynamics (!p! … !ff!, !&gt;!) and
/// chord names in quotes. Each line of notes begins with its voice ("[V:flute]"); parts (P:) are put together as the
/// field P of the head says. "G:loop" marks what goes round and round. A voice's field also names its program, level, pan and echo, see <see cref="TunePart"/>.
/// </summary>
public sealed partial class TuneReader
{
    /// <summary>
    /// Keys in order of fifths. The distance from C, at place 7, is the number of sharps, or of
    /// flats when negative: D at 9 has two sharps.
    /// </summary>
    private static readonly string[] Fifths = ["Cb", "Gb", "Db", "Ab", "Eb", "Bb", "F", "C", "G", "D", "A", "E", "B", "F#", "C#"];
    /// <summary>
    /// Half-tones above C for the letters A to G.
    /// </summary>
    private static readonly int[] Steps = [9, 11, 0, 2, 4, 5, 7];
    private static readonly Dictionary<string, int> Dynamics = new() { ["pp"] = 44, ["p"] = 56, ["mp"] = 68, ["mf"] = 80, ["f"] = 94, ["ff"] = 108 };

    private readonly Dictionary<char, string> _fields = [];
    private readonly List<Voice> _voices = [];
    private readonly Dictionary<char, Section> _sections = [];
    /// <summary>
    /// By letter from A to G: 1 for a sharp, -1 for a flat, 0 for neither.
    /// </summary>
    private readonly int[] _signature = new int[7];
    /// <summary>
    /// Ticks in the unit length (L), the bar and the beat (M).
    /// </summary>
    private int _unit, _bar, _beat;

    public static Tune Read(string text) => new TuneReader().ReadAll(text);

    private Tune ReadAll(string text)
    {
        Section? section = null;
        foreach (var (number, raw) in text.Split('\n').Index())
        {
            // What follows a % is a remark. Trim also takes the \r of Windows line ends.
            var line = raw.Split('%')[0].Trim();
            try
            {
                if (line.StartsWith("[V:", StringComparison.Ordinal))
                {
                    var end = line.IndexOf(']');
                    // Notes without a P line above them form part A, which is also what
                    // PutTogether plays when the head has no P.
                    section ??= _sections['A'] = new Section();
                    ReadNotes(section, _voices.Find(voice => voice.Name == line[3..end]) ?? throw new FormatException("no such voice"), line[(end + 1)..]);
                }
                else if (line.Length > 1 && line[1] == ':')
                {
                    // The K field ends the head: a P before it gives the order of the parts, a P
                    // after it opens a new part.
                    if (line[0] == 'V')
                        _voices.Add(Voice.Read(line[2..].Trim()));
                    else if (line[0] == 'P' && _fields.ContainsKey('K'))
                        section = _sections[line[2..].Trim()[0]] = new Section();
                    else
                        ReadField(line[0], line[2..].Trim());
                }
                else if (line.Length > 0)
                {
                    throw new FormatException("neither a field nor notes of a voice");
                }
            }
            catch (Exception wrong) when (wrong is not FormatException { Data.Count: > 0 })
            {
                // The number goes into the message counted from 1 and into Data counted from 0.
                // Faults that PutTogether finds belong to no single line and carry no number.
                throw new FormatException($"line {number + 1}: {wrong.Message}") { Data = { ["line"] = number } };
            }
        }

        return PutTogether();
    }

    private void ReadField(char name, string value)
    {
        _fields[name] = value;
        var numbers = Number().Matches(value).Select(match => int.Parse(match.Value, CultureInfo.InvariantCulture)).ToArray();
        switch (name)
        {
            case 'M':
                // With 960 ticks to the quarter, 3/4 and 6/8 both give 2880.
                _bar = Tune.Quarter * 4 * numbers[0] / numbers[1];
                // Eighths in threes are felt as dotted quarters: the beat is 1440 in 6/8 but 960
                // in 3/4.
                _beat = numbers[1] == 8 && numbers[0] % 3 == 0 ? Tune.Quarter * 3 / 2 : Tune.Quarter * 4 / numbers[1];
                break;
            case 'L':
                _unit = Tune.Quarter * 4 * numbers[0] / numbers[1];
                break;
            case 'K':
                var isMinor = value.EndsWith('m');
                // A minor key has the signature of the major key three places down: Em is 11 - 7 -
                // 3, one sharp, like G.
                var place = Array.IndexOf(Fifths, value.TrimEnd('m')) - 7 - (isMinor ? 3 : 0);
                // Sharps are taken from the front of the string, flats from its back: two sharps
                // are F and C, two flats B and E.
                for (var i = 0; i < Math.Abs(place); i++)
                    _signature["FCGDAEB"[place > 0 ? i : 6 - i] - 'A'] = Math.Sign(place);
                break;
        }
    }

    private void ReadNotes(Section section, Voice voice, string text)
    {
        var track = section.TrackOf(voice.Name);
        // By letter, not by key, so a sign holds in every octave until the bar line or the end of
        // this line of text.
        var accidentals = new Dictionary<int, int>();
        // The loudness comes from the track and lasts over several lines; accent, dot and triplet
        // begin afresh with each.
        var (velocity, isAccented, isShort, triplet) = (track.Velocity, false, false, 0);
        foreach (Match token in Token().Matches(text))
        {
            var groups = token.Groups;
            if (groups["bar"].Success)
            {
                // Every bar line must fall on a whole bar, so an upbeat needs rests before it.
                // With a bar of 2880 and a unit of 480, a line at 2400 reports 5 units, not 6.
                if (track.At % _bar != 0)
                    throw new FormatException($"bar {track.At / _bar + 1} of this part has {track.At % _bar / (double)_unit} units, not {_bar / _unit}");
                accidentals.Clear();
            }
            else if (groups["chord"].Success)
            {
                section.Chords.Add(new TuneChord(track.At, groups["chord"].Value));
            }
            else if (groups["mark"].Success)
            {
                // A mark that is neither a loudness nor an accent is passed over without a fault.
                if (Dynamics.TryGetValue(groups["mark"].Value, out var loud))
                    track.Velocity = velocity = loud;
                else
                    isAccented = groups["mark"].Value == ">";
            }
            else if (groups["dot"].Success)
            {
                isShort = true;
            }
            else if (groups["triplet"].Success)
            {
                // Counts the notes, chords or rests that are still to be shortened.
                triplet = 3;
            }
            else if (groups["notes"].Success)
            {
                // Three in the time of two: 480 becomes 320. The count may fall below zero, since
                // nothing but "above zero" is tested.
                var length = LengthOf(groups["length"].Value) * (triplet > 0 ? 2 : 3) / 3;
                triplet--;
                // All notes of a chord start at the same tick; time moves on once, after the loop.
                // Rests add no note but still take their time.
                foreach (Match note in Note().Matches(groups["notes"].Value))
                {
                    if (note.Groups["letter"].Value is not ("z" or "x"))
                        track.Add(new TuneNote(track.At, length, KeyOf(note.Groups, accidentals), velocity + (isAccented ? 14 : 0), isShort));
                }

                track.Advance(length, tied: groups["tie"].Length > 0);
                (isAccented, isShort) = (false, false);
            }
            else if (groups["wrong"].Success)
            {
                throw new FormatException($"\"{groups["wrong"].Value}\" is not known");
            }
        }
    }

    /// <summary>
    /// "C" is 60, "c" is 72, and each comma or apostrophe moves it by 12, so "C," is 48.
    /// </summary>
    private int KeyOf(GroupCollection note, Dictionary<int, int> accidentals)
    {
        var letter = note["letter"].Value[0];
        var step = char.ToUpperInvariant(letter) - 'A';
        // A natural sign is stored as 0, and by being there it overrules the signature.
        if (note["sign"].Length > 0)
            accidentals[step] = note["sign"].Value.Sum(sign => sign switch { '^' => 1, '_' => -1, _ => 0 });
        var octave = (char.IsLower(letter) ? 72 : 60) + 12 * note["octave"].Value.Sum(mark => mark == '\'' ? 1 : -1);
        return octave + Steps[step] + accidentals.GetValueOrDefault(step, _signature[step]);
    }

    /// <summary>
    /// With a unit of 480, nothing gives 480, "3" gives 1440 and "3/2" gives 720.
    /// </summary>
    private int LengthOf(string text)
    {
        var cut = text.IndexOf('/');
        if (cut < 0)
            return _unit * (text.Length == 0 ? 1 : int.Parse(text, CultureInfo.InvariantCulture));
        var above = cut == 0 ? 1 : int.Parse(text[..cut], CultureInfo.InvariantCulture);
        // Bare strokes halve once each: "/" is a half, "//" a quarter.
        var below = text.EndsWith('/') ? 1 << (text.Length - cut) : int.Parse(text[(cut + 1)..], CultureInfo.InvariantCulture);
        return _unit * above / below;
    }

    private Tune PutTogether()
    {
        // Each declared voice gets a list. One that a part leaves out is silent there, since the
        // time moves on for all.
        var notes = _voices.ToDictionary(voice => voice.Name, _ => new List<TuneNote>());
        var chords = new List<TuneChord>();
        var at = 0;
        // Each character names a part, so "AAB" plays A twice.
        foreach (var name in _fields.GetValueOrDefault('P', "A"))
        {
            var section = _sections.GetValueOrDefault(name) ?? throw new FormatException($"there is no part {name}");
            // A part needs at least one line of notes, as Max fails on nothing.
            var length = section.Tracks.Values.Max(track => track.At);
            foreach (var (voice, track) in section.Tracks)
            {
                // Voices of unequal length would drift apart in the parts that follow.
                if (track.At != length)
                    throw new FormatException($"part {name}: {voice} has {track.At / (double)_bar} bars, others have {length / (double)_bar}");
                // Shifted copies go into the tune, so the same part can be laid down again further
                // on.
                notes[voice].AddRange(track.Notes.Select(note => note with { Start = note.Start + at }));
            }

            chords.AddRange(section.Chords.Select(chord => chord with { Start = chord.Start + at }));
            at += length;
        }

        // "1/4=96" and "96" both give 96, which Tune.Seconds takes as quarter notes a minute. Q
        // must be there.
        var tempo = double.Parse(_fields['Q'].Split('=')[^1], CultureInfo.InvariantCulture);
        return new Tune(_fields.GetValueOrDefault('T', ""), _fields.GetValueOrDefault('G') == "loop", tempo, _beat, _bar, [.. _voices.Select(voice => voice.Part(notes[voice.Name]))], chords, at);
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();

    /// <summary>
    /// The first alternative that fits wins. Blanks and slurs match without a group, so ReadNotes
    /// steps over them; "(3" is kept out of the slurs for the triplet, and whatever is left ends up
    /// in "wrong".
    /// </summary>
    [GeneratedRegex("""
        \s+|[()](?!3)|(?<bar>\|[\|\]]?)|"(?<chord>[^"]*)"|!(?<mark>[^!]+)!|(?<dot>\.)|(?<triplet>\(3)|
        (?<notes>\[[^\]]+\]|[_^=]*[A-Ga-gxz][,']*)(?<length>\d*(?:/+\d*)?)(?<tie>-?)|(?<wrong>.)
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Token();

    /// <summary>
    /// Takes the single notes out of a bracket: "[CEG]" gives three.
    /// </summary>
    [GeneratedRegex("(?<sign>[_^=]*)(?<letter>[A-Ga-gxz])(?<octave>[,']*)")]
    private static partial Regex Note();

    private sealed record Voice(string Name, Dictionary<string, string> Settings)
    {
        public static Voice Read(string text)
        {
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // The first word is the name, the others are pairs: "flute level=-3" sets level to -3.
            return new Voice(words[0], words[1..].Select(word => word.Split('=')).ToDictionary(pair => pair[0], pair => pair[1]));
        }

        public TunePart Part(List<TuneNote> notes)
        {
            // The program must be given; level and pan fall back to 0, echo to 40.
            var isDrums = Settings["program"] == "drums";
            return new TunePart(Name, isDrums ? 0 : Number("program", 0), isDrums, Number("level", 0), Number("pan", 0), Number("echo", 40), notes);
        }

        private int Number(string name, int otherwise) =>
            Settings.TryGetValue(name, out var value) ? int.Parse(value, CultureInfo.InvariantCulture) : otherwise;
    }

    private sealed class Section
    {
        public Dictionary<string, Track> Tracks { get; } = [];

        public List<TuneChord> Chords { get; } = [];

        /// <summary>
        /// A voice's later lines in the same part find its track and go on where it stopped.
        /// </summary>
        public Track TrackOf(string voice) => Tracks.TryGetValue(voice, out var track) ? track : Tracks[voice] = new Track();
    }

    private sealed class Track
    {
        /// <summary>
        /// Whether the notes before the present place ended in a tie.
        /// </summary>
        private bool _tied;

        public List<TuneNote> Notes { get; } = [];

        public int At { get; private set; }

        /// <summary>
        /// Each part has new tracks, so every voice begins it at mf again.
        /// </summary>
        public int Velocity { get; set; } = Dynamics["mf"];

        /// <summary>A note that the last one was tied to makes it longer.</summary>
        public void Add(TuneNote note)
        {
            // The earlier note must have the same key and end exactly here. Two tied notes of 480
            // become one of 960 with the first one's velocity; a tie to another key has no effect.
            var before = _tied ? Notes.FindLastIndex(other => other.Key == note.Key && other.End == note.Start) : -1;
            if (before >= 0)
                Notes[before] = Notes[before] with { Length = Notes[before].Length + note.Length };
            else
                Notes.Add(note);
        }

        /// <summary>
        /// Called after the notes of one place are added, because Add still needs the tie of the
        /// place before.
        /// </summary>
        public void Advance(int length, bool tied)
        {
            At += length;
            _tied = tied;
        }
    }
}
