/*
 * Checks that the recorded piano keeps a score's rhythm at two tempos while the game runs. A short
 * recording is mounted from a temporary folder, a score of one repeated key is played through
 * WavMusicPlayer, and the starts found in the sound are compared with the times worked out from
 * the score.
 */
using bresvaldiLib;
using Engine;

namespace Tests.Sound;

public sealed class WavMusicPlayerTest : HearingTest
{
    private ResourceSet _clicks = null!;
    private string _folder = "";

    [SetUp]
    public void RecordAClick()
    {
        _folder = Directory.CreateTempSubdirectory("clicks").FullName;
        Directory.CreateDirectory(Path.Combine(_folder, "InGame/Sounds"));
        File.WriteAllBytes(Path.Combine(_folder, "InGame/Sounds/46la4.wav"), WavFile.Pack([.. Enumerable.Repeat(0.5f, 1000)], channels: 1));
        Resources.Mount(_clicks = ResourceSet.FromFolder(_folder));
    }

    [TearDown]
    public void ThrowItAway()
    {
        // Unmounted first, so that no mounted set points at a folder that is gone.
        Resources.Unmount(_clicks);
        Directory.Delete(_folder, recursive: true);
    }

    [TestCase(120)]
    [TestCase(90)]
    public void TheRecordedPianoDoesNotStumbleOverPictures(int tempo)
    {
        Stage.World.Add(new Node("song") { Behaviours = [new WavMusicPlayer { volume = 1 }.As(out var player)] });
        Live(0.2);
        // The steps are uneven, so the starts follow no regular beat. The smallest is 170, more
        // than the 80 units a note lasts, so the notes do not overlap.
        int[] units = [0, 170, 413, 655, 901, 1260, 1517, 1790];
        var score = new ScoreContainer();
        foreach (var unit in units)
            score.Add(new(69, MusicTime.unitToMusicTime(unit, 4), MusicTime.unitToMusicTime(unit + 80, 4)));

        player.Play(score, tempo);
        var starts = Starts(Live(3.5));

        // Dividing by unitCount gives beats and 60 / tempo the seconds of a beat: 0.5 at 120,
        // about 0.667 at 90.
        Assert.That(starts.Select(start => start - starts[0]), Is.EqualTo(units.Select(unit => unit * 60.0 / tempo / MusicTime.unitCount * Second)).Within(ThreeMilliseconds));
        Assert.That(player.isPlaying, Is.False);
    }
}
