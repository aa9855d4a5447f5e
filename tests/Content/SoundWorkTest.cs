using Engine;
using Workshop;

namespace Tests.Content;

public sealed class SoundWorkTest
{
    /// <summary>The reference of the standard: a tone of 1 kHz at -23 dB on both sides is -23 LUFS.</summary>
    [Test]
    public void LoudnessFollowsTheStandard()
    {
        var tone = Enumerable.Range(0, 2 * 48000 * 5).Select(i => (float)(Math.Pow(10, -23 / 20.0) * Math.Sin(2 * Math.PI * 1000 * (i / 2) / 48000))).ToArray();
        Assert.That(Loudness.Of(tone, 48000), Is.EqualTo(-23).Within(0.1));
    }

    /// <summary>A stiff string: its overtones are too high, and that must not be taken for its pitch.</summary>
    [TestCase(36, -14.0)]
    [TestCase(57, 3.0)]
    [TestCase(93, 21.5)]
    public void ARecordedKeyTellsHowFarItIsOut(int key, double cents)
    {
        const int rate = 48000;
        var tone = 440 * Math.Pow(2, (key - 69) / 12.0 + cents / 1200);
        var stereo = new float[rate * 3 * 2];
        for (var i = 0; i < stereo.Length; i++)
        {
            for (var number = 1; number * tone < 8000 && number < 7; number++)
                stereo[i] += (float)(0.3 / number * Math.Sin(2 * Math.PI * number * tone * Math.Sqrt((1 + 0.0002 * number * number) / 1.0002) * (i / 2) / rate));
        }

        Assert.That(PianoString.Read(key, WavFile.Pack(stereo, 2, rate)).Cents, Is.EqualTo(cents).Within(0.5));
    }
}
