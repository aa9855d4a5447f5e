/*
 * Runs the piano's pool of audio sources and the music clock frame by frame, 60 frames to a
 * second. Notes are started and released through the manager, Frames lets time pass, and Sounding
 * then reads the playing sources back from the stage. MusicTimer is static, so tests set its
 * tempo, metre or position before they start it.
 */
using bresvaldiLib;
using Engine;
using Tests.Engine;

namespace Tests.Theory;

public sealed class PianoNotesTest : GameTest
{
    private readonly Clip _low = Silence("low"), _high = Silence("high");
    private ReleaserAudioSourceManager _piano = null!;

    [SetUp]
    public void OpenPiano()
    {
        // The mixer is static too and is replaced before each test; the manager has to hang on the
        // canvas, where Sounding looks for its sources.
        Mixer.Main = new Mixer();
        Stage.Canvas.Add(_piano = new ReleaserAudioSourceManager { defaultAudioSourceCount = 2 });
    }

    [Test]
    public void TheSameKeyStruckAgainRestartsItsNote()
    {
        _piano.Play(_low, 1);
        _piano.Play(_low, 0.5f);
        Assert.That(Sounding(), Is.EqualTo(new[] { ("low", 0.5f) }));
        _piano.overwriteSameClip = false;
        _piano.Play(_low, 1);
        Assert.That(Sounding(), Has.Count.EqualTo(2));
    }

    [Test]
    public void AReleasedNoteDiesAwayAndItsSourceIsFree()
    {
        _piano.releaseTime = 0.4f;
        _piano.Play(_low, 1);
        _piano.Play(_high, 1);
        _piano.Release(_low);
        // 12 frames are 0.2 s, half of the 0.4 s release, so the volume has fallen to half; 15
        // more frames pass its end.
        Frames(12);
        Assert.That(Sounding().Single(note => note.Name == "low").Volume, Is.EqualTo(0.5f).Within(0.05f));
        Assert.That(Sounding().Single(note => note.Name == "high").Volume, Is.EqualTo(1));
        Frames(15);
        Assert.That(Sounding(), Is.EqualTo(new[] { ("high", 1f) }));
        _piano.Play(_low, 1);
        Assert.That(Stage.Canvas.AllBelow<Source>(), Has.Count.EqualTo(2), "no third source was needed");
    }

    [Test]
    public void ALateReleaseEndsOnlyItsOwnStrike()
    {
        _piano.releaseTime = 0.1f;
        _piano.PlayRelease(_low, 0.5f, 1);
        // The strikes come at frames 0 and 20 and their releases at 30 and 50, each with a fade of
        // 6 frames. The check at frame 40 lies between them, the last one at 60 after both.
        Frames(20);
        _piano.PlayRelease(_low, 0.5f, 1);
        Frames(20);
        Assert.That(Sounding(), Is.EqualTo(new[] { ("low", 1f) }), "the first release has come, the second strike sounds on");
        Frames(20);
        Assert.That(Sounding(), Is.Empty);
    }

    [Test]
    public void ANoteEndsWithTheMusicsTime()
    {
        _piano.releaseTime = 0.1f;
        _piano.PlayRelease(_low, new MusicTime(0, 1, 0), 1);
        Frames(60);
        Assert.That(Sounding(), Is.Not.Empty, "the clock stands still");
        MusicTimer.start();
        Frames(40);
        Assert.That(Sounding(), Is.Empty);
    }

    [TestCase(120, 2)]
    [TestCase(90, 1.5)]
    [TestCase(70, 7 / 6.0)]
    public void TheClockIsExact(int tempo, double beats)
    {
        MusicTimer.tempo = tempo;
        MusicTimer.start();
        Frames(60);
        // Tempo 70 gives 560 units in 60 frames, about 9.33 a frame; cutting each frame to whole
        // units would lose 20 of them.
        Assert.That(MusicTimer.now.totalUnit(4), Is.EqualTo(beats * 480));
    }

    [Test]
    public void OnlyAClockThatStandsCanBeSet()
    {
        MusicTimer.beat = 3;
        Assert.That(MusicTimer.setNow(new MusicTime(0, 2, 470)));
        // What now hands out is no way into the clock: these 1000 units must not show up in the
        // result below.
        MusicTimer.now.add(3, 1000);
        MusicTimer.start();
        Frames(3);
        Assert.That(MusicTimer.setNow(new MusicTime()), Is.False);
        // The start at 2 * 480 + 470 = 1430 units plus 48 for three frames gives 1478, which is
        // one bar of 1440 and 38. Reset returns the time reached before it stops the clock and
        // clears it.
        Assert.That(MusicTimer.reset().ToString(), Is.EqualTo("( 1 , 0 , 38 )"));
        Assert.That((MusicTimer.isPlaying, MusicTimer.now.totalUnit(3)), Is.EqualTo((false, 0)));
    }

    private static Clip Silence(string name) => new(name, new Sample(new short[Mixer.Rate], 1) { Rate = Mixer.Rate, Frames = Mixer.Rate });

    private static List<(string Name, float Volume)> Sounding() =>
        [.. Stage.Canvas.AllBelow<Source>().Where(source => source.IsPlaying).Select(source => (source.Clip!.Name, source.Volume))];
}
