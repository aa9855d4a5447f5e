/*
 * Round trips of saved records through real files: what SaveThis writes is compared byte for byte,
 * and constructing a record anew reads it back from SaveData in the data folder. Toys stands for a
 * plain record and Secrets for an encrypted one. Both copy their fields into the shared Instance
 * before Save.
 */
using Engine;

namespace Tests.Storage;

public sealed class SaveFilesTest : OwnFolders
{
    [TearDown]
    public void EndDebugging() => Device.IsDebug = false;

    [Test]
    public void ARecordKeepsItselfInAFileOfItsName()
    {
        new Toys { Bears = 3, Name = "くま" }.SaveThis();
        Assert.That(Read("Toys"), Is.EqualTo("""{"Bears":3,"Name":"くま"}"""u8.ToArray()));

        // The file lacks Name, so the new record keeps its initializer "none" and takes only Bears
        // from the file.
        File.WriteAllText(PathOf("Toys"), """{"Bears":4}""");
        var toys = new Toys();
        Assert.That((toys.Bears, toys.Name), Is.EqualTo((4, "none")));

        toys.Delete();
        Assert.That(new Toys().Bears, Is.Zero);
    }

    [Test]
    public void AnEncryptedRecordIsPlainInADebugRunAndEitherRunReadsBoth()
    {
        new Secrets { Count = 5 }.SaveThis();
        var secret = Read("Secrets");
        // Saving the same value again must give the same bytes. The 11 bytes of JSON become 16 in
        // the encrypted file.
        new Secrets { Count = 5 }.SaveThis();
        Assert.That(Read("Secrets"), Is.EqualTo(secret).And.Length.EqualTo(16));

        Device.IsDebug = true;
        var read = new Secrets();
        Assert.That(read.Count, Is.EqualTo(5));
        read.SaveThis();
        Assert.That(Read("Secrets"), Is.EqualTo("""{"Count":5}"""u8.ToArray()));

        Device.IsDebug = false;
        Assert.That(new Secrets().Count, Is.EqualTo(5));
    }

    [Test]
    public void ADamagedRecordGivesTheVersionBefore()
    {
        // Two saves are needed: the second leaves 3 as the version to fall back on once the file
        // holding 4 is cut short.
        new Toys { Bears = 3 }.SaveThis();
        new Toys { Bears = 4 }.SaveThis();
        File.WriteAllText(PathOf("Toys"), "{\"Bears\":");

        Assert.That(new Toys().Bears, Is.EqualTo(3));
        Assert.That(Logged, Has.One.StartsWith("error: Toys.dat is damaged"));
    }

    private static string PathOf(string type) => Path.Combine(Folders.Data, "SaveData", type + ".dat");

    private static byte[] Read(string type) => File.ReadAllBytes(PathOf(type));

    private sealed class Toys : Corvane2018.Lib.LocalRecordStore<Toys>
    {
        public int Bears;
        public string Name = "none";

        public void SaveThis()
        {
            (Instance.Bears, Instance.Name) = (Bears, Name);
            Save();
        }
    }

    private sealed class Secrets : VessaLib.LocalRecordStore<Secrets>
    {
        public int Count;

        public void SaveThis()
        {
            Instance.Count = Count;
            Save();
        }
    }
}
