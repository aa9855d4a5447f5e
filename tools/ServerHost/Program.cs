/*
 * Either records one course correction and exits, or serves the same HomeServer data over loopback
 * until shutdown; the exit code is 0 on success, 1 for an unknown child and 2 for bad arguments.
 */
using Engine;
using FamilyServer;
using ServerHost;

const string help = """
    The app's server for several devices of one machine. It keeps the same data as the server inside the app.

      dotnet run --project tools/ServerHost [--port 5080] [--data FOLDER]
      dotnet run --project tools/ServerHost correct CHILD COURSE GRADE STAGE

    "correct" sets a child's course (010 reading, 020 sight-reading, 030 rhythm, 040 listening) to a stage;
    the child's device does so when its menu next opens.
    """;

if (args.Contains("--help"))
{
    Console.WriteLine(help);
    return 0;
}

using var server = new HomeServer(Option("--data", Folders.Server), Path.Combine(Folders.Content, "server"), Log.Line);

// The pattern is positional, so "correct" must come first and "--data" only after the stage.
if (args is ["correct", var child, "010" or "020" or "030" or "040", var gradeText, var stageText, ..]
    && int.TryParse(gradeText, out var grade) && grade is >= 1 and <= 3 && int.TryParse(stageText, out var stage) && stage >= 1)
{
    var known = server.Correct(child, args[2], grade, stage);
    Console.WriteLine(known ? "waiting for the child's device" : "no such child");
    return known ? 0 : 1;
}

// A "correct" that failed the checks above, say with grade 4, ends here instead of starting the
// server.
if (args is ["correct", ..] || !int.TryParse(Option("--port", "5080"), out var port))
{
    Console.Error.WriteLine(help);
    return 2;
}

await using var app = await Loopback.Open(server, port);
Console.WriteLine($"http://127.0.0.1:{port}");
await app.WaitForShutdownAsync();
return 0;

// Yields the word after the first match: "--port 6000" gives "6000"; an absent name or nothing
// after it gives the fallback.
string Option(string name, string otherwise) => args.SkipWhile(word => word != name).Skip(1).FirstOrDefault(otherwise);
