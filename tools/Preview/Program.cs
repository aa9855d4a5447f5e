/*
 * Turns the command line into settings, opens one scene in a Player and feeds it steps line by
 * line through a Script. The options are read in full before the Player is made, so a wrong one
 * fails before the app starts. Help, the list of scenes and a finished script return 0. A
 * StepException or a failure with files ends in the last catch, which prints its message and
 * returns 1; other exceptions pass through.
 */
using System.Globalization;
using Engine;
using Preview;

const string Usage = """
    ./preview SCENE [OPTION...]    shows any screen without display or sound card, in virtual time
    ./preview                      lists the scenes

      --steps FILE     takes the steps from a file; without it they come from standard input
      --date DATE      the day (2019-04-15) or moment (2019-04-15T16:00) at which the app starts
      --seed NUMBER    other chances
      --data FOLDER    where the app keeps its data; without it, it starts with nothing
      --size WxH       the size of the pictures, 1280x720 unless given
      --debug          as ./play --debug

    Steps, one a line:

    """ + Script.Help + """


    NAME is a node's name, a path of names ("gate/yes") or what it says. "name#2" is the second of that name,
    "name@30,-12" the place 30 units right of its middle and 12 below. Example:

      printf 'wait 1\nshot title.png\ntree\n' | ./preview StartMenu
    """;

if (args.Contains("--help") || args.Contains("-h"))
{
    Console.WriteLine(Usage);
    return 0;
}

try
{
    var settings = new PlayerSettings();
    string? scene = null, steps = null;
    for (var i = 0; i < args.Length; i++)
    {
        // Moves the loop's own i onto the value, so that the next round begins behind it: with
        // "--seed 7 StartMenu", i goes from 0 to 1 here and the loop goes on at 2.
        string Value() => i + 1 < args.Length ? args[++i] : throw new StepException($"{args[i]} needs a value; --help tells which");
        switch (args[i])
        {
            case "--steps": steps = Value(); break;
            // A day without a time means midnight, not the 16:00 that the settings hold when no
            // date is given.
            case "--date": settings = settings with { Date = DateTime.TryParse(Value(), CultureInfo.InvariantCulture, out var date) ? date : throw new StepException("write the date as 2019-04-15") }; break;
            case "--seed": settings = settings with { Seed = int.TryParse(Value(), out var seed) ? seed : throw new StepException("the seed is a whole number") }; break;
            case "--data": settings = settings with { Data = Value() }; break;
            case "--size":
                var sides = Value().Split('x');
                // "1280x720" gives two sides that parse; "1280" gives only one part and "0x720" a
                // side below 1, so both are refused.
                if (sides.Length != 2 || !int.TryParse(sides[0], out var width) || !int.TryParse(sides[1], out var height) || width < 1 || height < 1)
                    throw new StepException("write the size as 1280x720");
                settings = settings with { Width = width, Height = height };
                break;
            case "--debug": settings = settings with { Debug = true }; break;
            default:
                if (args[i].StartsWith('-') || scene != null)
                    throw new StepException($"what is \"{args[i]}\"? --help tells all options");
                scene = args[i];
                break;
        }
    }

    using var player = new Player(settings);
    if (scene == null)
    {
        Console.WriteLine(string.Join('\n', Scenes.Names.Order()));
        return 0;
    }

    player.Open(scene);
    var script = new Script(player, Console.WriteLine);
    using var source = steps == null ? Console.In : File.OpenText(steps);
    // Empty lines and remarks count too, so the number in a message matches the line in the file.
    for (var number = 1; source.ReadLine() is { } line; number++)
    {
        try
        {
            script.Do(line);
        }
        catch (StepException trouble)
        {
            // Thrown again as a StepException, so that the outer catch prints it and the remaining
            // steps are not done.
            throw new StepException($"line {number}, {line.Trim()}: {trouble.Message}");
        }
    }

    return 0;
}
catch (Exception trouble) when (trouble is StepException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(trouble.Message);
    return 1;
}
