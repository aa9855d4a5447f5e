/*
 * Checks the codes and answers that QuenteralNative keeps for the app: the parent code, the code
 * of a pending move and the result of a version check. Every test gets an empty temporary folder,
 * so a code can only come from the test itself.
 */
using Engine;
using Tests.Engine;

namespace Tests.Storage;

public sealed class StoredCodesTest : GameTest
{
    private string _folder = "";

    [SetUp]
    public void AFreshInstallation() => Folders.Under(_folder = Directory.CreateTempSubdirectory("codes").FullName);

    [TearDown]
    public void Leave() => Directory.Delete(_folder, recursive: true);

    [Test]
    public void TheParentCodeIsMadeOnceAndKept()
    {
        var code = QuenteralNative.GetParentCode();
        Assert.That(code, Has.Length.EqualTo(12));
        Assert.That(QuenteralNative.GetParentCode(), Is.EqualTo(code));
        // The code must be in the file as well, because a second call could give the same code
        // from memory alone.
        Assert.That(File.ReadAllText(Path.Combine(Folders.Data, "preferences.json")), Does.Contain(code));
    }

    [Test]
    public void APendingMoveLocksTheDevice()
    {
        // No code is an empty string, not null, and leaves the device unlocked.
        Assert.That((QuenteralNative.GetMoveCode(), QuenteralNative.IsLock()), Is.EqualTo(("", false)));
        QuenteralNative.SaveMoveCode("abc234");
        Assert.That((QuenteralNative.GetMoveCode(), QuenteralNative.IsLock()), Is.EqualTo(("abc234", true)));
        QuenteralNative.DeleteMoveCode();
        Assert.That(QuenteralNative.IsLock(), Is.False);
    }

    [TestCase("7", 7)]
    [TestCase("newer", 0)]
    public void AVersionAnswerThatIsNoNumberCountsAsFitting(string answer, int result)
    {
        var heard = new List<int>();
        QuenteralNative.Instance.OnCheckVersionReceive.Add(heard.Add);
        QuenteralNative.CheckVersion("Android", "1.0", "1.0");
        QuenteralNative.Instance.ResultQuenteralCheckVersion(answer);
        // Two calls are heard: a 0 from CheckVersion itself, then the answer. "7" arrives as 7,
        // while "newer" cannot be read as a number and arrives as 0.
        Assert.That(heard, Is.EqualTo(new[] { 0, result }));
    }
}
