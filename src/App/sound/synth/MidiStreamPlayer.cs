using Engine;
using MeltySynth;

namespace quenteralMidi;

/// <summary>Sounds notes in batches, each note with its own delay, length and instrument. Batches may overlap.</summary>
public sealed class MidiStreamPlayer : SynthPlayer
{
    private long _end;

    /// <summary>Keeps the same times without a tone: for the score that shows what another player sounds.</summary>
    public bool IsSilent { get; init; }

    /// <summary>Until the last note has been let go.</summary>
    public bool IsPlaying => Synth.Frame < _end;

    protected override SoundFont? Bank => IsSilent ? null : base.Bank;

    /// <param name="notes">Those with key or velocity 0 are rests that take their time.</param>
    /// <param name="due">The moment of <see cref="Clock.Seconds"/> from which the delays count; without it they count from now.</param>
    public void Play(ReadOnlySpan<SynthNote> notes, double? due = null) => _end = Math.Max(_end, Synth.Play(notes, due));

    public void Stop()
    {
        Synth.Stop();
        _end = 0;
    }
}
