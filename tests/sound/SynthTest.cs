using Engine;
using quenteralMidi;
using Tests.Engine;
using VessaMidi;

namespace Tests.Sound;

public sealed class SynthTest : GameTest
{
    private const int Second = Mixer.Rate;
    private const int ThreeMilliseconds = Second * 3 / 1000;

    private Func<double> _clockBefore = null!;

    [SetUp]
    public void BringABank()
    {
        Folders.Content = Directory.CreateTempSubdirectory("content").FullName;
        _clockBefore = Clock.Source;
        Mixer.Main = new Mixer();
        Clock.Source = () => (double)Mixer.Main.Frame / Second;
    }

    [TearDown]
    public void RemoveIt()
    {
        Clock.Source = _clockBefore;
        Directory.Delete(Folders.Content, recursive: true);
    }

    [Test]
    public void NotesOfABatchStartOnTime()
    {
        var player = Player();
        Hear(Second / 10);
        player.Play([new(69, 100, 0, 0.05), new(72, 100, 0.1, 0.05), new(76, 100, 0.333, 0.05)]);

        var starts = Starts(Hear(Second));
        Assert.That(starts, Has.Count.EqualTo(3));
        Assert.That(starts.Select(start => start - starts[0]), Is.EqualTo(new[] { 0, Second / 10, Second * 333 / 1000 }).Within(ThreeMilliseconds));
    }

    [Test]
    public void AKeyStruckAgainWhileItSoundsKeepsItsLength()
    {
        var player = Player();
        player.Play([new(69, 100, 0, 0.2), new(69, 100, 0.1, 0.5)]);
        var heard = Hear(Second);
        var alone = Loudness(heard, 0.05);
        Assert.That(Loudness(heard, 0.45), Is.GreaterThan(alone / 2), "the first note's end does not end the second");
        Assert.That(Loudness(heard, 0.95), Is.LessThan(alone / 10));
    }

    [Test]
    public void TheSilentTwinKeepsTheSameTimes()
    {
        var (player, twin) = (Player(), Player(silent: true));
        SynthNote[] notes = [new(0, 100, 0, 0.3), new(69, 100, 0.05, 0.2)];
        twin.Play(notes);
        Assert.That(Hear(Second / 100), Is.All.Zero);
        player.Play(notes);
        var (sounding, silent) = (0, 0);
        for (var i = 0; i < 100; i++)
        {
            Hear(Second / 100);
            sounding += player.IsPlaying ? 1 : 0;
            silent += twin.IsPlaying ? 1 : 0;
        }

        Assert.That((sounding, silent), Is.EqualTo((30, 29)).Within(1), "the rest counts too; the twin began a hundredth earlier");
    }

    [Test]
    public void StopLetsGoOfWhatSoundsAndDropsWhatWaits()
    {
        var player = Player();
        player.Play([new(69, 100, 0, 10), new(72, 100, 0.5, 0.1)]);
        var before = Loudness(Hear(Second / 10), 0.05);
        player.Stop();
        Assert.That(player.IsPlaying, Is.False);
        Assert.That(Loudness(Hear(Second), 0.55), Is.LessThan(before / 10));
    }

    [Test]
    public void WithoutABankThereIsOneLineAndTimeGoesOn()
    {
        var node = new Node("player") { Behaviours = [new MidiStreamPlayer { bankSource = new("none.bank") }.As(out var player)] };
        Stage.World.Add(node);
        player.Play([new(69, 100, 0, 0.1)]);
        Hear(Second / 20);
        Assert.That(player.IsPlaying);
        Hear(Second / 10);
        Assert.That(player.IsPlaying, Is.False);
        Assert.That(LogLines, Has.Count.EqualTo(1).And.One.Contains("none.bank"));
    }

    [Test]
    public void AMidiFilePlaysFromAnyPlaceAndABrokenOneIsOneLine()
    {
        var player = new MidiPlayer { bankSource = BankFile(), midiSource = new("none.mid") };
        Stage.World.Add(new Node("player") { Behaviours = [player] });
        Assert.That((player.IsPlaying, LogLines.Count), Is.EqualTo((false, 1)));

        Hear(Second / 10);
        player.LoadMidi(new MidiFile(MidiFileTest.Song));
        player.Play(0, 3, 0);
        Assert.That(Starts(Hear(Second)), Has.Count.EqualTo(1).And.All.EqualTo(Second / 2).Within(Second / 20), "the note at 3.5 seconds");
        Assert.That(player.IsPlaying, Is.False);
    }

    private static StreamingAssetResouce BankFile()
    {
        var file = Path.Combine(Folders.Content, "streaming", "tiny.bank");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, TinyBank.File);
        return new("tiny.bank");
    }

    private static MidiStreamPlayer Player(bool silent = false)
    {
        Stage.World.Add(new Node("player") { Behaviours = [new MidiStreamPlayer { bankSource = BankFile(), IsSilent = silent }.As(out var player)] });
        return player;
    }

    private static float[] Hear(int frames)
    {
        var stereo = new float[frames * 2];
        Mixer.Main.Render(stereo);
        return stereo;
    }

    /// <summary>Frames at which silence ends.</summary>
    private static List<int> Starts(float[] stereo)
    {
        var half = stereo.Max() / 2;
        var starts = new List<int>();
        var last = -Second;
        for (var frame = 0; frame < stereo.Length / 2; frame++)
        {
            if (Math.Abs(stereo[frame * 2]) < half)
                continue;
            if (frame - last > Second / 50)
                starts.Add(frame);
            last = frame;
        }

        return starts;
    }

    private static double Loudness(float[] stereo, double second)
    {
        var piece = stereo.AsSpan((int)(second * Second) * 2, 2000).ToArray();
        return Math.Sqrt(piece.Average(value => value * value));
    }
}
