using Engine;
using Workshop;

namespace Tests.Games;

/// <summary>Questions drawn from the tables of this checkout, by the same chances each time.</summary>
public abstract class DrawnQuestions
{
    private static readonly ResourceSet Tables = ResourceSet.FromFolder(Path.Combine(Checkout.Find()!, "content", "tables"));

    [OneTimeSetUp]
    public void Open() => Resources.Mount(Tables);

    [OneTimeTearDown]
    public void Close() => Resources.Unmount(Tables);

    [SetUp]
    public void Seed() => Chance.Seed(5);

    [TearDown]
    public void Forget() => Chance.Source = Random.Shared;
}
