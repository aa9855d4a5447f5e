using Engine;

namespace Workshop;

/// <summary>Looks whether every stage of sight-reading has notes and chords that can be asked. The tables themselves go with all others.</summary>
public sealed class SightReading : Step
{
    private const string Folder = "content/tables";

    public override string Name => "sightReading";

    public override string[] Inputs => [Folder + "/InGame/TableAsset/2019/FirstLooking", "tools/Content/SightReadingRules.cs"];

    public override void Make(Bench bench)
    {
        foreach (var (table, fault) in new SightReadingRules(ResourceSet.FromFolder(bench.Source(Folder))).Faults())
            bench.Fail($"{Folder}/InGame/TableAsset/2019/{table}.json", fault);
    }
}
