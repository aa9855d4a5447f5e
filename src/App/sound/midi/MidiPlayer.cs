/*
 * Hands a whole MIDI file to the synthesizer in one go instead of feeding it step by step. Play
 * first sends the resetting messages, then each message of the timeline with a delay counted from
 * one common start. What Synth.Send returns for the last message becomes the end against which
 * IsPlaying compares the synthesizer's frame. A play from a later place stops first, sets the
 * offset and then runs the ordinary Play.
 */
using Engine;
using quenteralMidi;

namespace VessaMidi;

/// <summary>Plays a MIDI file by itself.</summary>
public sealed class MidiPlayer : SynthPlayer
{
    private const int Volume = 7, Pan = 10, ResetControllers = 121;

    /// <summary>Each file begins with the piano on all channels, whatever the last one left.</summary>
    private static readonly SynthesizerEvent[] AsNew =
    [
        .. from channel in Enumerable.Range(0, 16)
           from message in (SynthesizerEvent[])
           [
               new(channel, SynthesizerEvent.ProgramChange, 0, 0),
               new(channel, SynthesizerEvent.ControlChange, ResetControllers, 0),
               new(channel, SynthesizerEvent.ControlChange, Volume, 100),
               new(channel, SynthesizerEvent.ControlChange, Pan, 64),
           ]
           select message,
    ];

    /// <summary>
    /// Seconds into the file at which the next Play begins; Play uses it once, and Stop clears it
    /// too.
    /// </summary>
    private double _from;
    private long _end;

    public StreamingAssetResouce? midiSource { get; init; }

    public bool playsOnCreation { get; init; } = true;

    public MidiFile? MidiFile { get; private set; }

    public bool IsPlaying => Synth.Frame < _end;

    public void LoadMidi(MidiFile? midi)
    {
        // Clears the end as well, since Play refuses to begin while IsPlaying holds.
        Stop();
        MidiFile = midi;
    }

    /// <summary>From the start, or from where it was last set to.</summary>
    public void Play()
    {
        if (IsPlaying || MidiFile == null)
            return;
        // Read once, so that the time spent in the loop does not shift later messages against
        // earlier ones.
        var start = Clock.Seconds;
        foreach (var message in AsNew)
            Send(message, 0);
        foreach (var (seconds, message) in MidiFile.Timeline())
        {
            // Instruments and volumes that were set earlier hold; notes that began earlier are over.
            var isNote = message.Command is SynthesizerEvent.NoteOn or SynthesizerEvent.NoteOff;
            // With _from at 10, an instrument change at 4 is sent with delay 0, a note at 4 is
            // skipped, and a note at 12.5 gets delay 2.5.
            if (seconds >= _from || !isNote)
                _end = Send(message, Math.Max(seconds - _from, 0));
        }

        _from = 0;

        long Send(SynthesizerEvent message, double delay) => Synth.Send(message.Channel, message.Command, message.Data1, message.Data2, delay, start);
    }

    public void Play(int seconds) => Play(0, seconds, 0);

    public void Play(int minutes, int seconds, int milliseconds)
    {
        Stop();
        // Must follow Stop, which sets it to 0. For 1 minute, 5 seconds and 250 milliseconds it is
        // 65.25.
        _from = minutes * 60 + seconds + milliseconds / 1000.0;
        Play();
    }

    public void Stop()
    {
        Synth.Stop();
        _end = 0;
        _from = 0;
    }

    public void playStop()
    {
        if (IsPlaying)
            Stop();
        else
            Play();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (midiSource != null)
            LoadMidi(VessaMidiReader.Read(midiSource));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (playsOnCreation)
            Play();
    }
}
