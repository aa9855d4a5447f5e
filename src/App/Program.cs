/*
 * Reads the arguments, claims the data folder for this process, then runs the window, whose
 * callback starts the app and loads the first screen. A bad argument ends with 2 before any folder
 * or window is touched; help and a second start end with 0.
 */
using Corvane2018;
using Engine;
using Tavik.API.APIClient;

const string Help = """
    Gekijo [--debug] [--scene NAME] [--server ADDRESS]

      --debug             with the switches and pages that help developers
      --scene NAME        begins with another screen; MockLogin leads to all of them, with a dummy child
      --server ADDRESS    plays on a server that ./play --server has started, in place of the app's own
    """;

string? server = null, scene = null;
for (var i = 0; i < args.Length; i++)
{
    switch (args[i])
    {
        case "--debug":
            Device.IsDebug = true;
            break;
        // As the last argument, --scene fails its guard and falls to the default case, which
        // prints the help and returns 2.
        case "--scene" when i + 1 < args.Length:
            scene = args[++i];
            break;
        // Only an absolute http or https address passes; "--server localhost" falls to the default
        // case, which complains about --server itself.
        case "--server" when i + 1 < args.Length && Uri.TryCreate(args[i + 1], UriKind.Absolute, out var address) && address.Scheme is "http" or "https":
            server = args[++i];
            break;
        case "--help" or "-h":
            Console.WriteLine(Help);
            return 0;
        default:
            Console.Error.WriteLine($"What is \"{args[i]}\"?\n\n{Help}");
            return 2;
    }
}

try
{
    if (!Folders.Claim())
    {
        Console.Error.WriteLine("The app is open already.");
        SecondStart.Ring();
        return 0;
    }
}
catch (Exception trouble) when (DiskTrouble.Is(trouble))
{
    // A disk failure does not end the app: this replaces even a scene given by --scene.
    scene = "DiskTrouble";
}

return GameWindow.Run(new WindowSettings("おとの げきじょう") { Icon = "logo" }, () =>
{
    if (server != null)
        Server.UseAddress(server);
    AppStart.Begin();
    // Has to be registered before the load below, which may ask for it by name.
    Scenes.Register("DiskTrouble", () => new DiskTroubleScene());
    Scenes.Load(scene ?? AppStart.FirstScene);
    _ = FirstUse.Prepare();
});
