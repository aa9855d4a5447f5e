using Engine;
using MeltySynth;

namespace Workshop;

/// <summary>Plays a tune with the instruments of a General-MIDI bank, a little unevenly, as people do.</summary>
public sealed class Band(SoundFont bank)
{
    private const int Rate = Mixer.Rate;
    private const double FullLevel = 20, Tail = 4;
    private const int Program = 0xC0, Control = 0xB0, Pan = 10, Reverb = 91;

    /// <summary>
    /// Stereo frames. A loop is taken from a second round, so that its first bar carries what still rings from its
    /// last; anything else gets some seconds to die away.
    /// </summary>
    public float[] Play(Tune tune)
    {
        var mix = Array.Empty<float>();
        foreach (var part in tune.Parts.Index().AsParallel().AsOrdered().Select(part => PlayPart(tune, part.Item, part.Index)))
        {
            if (mix.Length == 0)
                mix = new float[part.Length];
            for (var i = 0; i < mix.Length; i++)
                mix[i] += part[i];
        }

        return mix;
    }

    /// <summary>Instruments are recorded at all strengths, so each player is set to the level that the piece asks for, by ear.</summary>
    private float[] PlayPart(Tune tune, TunePart part, int number)
    {
        var length = (int)Math.Round(tune.Seconds(tune.Length) * Rate);
        var frames = tune.Loops ? 2 * length : length + (int)(Tail * Rate);
        var synthesizer = new Synthesizer(bank, new SynthesizerSettings(Rate) { BlockSize = 16, MaximumPolyphony = 128 });
        var channel = part.IsDrums ? Synth.DrumChannel : 0;
        synthesizer.ProcessMidiMessage(channel, Program, part.Program, 0);
        synthesizer.ProcessMidiMessage(channel, Control, Pan, 64 + part.Pan);
        synthesizer.ProcessMidiMessage(channel, Control, Reverb, part.Echo);

        var (left, right) = (new float[frames], new float[frames]);
        var at = 0;
        foreach (var (frame, velocity, key) in Touches(tune, part, number, length, tune.Loops ? 2 : 1).OrderBy(touch => touch.Frame).ThenBy(touch => touch.Velocity))
        {
            var next = (int)Math.Clamp(frame, at, frames);
            synthesizer.Render(left.AsSpan(at, next - at), right.AsSpan(at, next - at));
            at = next;
            if (velocity > 0)
                synthesizer.NoteOn(channel, key, velocity);
            else
                synthesizer.NoteOff(channel, key);
        }

        synthesizer.Render(left.AsSpan(at), right.AsSpan(at));
        var from = tune.Loops ? length : 0;
        var stereo = new float[(frames - from) * 2];
        for (var i = 0; i < stereo.Length; i++)
            stereo[i] = (i % 2 == 0 ? left : right)[from + i / 2];
        var gain = (float)Math.Pow(10, (part.Level - FullLevel - Loudness.Of(stereo, Rate)) / 20);
        for (var i = 0; i < stereo.Length; i++)
            stereo[i] *= gain;
        return stereo;
    }

    /// <summary>Keys going down, and up again with a velocity of nothing.</summary>
    private static IEnumerable<(long Frame, int Velocity, int Key)> Touches(Tune tune, TunePart part, int number, int length, int rounds)
    {
        for (var round = 0; round < rounds; round++)
        {
            foreach (var (index, note) in part.Notes.Index())
            {
                var chance = new Random(number * 7919 + index);
                var start = tune.Seconds(note.Start) + (note.Start == 0 ? 0 : (chance.NextDouble() - 0.5) * 0.012);
                var first = (long)round * length + (long)(start * Rate);
                yield return (first, Touch(tune, note, chance), note.Key);
                yield return (first + (long)(tune.Seconds(note.Length * (note.IsShort ? 0.45 : 0.96)) * Rate), 0, note.Key);
            }
        }
    }

    /// <summary>The first beat of a bar carries, what lies between the beats is lighter.</summary>
    private static int Touch(Tune tune, TuneNote note, Random chance)
    {
        var place = note.Start % tune.BarLength;
        var weight = place == 0 ? 5 : place % tune.BeatLength == 0 ? 0 : -5;
        return Math.Clamp(note.Velocity + weight + chance.Next(-3, 4), 1, 127);
    }
}
