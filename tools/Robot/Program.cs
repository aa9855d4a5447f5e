/*
 * Plays the chosen stages one after another, each at each wanted level, and prints a line for each
 * play with its errors below. A play is a whole day, a look at the hints or a single hand, and has
 * a Player of its own. Errors come from the log and from exceptions; both gather in one list,
 * which is printed, counted and emptied after each play. The exit code is 0 without faults, 1 with
 * some and 2 when the arguments are not understood.
 */
using System.Globalization;
using Engine;
using InGame.corvane2019;
using InGame.corvane2019.FirstLooking;
using Preview;
using Robot;

const string Help = """
    Plays sight-reading in virtual time, and names what no child could play.

      dotnet run --project tools/Robot -c Release -- [OPTION...] [GRADE:STAGE[-STAGE]...]

      --levels ABG        plays that stay at each of these levels; without it, the points decide
      --seconds N         how long a play lasts (90)
      --pace SECONDS      from key to key (0.5): slower children stay in lower levels
      --day               from the main menu through both hands and the result back to the menu
      --wrong             always a wrong key first
      --left              the left hand
      --pictures FOLDER   shows what is asked
      --sound FOLDER      writes what is heard
      --hints FOLDER      only shows how each stage is explained
      --notes             lists all that was asked

    Without stages it plays all that have questions.
    """;

// The single null in levels means one play per stage with no level held; an empty list would play
// nothing.
var (levels, seconds, isRight, isLeft, pictures, hints, sound, lists, isDay, pace) =
    ((ScoreLevel?[])[null], 90, true, false, (string?)null, (string?)null, (string?)null, false, false, 0.5);
List<(int Grade, int Stage)> stages = [];
for (var i = 0; i < args.Length; i++)
{
    switch (args[i])
    {
        // Each letter is a level, so "ABG" means three plays per stage. As the last argument,
        // without a value, "--levels" matches no case and leads to the help.
        case "--levels" when i + 1 < args.Length: levels = [.. args[++i].Select(letter => (ScoreLevel?)Enum.Parse<ScoreLevel>(letter.ToString()))]; break;
        case "--seconds" when i + 1 < args.Length: seconds = int.Parse(args[++i]); break;
        case "--pictures" when i + 1 < args.Length: pictures = args[++i]; break;
        case "--sound" when i + 1 < args.Length: sound = args[++i]; break;
        case "--hints" when i + 1 < args.Length: hints = args[++i]; break;
        case "--pace" when i + 1 < args.Length: pace = double.Parse(args[++i], CultureInfo.InvariantCulture); break;
        case "--day": isDay = true; break;
        case "--wrong": isRight = false; break;
        case "--left": isLeft = true; break;
        case "--notes": lists = true; break;
        // "1:3-7" splits into 1, 3 and 7 and gives 7 - 3 + 1 = 5 stages, 3 to 7 of grade 1. With
        // "1:3" nothing is left for last, so the end equals the start and one stage remains.
        case var word when word.Split(':', '-') is [var grade, var first, .. var last] && int.TryParse(grade, out var number) && int.TryParse(first, out var from):
            stages.AddRange(Enumerable.Range(from, (last is [var end] ? int.Parse(end) : from) - from + 1).Select(stage => (number, stage)));
            break;
        default:
            Console.WriteLine(Help);
            return 2;
    }
}

// Stage 0 of grade 1 and fifty stages in each of three grades, 151 in all, before the filter
// below.
if (stages.Count == 0)
    stages = [(1, 0), .. from grade in Enumerable.Range(1, 3) from stage in Enumerable.Range(1, 50) select (grade, stage)];

var faults = 0;
List<string> errors = [];
// Keeps only lines that begin with "error" in lower case; the rest of the log is dropped.
Log.Sink = line =>
{
    if (line.StartsWith("error", StringComparison.Ordinal))
        errors.Add(line);
};
foreach (var (grade, stage) in stages)
{
    // rhythms and songs are played in another way
    foreach (var level in levels.Where(level => CourseTask.For((Grade)grade, stage, level ?? ScoreLevel.A, 0).Kind is not (QuestionKind.Rhythm or QuestionKind.Song)))
    {
        var (what, asked) = ($"grade {grade}, stage {stage,2}{(level == null ? "" : $", level {level}")}", (IReadOnlyList<string>)[]);
        // With default settings each play starts at the same date and seed in an empty folder, so
        // its outcome does not hang on the stages played before it.
        using var player = new Player();
        Config.Instance.Load(ConfigSQLiteDataService.Open());
        try
        {
            // A day wins over hints, and takes neither level, hand nor seconds from the options.
            if (isDay)
                what += ": " + new Day(player, grade, stage).Run(() => new Pupil(player, isRight, pace), pictures);
            else if (hints != null)
                new Play(player, grade, stage, level, isLeft, isRight).Read(hints);
            else
                what += ": " + Run(player, grade, stage, level, out asked);
        }
        catch (Exception trouble)
        {
            // A failed play becomes a fault of its own, and the next one still runs.
            errors.Add($"{trouble.GetType().Name}: {trouble.Message}");
        }

        if (sound != null)
            player.Sound(Path.Combine(sound, $"{grade}-{stage}{(level == null ? "" : $"-{level}")}.wav"));
        Console.WriteLine(what);
        foreach (var line in errors.Concat(lists ? asked : []))
            Console.WriteLine("    " + line);
        // Counts errors, not plays: one play with three errors adds 3.
        faults += errors.Count;
        errors.Clear();
    }
}

Console.WriteLine($"{faults} faults");
return faults == 0 ? 0 : 1;

string Run(Player player, int grade, int stage, ScoreLevel? level, out IReadOnlyList<string> asked)
{
    var pupil = new Pupil(player, isRight, pace);
    // Handed out before the play begins. It is the pupil's live list, so the count below is right,
    // and if the play throws, the caller can still print what was asked until then.
    asked = pupil.Asked;
    new Play(player, grade, stage, level, isLeft, isRight).Run(pupil, seconds, pictures);
    var score = InGameManager.Instance.Score;
    return $"{asked.Count,2} questions, {score.Value,3} points, level {score.Level}";
}
