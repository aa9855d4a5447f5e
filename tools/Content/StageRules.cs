/*
 * Checks the stage tables and reports faults as text instead of stopping at the first. The tables
 * with stages are read into records on construction, and Faults first looks for missing tables,
 * because the other checks look tables up by name. If none is missing, it joins the results of the
 * checks on numbering, points, counts and the two courses, Listening and Collection, whose steps
 * refer to stages in the game tables.
 */
namespace Workshop;

/// <summary>What must hold in the stage tables so that no child ever gets stuck.</summary>
public sealed class StageRules(IReadOnlyDictionary<string, TextTable> tables)
{
    /// <summary>
    /// A count of 9999 marks a stage that is played again and again and leads no further.
    /// </summary>
    private const int Endless = 9999, LastGrade = 3;

    /// <summary>With 125 points a sight-reading play in level B turns to earlier stages, so level G may not have begun by then.</summary>
    private const int PointsOfReview = 125;

    private static readonly string[] Courses = ["Reading", "FirstLooking", "Bongo"], ListeningGames = ["PlaceNote", "PlayingPiano", "ListeningMelody"];

    /// <summary>
    /// How many stages each game must have. A count of 0 still asks for the table, but without any
    /// rows.
    /// </summary>
    private static readonly Dictionary<string, int> CollectionGames = new()
    {
        ["ScaleMaker"] = 4,
        ["CadenceMaker"] = 4,
        ["CadencePlaying"] = 4,
        ["Transposition"] = 4,
        ["ChordMaker"] = 3,
        ["ScaleSinger"] = 6,
        ["ScaleSorting"] = 6,
        ["FitChords"] = 6,
        ["ChordAnalyze"] = 2,
        ["ComposingPuzzle"] = 1,
        ["ChordTone"] = 0,
        ["PhraseMaker"] = 0,
    };

    /// <summary>
    /// The column tells stage tables from the others. The tables of steps are read only when they
    /// are checked.
    /// </summary>
    private readonly Dictionary<string, Stage[]> _stages = tables.Where(table => table.Value.Columns.Contains("ACountForNextStage")).ToDictionary(table => table.Key, table => StagesOf(table.Value));

    /// <summary>Each fault with the table in which it stands.</summary>
    public IEnumerable<(string Table, string Fault)> Faults() =>
        Missing().ToArray() is { Length: > 0 } missing ? missing : [.. Numbers(), .. Scores(), .. Counts(), .. Listening(), .. Collection()];

    private IEnumerable<(string Table, string Fault)> Missing() =>
        from name in (string[])[.. Courses, .. ListeningGames, .. CollectionGames.Keys, "Listening", "Collection"]
        where !tables.ContainsKey(name)
        select (name, "this table is missing");

    /// <summary>Every grade of a course has stages 1 to 50, and grade 1 the one that finds out where a child begins.</summary>
    private IEnumerable<(string Table, string Fault)> Numbers()
    {
        foreach (var course in Courses)
        {
            for (var grade = 1; grade <= LastGrade; grade++)
            {
                // Order counts too: grade 1 must give exactly 0, 1, 2 up to 50, so a swapped,
                // doubled or missing row fails.
                if (!NumbersOf(course, grade).SequenceEqual(grade == 1 ? Enumerable.Range(0, 51) : Enumerable.Range(1, 50)))
                    yield return (course, $"grade {grade} needs the stages {(grade == 1 ? 0 : 1)} to 50, each once and in order");
            }
        }

        foreach (var (game, count) in CollectionGames)
        {
            // The numbers are compared for grade 1 only, so the total length is what catches rows
            // in another grade.
            if (!NumbersOf(game, 1).SequenceEqual(Enumerable.Range(1, count)) || _stages[game].Length != count)
                yield return (game, $"it has {count} stages, all in grade 1");
        }
    }

    private IEnumerable<(string Table, string Fault)> Scores()
    {
        foreach (var (table, stages) in _stages)
        {
            // A negative threshold exempts the stage from this comparison. Equal ones are a fault,
            // as level B would have no points of its own: 50 and 50 fails, 50 and 51 passes.
            foreach (var stage in stages.Where(stage => stage.B >= 0 && stage.G >= 0 && stage.G <= stage.B))
                yield return (table, $"{stage}: level G begins before level B");
        }

        // The main question counts the stages of grade 2 from 3 on.
        foreach (var stage in _stages["FirstLooking"].Where(stage => stage is { Grade: 1, Number: >= 16 and <= 21 } or { Grade: 2, Number: >= 19 and <= 24 }))
        {
            // Level B from 100 and level G from 125 passes; level B from 125 or level G from 124
            // fails. A negative start of level G fails here, although the check above lets it
            // pass.
            if (stage.B >= PointsOfReview || stage.G < PointsOfReview)
                yield return ("FirstLooking", $"{stage}: level B begins below {PointsOfReview} points and level G does not");
        }
    }

