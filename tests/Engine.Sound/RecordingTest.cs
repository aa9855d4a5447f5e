/*
 * Tests that a clip from Clip.Read loops without a seam whatever its length, and that content
 * which is no sound throws InvalidDataException.
 */
using System.Text;
using Engine;

namespace Tests.Engine.Sound;

public sealed class RecordingTest
{
    /// <summary>Short files are held in memory, long ones are read while they play: both must sound alike.</summary>
    [TestCase(2)]
    [TestCase(16)]
    public void ALoopHasNoSeam(int seconds)
    {
        using var studio = new Studio();
        var wave = Enumerable.Range(0, seconds * Mixer.Rate).Select(i => 0.5f * MathF.Sin(2 * MathF.PI * (i % 100) / 100)).ToArray();
        var source = new Source { Clip = Clip.Read("loop", WavFile.Pack(wave, channels: 1)), Loops = true };
        // Starting half a second before the end makes the run cross the seam twice.
        source.Position = seconds - 0.5;
        source.Play();
        studio.Hear(seconds + 1);

        var heard = studio.Heard[441..];
        // The start lies at phase 50 of a 100-frame wave, because half a second is 22050 frames.
        // The 441 frames skipped add 41, which makes 91.
        for (var i = 0; i < heard.Length; i++)
            Assert.That(heard[i], Is.EqualTo(0.5 * Math.Sin(2 * Math.PI * (i + 91) / 100)).Within(1e-3), "frame " + i);
        source.Stop();
        studio.Hear(0.1);
    }

    [TestCase("")]
    [TestCase("no sound at all, only words")]
    [TestCase("OggS and then nothing more of it")]
    public void ABrokenFileSaysSo(string content) =>
        Assert.That(() => Clip.Read("broken", Encoding.UTF8.GetBytes(content)), Throws.InstanceOf<InvalidDataException>());
}
