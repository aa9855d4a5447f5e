/*
 * Checks that TuneReader turns written music into keys and times and names the place of a mistake,
 * and that Harmony finds faulty chords. Most tests put a few bars behind a common Head; the last
 * reads the checkout's own pieces, which must show no fault.
 */
using Workshop;

namespace Tests.Content;

public sealed class TunesTest
{
    private const string Head = "M:3/4\nL:1/8\nQ:1/4=120\nV:one program=73\nV:two program=drums\nK:D\n";

    [Test]
    public void ReadsWhatAMusicianWrites()
    {
        var tune = TuneReader.Read("P:AB\n" + Head + "P:A\n[V:one] \"D\"f2 =f f (3gab | d'2- d'2 [DA,]2 |\nP:B\n[V:one] .c/d/ z5 |\n[V:two] z6 |");

        // A quarter lasts 960 ticks. Divided by 80, an eighth is 6, one of a triplet 4 and a
        // sixteenth 3, all whole numbers.
        var notes = tune.Parts[0].Notes.Select(note => (note.Key, note.Start / 80, note.Length / 80)).ToArray();
        (int, int, int)[] expected =
        [
            // F sharp by the key, natural for the rest of its bar, three in the time of two, a tie, a chord
            (78, 0, 12), (77, 12, 6), (77, 18, 6), (79, 24, 4), (81, 28, 4), (83, 32, 4),
            (86, 36, 24), (62, 60, 12), (57, 60, 12),
            (73, 72, 3), (74, 75, 3),
        ];
        // Times run on through both sections: A has two bars of 36, so the first note of B starts
        // at 72.
        Assert.That(notes, Is.EqualTo(expected));
        // Three bars of three quarters are nine beats, at 120 a minute 4.5 seconds.
        Assert.That(tune.Seconds(tune.Length), Is.EqualTo(4.5));
    }

    [TestCase("[V:one] f2 f2 f |", "line 7: bar 1")]
    [TestCase("[V:one] f6 | f6 |\n[V:two] z6 |", "two has 1 bars, others have 2")]
    [TestCase("[V:three] f6 |", "line 7: no such voice")]
    [TestCase("[V:one] f3 h3 |", "\"h\" is not known")]
    [TestCase("P:B\n[V:one] f6 |", "there is no part A")]
    public void AMistakeIsNamedWithItsPlace(string music, string complaint) =>
        Assert.That(() => TuneReader.Read(Head + music), Throws.TypeOf<FormatException>().With.Message.Contains(complaint));

    [TestCase("[V:one] \"D\"[Df]2 \"G\"[Ga]4 |", "leads nowhere")]
    [TestCase("[V:one] \"D\"[Da]2 \"E\"[Eb]4 |", "in parallel")]
    [TestCase("[V:one] \"A7\"[A,ga]2 \"D\"[D^df]4 |", "rubs")]
    [TestCase("[V:one] \"D\"[Df]2 \"A\"[A,f]2 [A,e]2 |", null)]
    public void HarmonyIsHeard(string music, string? fault)
    {
        var faults = Harmony.Faults(TuneReader.Read(Head + music)).ToList();
        // Without an expected fault there must be none at all; otherwise one that contains the
        // text is enough.
        Assert.That(faults, fault == null ? Is.Empty : Has.Some.Contains(fault));
    }

    [TestCaseSource(nameof(Pieces))]
    public void OurPiecesAreWellMade(string path) => Assert.That(Harmony.Faults(TuneReader.Read(File.ReadAllText(path))), Is.Empty);

    /// <summary>
    /// Makes one test for each piece, named after its file, so a failure tells which piece it is.
    /// </summary>
    private static IEnumerable<TestCaseData> Pieces() =>
        Directory.GetFiles(Path.Combine(Checkout.Find()!, "content"), "*.abc", SearchOption.AllDirectories).Order()
            .Select(path => new TestCaseData(path).SetArgDisplayNames(Path.GetFileNameWithoutExtension(path)));
}
