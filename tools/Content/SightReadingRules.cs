/*
 * Checks the tables of sight-reading and yields each broken rule as a sentence, together with the
 * path of its table. Faults goes through two families: patterns of notes for two grades, each with
 * its clef, and rows of chords for stages 39 to 47 at each ScoreLevel. FaultsOf loads a table and
 * applies the Of for its type. Tables are loaded while the caller enumerates, and an empty result
 * means that no rule is broken.
 */
using Engine;
using InGame.corvane2018;
using InGame.corvane2019;
using InGame.corvane2019.FirstLooking;
using InGame.corvane2019.FirstLooking.Normal;

namespace Workshop;

/// <summary>What must hold in the tables of sight-reading so that each stage can be asked anew, read on a staff, and played by a child's hand.</summary>
public sealed class SightReadingRules(ResourceSet tables)
{
    /// <summary>
    /// Filled with grade and stage, or stage and level: grade 1, stage 14 gives
    /// "FirstLooking/G1/14". FaultsOf puts the common folder in front.
    /// </summary>
    private const string Notes = "FirstLooking/G{0}/{1}", Chords = "FirstLooking/Harmonies/{0}/{1}";

    /// <summary>Keys under five fingers, keys of an octave, and the lines that a child can still count beyond the staff, in steps.</summary>
    private const int Hand = 5, Octave = 8, Readable = 11;

    /// <summary>Each fault with the table in which it stands.</summary>
    public IEnumerable<(string Table, string Fault)> Faults()
    {
        foreach (var (grade, stages, clef) in ((int, int, Clef)[])[(1, 14, Clef.G), (2, 15, Clef.F)])
        {
            for (var stage = 1; stage <= stages; stage++)
            {
                foreach (var fault in FaultsOf<QuestionPatterns>(string.Format(Notes, grade, stage), table => Of(table, clef)))
                    yield return fault;
            }
        }

        for (var stage = 39; stage <= 47; stage++)
        {
            foreach (var level in Enum.GetValues<ScoreLevel>())
            {
                foreach (var fault in FaultsOf<FirstlookingHarmonies>(string.Format(Chords, stage, level), table => Of(table, level)))
                    yield return fault;
            }
        }
    }

    private static IEnumerable<string> Of(QuestionPatterns table, Clef clef)
    {
        if (table.Patterns.Count != 3)
            yield return "it needs one line for each of the levels A, B and G";
        foreach (var pattern in table.Patterns)
        {
            if (pattern.NoteNum is < 2 or > 8)
                yield return $"{pattern.NoteNum} notes: a staff has room for two to eight";
            if (pattern.Candidates.Distinct().Count() < 2)
                yield return "with one note there is only one line";
            // The absolute value sets the same limit in both directions: 11 steps pass, 12 do not.
            foreach (var note in pattern.Candidates.Where(note => note.HasAccidental() || Math.Abs(note.HeightOnSheet(clef)) > Readable))
                yield return $"{note}: no white key, or too far from the staff to be read";
            // Slides over three neighbouring candidates at a time. A degree of 4 between lowest
            // and highest passes, 5 is a fault; with only two candidates nothing is compared.
            for (var i = 2; i < pattern.Candidates.Count; i++)
            {
                var together = pattern.Candidates[(i - 2)..(i + 1)];
                if (together.Min().GetDegree(together.Max()) >= Hand)
                    yield return $"{string.Join(", ", together)}: more than a hand can cover";
            }
        }
    }

    private static IEnumerable<string> Of(FirstlookingHarmonies table, ScoreLevel level)
    {
        var rows = table.AllPatterns.ConvertAll(row => row.Chords);
        // Counts the different rows: three rows of which two are alike give 2, less than 3, and so
        // a fault.
        if (rows.DistinctBy(Written).Count() is var count && (count < 2 || count < rows.Count))
            yield return "it needs two rows or more, each another one";
        if (level == ScoreLevel.G && rows.Count(row => !row.Exists(chord => HasNeighbours(chord, 2))) < 2)
            yield return "signs are read here too, so two rows or more must be without neighbouring keys";
        foreach (var row in rows)
        {
            // The order of these tests matters, and a row reports only the first that fails. The
            // second makes sure that chords are sorted and not empty, and only then are chord[0]
            // and chord[^1] the lowest and highest keys.
            if (row.Count is < 2 or > 4)
                yield return $"{Written(row)}: a staff has room for two to four chords";
            else if (row.Exists(chord => chord.Count is < 2 or > 3 || !chord.SequenceEqual(chord.Distinct().Order())))
                yield return $"{Written(row)}: a chord has two or three keys, from the lowest to the highest";
            else if (row.Min(chord => chord[0]) != 0 || row.Max(chord => chord[^1]) >= Octave)
                yield return $"{Written(row)}: a row begins at its lowest key, 0, and keeps within an octave, so that the keyboard can stand still";
            else if (row.Exists(chord => HasNeighbours(chord, 3)))
                yield return $"{Written(row)}: three neighbouring notes cannot be written on one stem";
        }
    }

    /// <summary>
    /// Looks for a run of keys: [0, 1, 4] has two neighbours but not three, [0, 1, 2] has both.
    /// </summary>
    private static bool HasNeighbours(List<int> chord, int count) => chord.Exists(key => Enumerable.Range(key, count).All(chord.Contains));

    /// <summary>
    /// Serves for messages and for comparing rows, since lists themselves compare by reference.
    /// </summary>
    private static string Written(List<List<int>> row) => string.Join(" ", row.Select(chord => $"[{string.Join(", ", chord)}]"));

    /// <summary>
    /// A table that cannot be loaded is reported as a fault of its own, so the check goes on with
    /// the others.
    /// </summary>
    private IEnumerable<(string Table, string Fault)> FaultsOf<T>(string path, Func<T, IEnumerable<string>> rules)
        where T : TableAsset =>
        tables.Load<T>("InGame/TableAsset/2019/" + path) is { } table ? rules(table).Select(fault => (path, fault)) : [(path, "this table is missing")];
}
