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
      --wrong             always a wrong key first
      --left              the left hand
      --pictures FOLDER   shows what is asked
      --sound FOLDER      writes what is heard
      --hints FOLDER      only shows how each stage is explained
      --notes             lists all that was asked

    Without stages it plays all that have questions.
    """;

var (levels, seconds, isRight, isLeft, pictures, hints, sound, lists) = ((ScoreLevel?[])[null], 90, true, false, (string?)null, (string?)null, (string?)null, false);
List<(int Grade, int Stage)> stages = [];
for (var i = 0; i < args.Length; i++)
{
    switch (args[i])
    {
        case "--levels" when i + 1 < args.Length: levels = [.. args[++i].Select(letter => (ScoreLevel?)Enum.Parse<ScoreLevel>(letter.ToString()))]; break;
        case "--seconds" when i + 1 < args.Length: seconds = int.Parse(args[++i]); break;
        case "--pictures" when i + 1 < args.Length: pictures = args[++i]; break;
        case "--sound" when i + 1 < args.Length: sound = args[++i]; break;
        case "--hints" when i + 1 < args.Length: hints = args[++i]; break;
        case "--wrong": isRight = false; break;
        case "--left": isLeft = true; break;
        case "--notes": lists = true; break;
        case var word when word.Split(':', '-') is [var grade, var first, .. var last] && int.TryParse(grade, out var number) && int.TryParse(first, out var from):
            stages.AddRange(Enumerable.Range(from, (last is [var end] ? int.Parse(end) : from) - from + 1).Select(stage => (number, stage)));
            break;
        default:
            Console.WriteLine(Help);
            return 2;
    }
}

if (stages.Count == 0)
    stages = [(1, 0), .. from grade in Enumerable.Range(1, 3) from stage in Enumerable.Range(1, 50) select (grade, stage)];

var faults = 0;
List<string> errors = [];
Log.Sink = line =>
{
    if (line.StartsWith("error", StringComparison.Ordinal))
        errors.Add(line);
};
using var player = new Player();
Config.Instance.Load(ConfigSQLiteDataService.Open());
foreach (var (grade, stage) in stages)
{
    foreach (var level in levels)
    {
        // rhythms and songs are played in another way
        if (CourseTask.For((Grade)grade, stage, level ?? ScoreLevel.A, 0).Kind is QuestionKind.Rhythm or QuestionKind.Song)
            continue;
        var play = new Play(player, grade, stage, level, isLeft, isRight);
        try
        {
            if (hints != null)
                play.Read(hints);
            else
                play.Run(seconds, pictures);
        }
        catch (Exception trouble)
        {
            errors.Add($"{trouble.GetType().Name}: {trouble.Message}");
        }

        if (sound != null)
            player.Sound(Path.Combine(sound, $"{grade}-{stage}{(level == null ? "" : $"-{level}")}.wav"));
        Console.WriteLine($"grade {grade}, stage {stage,2}{(level == null ? "" : $", level {level}")}: {play.Asked.Count,2} questions, {play.Points,3} points, level {play.Reached}");
        foreach (var line in errors.Concat(lists ? play.Asked : []))
            Console.WriteLine("    " + line);
        faults += errors.Count;
        errors.Clear();
    }
}

Console.WriteLine($"{faults} faults");
return faults == 0 ? 0 : 1;
