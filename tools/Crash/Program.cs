/*
 * Chooses by the arguments between saving, measuring and the killing run, and exits with 0 when
 * nothing was lost, 1 when something was, and 2 for wrong arguments or missing content.
 */
using Crash;
using Engine;

// Killer starts this same program with these arguments; Saver loops until it is killed.
if (args is ["save", var folder])
{
    await new Saver(folder).Run();
    return 0;
}

if (args is ["measure"])
{
    await Measure.Run();
    return 0;
}

if (args.Length > 1 || (args.Length == 1 && !int.TryParse(args[0], out _)))
{
    Console.WriteLine("""
        Kills processes in the middle of their saves and looks whether anything that was saved is lost.

          dotnet run --project tools/Crash [TIMES]   (1000)
          dotnet run --project tools/Crash measure   (how long opening and saving hold up a frame)
        """);
    return args is ["--help"] or ["-h"] ? 0 : 2;
}

if (!File.Exists(Path.Combine(Folders.Content, "databases", Defines.USER_DB)))
{
    Console.Error.WriteLine("first make the content: dotnet run --project tools/Content");
    return 2;
}

return Killer.Run(args.Length == 1 ? int.Parse(args[0]) : 1000) ? 0 : 1;
