/*
 * Ties the game's clock to the mixer, so that tests can measure in frames of sound when something
 * is heard. The setup puts a small bank into a temporary content folder and starts a fresh mixer;
 * the teardown puts clock and folder back. Live alternates a game picture with the sound that
 * lasts as long, while Hear renders sound without running the game. Starts and Loudness then read
 * the samples.
 */
using Engine;
using Tests.Engine;
using VessaMidi;

namespace Tests.Sound;

/// <summary>A game whose sound is heard as it goes: time passes with the mix, and a bank of one plain instrument stands ready.</summary>
public abstract class HearingTest : GameTest
{
    /// <summary>
    /// Lengths of sound are counted in frames, each with one value for the left and one for the
    /// right.
    /// </summary>
    protected const int Second = Mixer.Rate;
    protected const int ThreeMilliseconds = Second * 3 / 1000;

    private const int FramesPerPicture = Second / 60;

    private Func<double> _clockBefore = null!;
    private string _contentBefore = "";

    protected static StreamingAssetResouce Bank => new("tiny.bank");

    [SetUp]
    public void BringABank()
    {
        (_clockBefore, _contentBefore) = (Clock.Source, Folders.Content);
        Folders.Content = Directory.CreateTempSubdirectory("content").FullName;
        Directory.CreateDirectory(Path.Combine(Folders.Content, "streaming"));
        File.WriteAllBytes(Path.Combine(Folders.Content, "streaming", "tiny.bank"), TinyBank.File);
        Mixer.Main = new Mixer();
        // Time moves only when sound is rendered; a game frame alone leaves the clock where it is.
        Clock.Source = () => (double)Mixer.Main.Frame / Second;
    }

    [TearDown]
    public void RemoveIt()
    {
        Directory.Delete(Folders.Content, recursive: true);
        (Clock.Source, Folders.Content) = (_clockBefore, _contentBefore);
    }

    /// <summary>What the mix gives while the game stands.</summary>
    protected static float[] Hear(int frames)
    {
        var stereo = new float[frames * 2];
        Mixer.Main.Render(stereo);
        return stereo;
    }

    /// <summary>What is heard while the game goes on.</summary>
    protected static float[] Live(double seconds)
    {
        var heard = new List<float>();
        // Goes on by whole pictures, so the result may be slightly longer than asked for.
        while (heard.Count < seconds * Second * 2)
        {
            // The game runs first, so what it starts in this picture can already be heard in the
            // sound that follows.
            Game.Frame((double)FramesPerPicture / Second);
            heard.AddRange(Hear(FramesPerPicture));
        }

        return [.. heard];
    }

    /// <summary>Frames at which silence ends.</summary>
    protected static List<int> Starts(float[] stereo)
    {
        // Half of the highest sample is the border between silence and sound, so the measure does
        // not depend on the volume.
        var half = stereo.Max() / 2;
        var starts = new List<int>();
        // Lies far enough back for a sound at frame 0 to count as a start.
        var last = -Second;
        for (var frame = 0; frame < stereo.Length / 2; frame++)
        {
            if (Math.Abs(stereo[frame * 2]) < half)
                continue;
            // A tone swings through zero all the time; only a gap of more than 20 milliseconds is
            // silence.
            if (frame - last > Second / 50)
                starts.Add(frame);
            last = frame;
        }

        return starts;
    }

    protected static double Loudness(float[] stereo, double second)
    {
        // Doubling after the cast keeps the piece on a left sample. It takes 2000 values, which
        // are 1000 frames, so that much sound must follow the given second.
        var piece = stereo.AsSpan((int)(second * Second) * 2, 2000).ToArray();
        return Math.Sqrt(piece.Average(value => value * value));
    }
}
