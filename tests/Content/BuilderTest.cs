/*
 * Runs a Builder on a small checkout in a temporary folder, with one step that copies texts, and
 * checks what is built, what is said and when the step is skipped. Each test starts from two
 * sources and may change them between runs. Run makes a new Builder each time, so nothing is
 * carried over in the object itself.
 */
using Workshop;

namespace Tests.ContentTool;

public sealed class BuilderTest
{
    private string _checkout = "";
    private List<string> _said = [];

    [SetUp]
    public void Begin()
    {
        _checkout = Directory.CreateTempSubdirectory("checkout").FullName;
        _said = [];
        Write("a.txt", "a");
        Write("b.txt", "b");
    }

    [TearDown]
    public void Clean() => Directory.Delete(_checkout, recursive: true);

    [Test]
    public void StepRunsOnlyWhenItsSourcesHaveChangedAndTakesOldOutputsAway()
    {
        Assert.That(Run(), Is.True);
        Assert.That(Run(), Is.True);
        // Two runs but one message: the second found its sources unchanged and left the step
        // alone.
        Assert.That(_said, Is.EqualTo(new[] { "making copies" }));

        File.Delete(Path.Combine(_checkout, "texts", "a.txt"));
        Write("c.txt", "c");
        Assert.That(Run(), Is.True);
        // The first run had built "a" as well; its output has to go with its source.
        Assert.That(Built(), Is.EqualTo(new[] { "b", "c" }));
    }

    [Test]
    public void BrokenSourceIsNamedAtEachRunAndTheRestIsMade()
    {
        Write("a.txt", "broken");

        Assert.That(Run(), Is.False);
        Assert.That(Run(), Is.False);
        // Once for each run: a step with a broken source must not count as done.
        Assert.That(_said.Count(line => line == "texts/a.txt: broken"), Is.EqualTo(2));
        Assert.That(Built(), Is.EqualTo(new[] { "b" }));
    }

    private bool Run() => new Builder(_checkout, Path.Combine(_checkout, "cache"), [new Copies()], _said.Add).Run();

    private IEnumerable<string> Built() => Directory.GetFiles(Path.Combine(_checkout, "built", "copies")).Select(file => Path.GetFileName(file)).Order();

    private void Write(string name, string text)
    {
        Directory.CreateDirectory(Path.Combine(_checkout, "texts"));
        File.WriteAllText(Path.Combine(_checkout, "texts", name), text);
    }

    private sealed class Copies : Step
    {
        public override string Name => "copies";

        public override string[] Inputs => ["texts"];

        public override void Make(Bench bench) => bench.ForEach("texts", ".txt", (file, path) =>
        {
            if (File.ReadAllText(file) == "broken")
                throw new InvalidDataException("broken");
            // The path has lost its extension: texts/a.txt becomes copies/a, the name that Built
            // returns.
            bench.Copy(file, "copies/" + path);
        });
    }
}