    private IEnumerable<(string Table, string Fault)> Counts()
    {
        foreach (var table in (string[])[.. Courses, .. ListeningGames])
        {
            // The last stage is the highest by grade and then by number, wherever its row stands.
            var last = _stages[table].MaxBy(stage => (stage.Grade, stage.Number));
            foreach (var stage in _stages[table])
            {
                if (stage.ACount < 1)
                    yield return (table, $"{stage}: a child who always stays in level A never gets on");
                // Both conditions are needed: in a table that ends in grade 2, even the last stage
                // may not be endless.
                if (stage.Counts.Contains(Endless) && (stage != last || stage.Grade != LastGrade))
                    yield return (table, $"{stage}: only the very last stage is played again and again");
            }
        }

        foreach (var game in CollectionGames.Keys)
        {
            // Stricter than for the courses: no stage may be endless here, not even the last,
            // because the collection goes on to other games.
            foreach (var stage in _stages[game].Where(stage => stage.ACount < 1 || stage.Counts.Contains(Endless)))
                yield return (game, $"{stage}: the collection would end here");
        }
    }

    private IEnumerable<(string Table, string Fault)> Listening()
    {
        var steps = StepsOf("Listening");
        for (var grade = 1; grade <= LastGrade; grade++)
        {
            // Ids start anew in each grade, from 0 in grade 1 and from 1 in the others. Filtering
            // keeps the order of the rows, so rows out of order are found as well.
            var ofGrade = steps.Where(step => step.Grade == grade).ToArray();
            var first = grade == 1 ? 0 : 1;
            if (ofGrade.Length < 2 || !ofGrade.Select(step => step.Id).SequenceEqual(Enumerable.Range(first, ofGrade.Length)))
                yield return ("Listening", $"the steps of grade {grade} count from {first}, one by one");
        }

        if (!steps.Any(step => step is { Grade: 1, Id: 0, Number: 0, Game: "PlaceNote" }))
            yield return ("Listening", "step 0 of grade 1 finds out where a child begins: stage 0 of PlaceNote");
        foreach (var step in steps)
        {
            // The name is tested first because Has looks up the game's table and would throw on an
            // unknown name.
            if (!ListeningGames.Contains(step.Game) || !Has(step.Game, step.Grade, step.Number))
                yield return ("Listening", $"{step}: there is no such stage");
            if (step is { Grade: LastGrade, Number: 25 } && step != steps[^1])
                yield return ("Listening", $"{step}: stage 25 ends the course, so only the last step may play it");
        }
    }

    private IEnumerable<(string Table, string Fault)> Collection()
    {
        var steps = StepsOf("Collection");
        if (steps.Length < 2 || !steps.Select(step => step.Id).SequenceEqual(Enumerable.Range(0, steps.Length)))
        {
            yield return ("Collection", "the steps count from 0, one by one");
            // The checks below read the last two rows, so they need at least two.
            yield break;
        }

        if ((steps[^1].Game, steps[^1].Number) != (steps[^2].Game, steps[^2].Number))
            yield return ("Collection", "the last row closes the collection and repeats the stage before it");
        // The stages of these games all belong to grade 1, so a step of another grade cannot be
        // met. As above, the name is tested before Has.
        foreach (var step in steps.Where(step => step.Grade != 1 || !CollectionGames.ContainsKey(step.Game) || !Has(step.Game, 1, step.Number)))
            yield return ("Collection", $"{step}: there is no such stage");
        // The closing row is left out because it repeats its predecessor on purpose and would be
        // reported as a double.
        foreach (var again in steps[..^1].GroupBy(step => (step.Game, step.Number)).Where(same => same.Count() > 1))
            yield return ("Collection", $"{again.Key.Game} {again.Key.Number} comes twice");
    }

    private bool Has(string game, int grade, int number) => _stages[game].Any(stage => stage.Grade == grade && stage.Number == number);

    /// <summary>
    /// Keeps the order of the rows, on which the comparisons in Numbers depend.
    /// </summary>
    private IEnumerable<int> NumbersOf(string table, int grade) => _stages[table].Where(stage => stage.Grade == grade).Select(stage => stage.Number);

    private static Stage[] StagesOf(TextTable table)
    {
        // The order of the names fixes what at[0] to at[6] mean and must match the parameters of
        // Stage.
        var at = PlacesOf(table, "Grade", "Stage", "LevelBStartPoints", "LevelGStartPoints", "ACountForNextStage", "BCountForNextStage", "GCountForNextStage");
        return [.. table.Rows.Select(row => new Stage((int)row[at[0]], (int)row[at[1]], (int)row[at[2]], (int)row[at[3]], (int)row[at[4]], (int)row[at[5]], (int)row[at[6]]))];
    }

    private CourseStep[] StepsOf(string name)
    {
        // The column "Category" holds the name of the game, which becomes Game in the step.
        var at = PlacesOf(tables[name], "Grade", "Id", "Category", "Stage");
        return [.. tables[name].Rows.Select(row => new CourseStep((int)row[at[0]], (int)row[at[1]], (string)row[at[2]], (int)row[at[3]]))];
    }

    /// <summary>
    /// The names must match the headings exactly; a name that is not found gives -1, which is no
    /// valid place in a row.
    /// </summary>
    private static int[] PlacesOf(TextTable table, params string[] columns) => [.. columns.Select(column => Array.IndexOf(table.Columns, column))];

    /// <summary>
    /// As a record it is compared by value, which Counts uses to recognise the last stage. The text
    /// form goes into the fault messages.
    /// </summary>
    private sealed record Stage(int Grade, int Number, int B, int G, int ACount, int BCount, int GCount)
    {
        public int[] Counts => [ACount, BCount, GCount];

        public override string ToString() => $"grade {Grade}, stage {Number}";
    }

    private sealed record CourseStep(int Grade, int Id, string Game, int Number)
    {
        public override string ToString() => $"grade {Grade}, step {Id} ({Game} {Number})";
    }
}
