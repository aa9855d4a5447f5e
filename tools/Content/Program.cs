/*
 * Reads the command line, finds the checkout and has a Builder run the chosen steps. The exit code
 * is 0 after help or success, 1 if Run returns false, and 2 for an unknown step or no checkout.
 */
using Engine;
using Workshop;

if (args is ["--help"] or ["-h"])
{
    Console.WriteLine("""
        Turns the sources in "content" into what the app loads, in the folder "built". Only what has changed is made again.

          dotnet run --project tools/Content [--anew] [STEP...]

        """ + "Steps: " + string.Join(", ", Steps.All.Select(step => step.Name)));
    return 0;
}

var chosen = args.Where(word => word != "--anew").ToArray();
if (chosen.Except(Steps.All.Select(step => step.Name)).FirstOrDefault() is { } unknown)
{
    Console.Error.WriteLine($"no step \"{unknown}\"; there are: {string.Join(", ", Steps.All.Select(step => step.Name))}");
    return 2;
}

if (Checkout.Find() is not { } checkout)
{
    Console.Error.WriteLine("start this from the project's folder");
    return 2;
}

// Steps keep the order of Steps.All, however they were typed.
var steps = chosen.Length == 0 ? Steps.All : [.. Steps.All.Where(step => chosen.Contains(step.Name))];
return new Builder(checkout, Folders.Cache, steps, Console.Error.WriteLine).Run(anew: args.Contains("--anew")) ? 0 : 1;
