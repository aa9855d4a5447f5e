/*
 * Measures what the mixer puts out, sample by sample, inside a Studio that takes the place of
 * Mixer.Main and renders only when Hear is called. A test plays voices, lets some time be heard
 * and checks pitch, noise, peaks, spacing or silence. The studio has to exist before a voice is
 * played, since Play goes to whichever mixer Main holds at that moment; disposing it puts the
 * earlier one back.
 */
using Engine;

namespace Tests.Engine.Sound;

public sealed class MixerTest
{
    [Test]
    public void ANoteBeginsWithTheNextBlockAndSoundsAsItWasRecorded()
    {
        using var studio = new Studio();
        var clip = Studio.Sine(441, seconds: 0.1);
        studio.Hear(0.05);
        Mixer.Main.Play(new Voice(clip));
        studio.Hear(0.2);

        // 0.05 seconds are 2205 frames, and Heard has already dropped the limiter's delay, so the
        // note starts at index 0 here. It lasts 4410 frames, with a period of 100.
        var note = studio.Heard[2205..];
        for (var i = 0; i < 4410; i++)
            Assert.That(note[i], Is.EqualTo(0.5 * Math.Sin(2 * Math.PI * i / 100)).Within(1e-4), "frame " + i);
        Assert.That(note[4410..], Is.All.Zero);
    }

    [TestCase(1.0, 44100)]
    [TestCase(1.0594630943592953, 48000)]
    [TestCase(0.9438743126816935, 48000)]
    [TestCase(2.0, 44100)]
    public void APitchedNoteIsInTuneAndClean(double ratio, int rate)
    {
        using var studio = new Studio();
        var wave = Studio.Sine(1000, seconds: 2.5, rate: rate);
        Mixer.Main.Play(new Voice(new Clip("note", wave.Recording) { Ratio = ratio }));
        // Hear returns the raw block, delay included, so the first 0.05 seconds are cut off to
        // measure only the steady tone.
        var heard = studio.Hear(1)[2205..];

        // whatever is left after the best fitting sine of the wanted pitch is noise
        double sine = 0, cosine = 0, noise = 0;
        double Angle(int i) => 2 * Math.PI * 1000 * ratio * i / Mixer.Rate;
        for (var i = 0; i < heard.Length; i++)
        {
            // Multiplying by a sine and a cosine of the wanted pitch and averaging gives the
            // strength of each. Together they give the amplitude whatever the phase.
            sine += heard[i] * Math.Sin(Angle(i)) * 2 / heard.Length;
            cosine += heard[i] * Math.Cos(Angle(i)) * 2 / heard.Length;
        }

        for (var i = 0; i < heard.Length; i++)
            noise += Math.Pow(heard[i] - sine * Math.Sin(Angle(i)) - cosine * Math.Cos(Angle(i)), 2) * 2 / heard.Length;
        Assert.That(Math.Sqrt(sine * sine + cosine * cosine), Is.EqualTo(0.5).Within(0.001));
        // 0.25 is the square of the amplitude 0.5, so the noise is measured relative to the note
        // itself.
        Assert.That(10 * Math.Log10(noise / 0.25), Is.LessThan(-70), "noise in decibels");
    }

    [Test]
    public void TenNotesDoNotClipAndOneIsUntouched()
    {
        using var studio = new Studio();
        Voice Note(int i) => new(Studio.Sine(220 * Math.Pow(2, i / 4.0))) { Group = Mixer.Main.Chords };
        Mixer.Main.Play(Note(0));
        // Longer than the clip's one second, so the first note is over before the ten begin.
        studio.Hear(1.1);
        var alone = studio.Heard[Mixer.Delay..44100];
        for (var i = 0; i < 10; i++)
            Mixer.Main.Play(Note(i));
        var chord = studio.Hear(1);

        Assert.That(alone.Max(), Is.EqualTo(0.5f).Within(1e-3));
        // Ten notes of 0.5 could add up to far more than 1; the peak has to be held below that
        // without becoming faint.
        Assert.That(chord.Max(Math.Abs), Is.InRange(0.8f, 0.95f));
    }

    [Test]
    public void ABeatComesOutEvenWhateverFramesDo()
    {
        using var studio = new Studio();
        var click = Studio.Of([30000]);
        var frames = new Random(5);
        var due = 0.5;
        while (studio.Now < 6)
        {
            // Frames last 8 to 29 milliseconds, so Play is called late by a varying amount. The
            // spacing of the clicks must come from the due time, not from the call.
            studio.Hear(frames.Next(8, 30) / 1000.0);
            for (; due <= studio.Now; due += 0.25)
                Mixer.Main.Play(new Voice(click), due);
        }

        var clicks = studio.Heard.Index().Where(frame => frame.Item > 0.1).Select(frame => frame.Index).ToArray();
        Assert.That(clicks, Has.Length.GreaterThan(20));
        // A quarter of a second is 11025 frames; 44 frames, about a millisecond, are allowed
        // either way.
        for (var i = 1; i < clicks.Length; i++)
            Assert.That(clicks[i] - clicks[i - 1], Is.EqualTo(Mixer.Rate / 4).Within(Mixer.Rate / 1000));
    }

    [Test]
    public void TheMixAllocatesNothing()
    {
        using var studio = new Studio();
        // The ratios run from 1 to 1.62, so nearly all voices are resampled, and looping keeps
        // them sounding during the count.
        for (var i = 0; i < 32; i++)
            Mixer.Main.Play(new Voice(new Clip("note", Studio.Sine(440).Recording) { Ratio = 1 + i / 50.0 }) { Loops = true });
        var block = new float[Mixer.Block * 2];
        Mixer.Main.Render(block);

        // the runtime may allocate while it compiles; the mix itself would do so each time
        var least = Enumerable.Range(0, 5).Min(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 20; i++)
                Mixer.Main.Render(block);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        });
        Assert.That(least, Is.Zero);
    }

    [Test]
    public void ABrokenFeedFallsSilentAndTheOthersGoOn()
    {
        using var studio = new Studio();
        var log = Log.Sink;
        Log.Sink = _ => { };
        Mixer.Main.Play(new Voice(new Broken()));
        Mixer.Main.Play(new Voice(Studio.Sine(440)));
        var heard = studio.Hear(0.2);
        Log.Sink = log;

        // A peak of 0.5 is the sine alone: the exception neither leaves Render nor silences the
        // other voice.
        Assert.That(heard.Max(), Is.EqualTo(0.5f).Within(0.01));
    }

    private sealed class Broken : IFeed
    {
        public void Read(Span<float> stereo) => throw new InvalidOperationException("broken");
    }
}
