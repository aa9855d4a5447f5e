/*
 * Holds the app's sight-reading tables against SightReadingRules: untouched they must show no
 * fault, and with one thing spoilt the table concerned must be named. Every test works on a fresh
 * copy in a temporary folder, made before it and deleted after it, so the tables in the checkout
 * stay as they are. Faults reads that copy anew, and so has to be called after the change.
 */
using Engine;
using Workshop;

namespace Tests.ContentTool;

public sealed class SightReadingRulesTest
{
    private const string Folder = "InGame/TableAsset/2019/";

    private static readonly string Tables = Path.Combine(Checkout.Find()!, "content", "tables");

    private string _copy = "";

    [SetUp]
    public void Copy()
    {
        _copy = Directory.CreateTempSubdirectory("tables").FullName;
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Tables, Folder, "FirstLooking"), "*", SearchOption.AllDirectories))
        {
            // The path below the tables folder is kept, since the rules look the tables up by it.
            var copy = Path.Combine(_copy, Path.GetRelativePath(Tables, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    [TearDown]
    public void Clean() => Directory.Delete(_copy, recursive: true);

    [Test]
    public void TheTablesOfTheAppKeepThem() => Assert.That(Faults(), Is.Empty);

    /// <summary>The app's own tables with one thing wrong.</summary>
    [TestCase("FirstLooking/G1/1", "\"C4\", \"E4\", \"G4\"], \"noteNum\": 3", "\"C4\"], \"noteNum\": 3")]
    [TestCase("FirstLooking/G1/6", "E5", "E4")]
    [TestCase("FirstLooking/G2/13", "E2", "Dis2")]
    [TestCase("FirstLooking/G2/12", "D2\", \"F2\", \"A2", "F1\", \"A1\", \"C2")]
    [TestCase("FirstLooking/Harmonies/39/A", "[[0, 2], [1, 3], [2, 4]]", "[[1, 3], [2, 4], [3, 5]]")]
    [TestCase("FirstLooking/Harmonies/39/A", "[[0, 2], [1, 3], [2, 4]]", "[[2, 4], [1, 3], [0, 2]]")]
    [TestCase("FirstLooking/Harmonies/43/B", "[0, 7]", "[0, 8]")]
    [TestCase("FirstLooking/Harmonies/44/G", "[0, 2, 4]", "[0, 1, 2]")]
    [TestCase("FirstLooking/Harmonies/44/G", "[0, 2, 4]", "[0, 1, 4]")]
    public void WhatNoChildCouldReadOrPlayIsNamed(string table, string right, string wrong)
    {
        var file = Path.Combine(_copy, Folder, table + ".json");
        var text = File.ReadAllText(file);
        // Were the text no longer in the table, Replace would change nothing and the test would
        // seem to show a gap in the rules.
        Assert.That(text, Does.Contain(right));
        File.WriteAllText(file, text.Replace(right, wrong));

        // One change may break several rules, so other faults may stand beside the expected one.
        Assert.That(Faults(), Has.Some.Matches<(string Table, string Fault)>(found => found.Table == table));
    }

    [Test]
    public void AMissingTableIsNamed()
    {
        File.Delete(Path.Combine(_copy, Folder, "FirstLooking/G2/15.json"));
        // Equality, not mere presence: a missing table gives this one fault and no others that
        // follow from it.
        Assert.That(Faults(), Is.EqualTo(new[] { ("FirstLooking/G2/15", "this table is missing") }));
    }

    private IEnumerable<(string Table, string Fault)> Faults() => new SightReadingRules(ResourceSet.FromFolder(_copy)).Faults();
}
