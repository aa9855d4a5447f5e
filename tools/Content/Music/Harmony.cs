/*
 * Walks through a tune beat by beat and yields its faults as they are found. For each beat Faults
 * takes the chord in force, has Tones turn its name into pitch classes from 0 (C) to 11 (B), and
 * gathers the notes that sound in all parts but the drums. These go through the three checks in
 * turn. The outer pair of notes is the one thing carried from beat to beat, for the check on
 * parallels.
 */
namespace Workshop;

/// <summary>
/// Reads a tune as a teacher of harmony would: on every beat each note belongs to the chord that is written above,
/// or goes on by a step; no two voices rub at a half-tone unless the chord does; the outer voices never run in fifths or octaves.
/// </summary>
public static class Harmony
{
    /// <summary>
    /// Half-tones above the root, by what follows the root in a chord's name: "Am7" is looked up as
    /// "m7". A kind that isn't here throws.
    /// </summary>
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
        ["aug"] = [0, 4, 8],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["9"] = [0, 2, 4, 7, 10],
        ["add9"] = [0, 2, 4, 7],
    };

    private static readonly string[] Names = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];

    /// <summary>One line for each fault, with its bar and beat.</summary>
    public static IEnumerable<string> Faults(Tune tune)
    {
        var parts = tune.Parts.Where(part => !part.IsDrums && part.Notes.Count > 0).ToList();
        (int Top, int Bottom)? before = null;
        for (var at = 0; at < tune.Length; at += tune.BeatLength)
        {
            var place = $"bar {at / tune.BarLength + 1} beat {at % tune.BarLength / tune.BeatLength + 1}";
            // Relies on the chords being in order of their start. Beats before the first chord are
            // not judged.
            var chord = tune.Chords.LastOrDefault(one => one.Start <= at);
            if (chord == null)
                continue;
            var tones = Tones(chord.Name);
            // Notes held over from earlier beats are in it too; one that ends on this very beat is
            // not.
            var sounding = parts.SelectMany(part => part.Notes.Where(note => note.Start <= at && note.End > at).Select(note => (Part: part, Note: note))).ToList();
            // A held note was judged on the beat where it began, if it began on one.
            foreach (var (part, note) in sounding.Where(one => one.Note.Start == at && !tones.Contains(one.Note.Key % 12)))
            {
                if (!GoesOnByStep(part, note))
                    yield return $"{place}: {Name(note.Key)} of {part.Name} is no part of {chord.Name} and leads nowhere";
            }

            foreach (var (one, other) in sounding.SelectMany((one, i) => sounding.Skip(i + 1).Select(other => (one, other))))
            {
                // A half-tone, or one with an octave between. Both notes may belong to the chord,
                // as B and C do in Cmaj7.
                var rubs = Math.Abs(one.Note.Key - other.Note.Key) is 1 or 13;
                if (rubs && !(tones.Contains(one.Note.Key % 12) && tones.Contains(other.Note.Key % 12)))
                    yield return $"{place}: {Name(one.Note.Key)} of {one.Part.Name} rubs against {Name(other.Note.Key)} of {other.Part.Name}";
            }

            // A beat with fewer than two notes leaves the last pair standing, so the next pair is
            // compared across the gap.
            if (sounding.Count < 2)
                continue;
            var now = (Top: sounding.Max(one => one.Note.Key), Bottom: sounding.Min(one => one.Note.Key));
            // Both voices must move, in the same direction, and keep a fifth or octave: 48 and 67
            // going to 50 and 69 are 19 apart both times, and 19 % 12 is 7.
            if (before is { } last && last.Top != now.Top && last.Bottom != now.Bottom && (now.Top - now.Bottom) % 12 is 0 or 7
                && (now.Top - now.Bottom) % 12 == (last.Top - last.Bottom) % 12 && Math.Sign(now.Top - last.Top) == Math.Sign(now.Bottom - last.Bottom))
                yield return $"{place}: the outer voices run in parallel to {Name(now.Bottom)} and {Name(now.Top)}";
            before = now;
        }
    }

    /// <summary>
    /// The next note must begin within a sixteenth (240 ticks) of this one's end and lie one or two
    /// half-tones away. The same key again is no step.
    /// </summary>
    private static bool GoesOnByStep(TunePart part, TuneNote note) =>
        part.Notes.Any(next => next.Start >= note.End && next.Start <= note.End + Tune.Quarter / 4 && Math.Abs(next.Key - note.Key) is 1 or 2);

    private static HashSet<int> Tones(string name)
    {
        var halves = name.Split('/');
        // "F#m/E" has the root F# (6) and the kind "m", which gives 6, 9 and 1; the bass after the
        // stroke adds 4.
        var rootLength = halves[0].Length > 1 && halves[0][1] is '#' or 'b' ? 2 : 1;
        var root = Root(halves[0][..rootLength]);
        var tones = Kinds[halves[0][rootLength..]].Select(step => (root + step) % 12).ToHashSet();
        if (halves.Length > 1)
            tones.Add(Root(halves[1]));
        return tones;
    }

    /// <summary>
    /// A letter's place in the string is its distance from C, with blanks for the black keys.
    /// Adding 12 keeps Cb from going negative: 0 - 1 + 12 is 11.
    /// </summary>
    private static int Root(string name) => ("C D EF G A B".IndexOf(name[0]) + (name.EndsWith('#') ? 1 : name.Length > 1 ? -1 : 0) + 12) % 12;

    /// <summary>
    /// Key 60 is C4.
    /// </summary>
    private static string Name(int key) => Names[key % 12] + (key / 12 - 1);
}
