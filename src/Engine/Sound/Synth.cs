using MeltySynth;

namespace Engine;

/// <summary>
/// General-MIDI instruments as a feed. Everything is asked for from the main thread and carried out when the
/// mix comes to its time; one short lock lies between the two.
/// </summary>
public sealed class Synth : IFeed
{
    public const int DrumChannel = 9;

    private const int NoteOffCommand = 0x80, NoteOnCommand = 0x90, ProgramCommand = 0xC0;
    private const int Resolution = 16, EchoFrames = 4 * Mixer.Rate;

    private readonly Lock _gate = new();
    private readonly PriorityQueue<Message, (long Frame, long Turn)> _waiting = new(4096);
    private readonly List<int> _programs = [];
    private readonly Synthesizer _synthesizer;
    private readonly float[] _left = new float[Mixer.Block], _right = new float[Mixer.Block];
    private long _frame, _turn, _busyUntil;

    /// <summary>With a bank of instruments in the sf2 format.</summary>
    public Synth(Stream bank)
        : this(new SoundFont(bank))
    {
    }

    public Synth(SoundFont bank) => _synthesizer = new Synthesizer(bank, new SynthesizerSettings(Mixer.Rate) { BlockSize = Resolution });

    public void NoteOn(int channel, int key, int velocity) => Send(channel, NoteOnCommand, key, velocity);

    public void NoteOff(int channel, int key) => Send(channel, NoteOffCommand, key, 0);

    public void SetProgram(int channel, int program) => Send(channel, ProgramCommand, program, 0);

    /// <summary>Any MIDI message of a channel; the command comes without its channel. It is carried out some seconds from now.</summary>
    public void Send(int channel, int command, int data1, int data2, double delay = 0)
    {
        lock (_gate)
            Add(new Message(channel, command, data1, data2), delay);
    }

    /// <summary>Notes whose times hold against each other, whenever the mix comes to them. Each program gets a channel of its own, from the highest down.</summary>
    public void Play(params ReadOnlySpan<SynthNote> notes)
    {
        lock (_gate)
        {
            foreach (var note in notes)
            {
                var channel = note.IsDrum ? DrumChannel : ChannelOf(note.Program);
                Add(new Message(channel, NoteOnCommand, note.Key, note.Velocity), note.Delay);
                Add(new Message(channel, NoteOffCommand, note.Key, 0), note.Delay + note.Duration);
            }
        }
    }

    /// <summary>Forgets what was still to come and lets all notes go.</summary>
    public void Stop()
    {
        lock (_gate)
        {
            _waiting.Clear();
            for (var channel = 0; channel < 16; channel++)
                Add(new Message(channel, 0xB0, 123, 0), 0);
        }
    }

    public void Read(Span<float> stereo)
    {
        while (!stereo.IsEmpty)
        {
            var frames = CarryOut(Math.Min(stereo.Length / 2, Mixer.Block));
            var left = _left.AsSpan(0, frames);
            var right = _right.AsSpan(0, frames);
            if (_synthesizer.ActiveVoiceCount > 0)
                _busyUntil = _frame + EchoFrames;
            if (_frame < _busyUntil)
                _synthesizer.Render(left, right);
            else
                stereo[..(frames * 2)].Clear();
            for (var i = 0; i < frames && _frame < _busyUntil; i++)
                (stereo[2 * i], stereo[2 * i + 1]) = (left[i], right[i]);
            stereo = stereo[(frames * 2)..];
            _frame += frames;
        }
    }

    /// <summary>Hands over all that is due now, and tells how many frames pass until the next message.</summary>
    private int CarryOut(int frames)
    {
        lock (_gate)
        {
            while (_waiting.TryPeek(out var message, out var due))
            {
                if (due.Frame > _frame)
                    return (int)Math.Min(due.Frame - _frame, frames);
                _waiting.Dequeue();
                _synthesizer.ProcessMidiMessage(message.Channel, message.Command, message.Data1, message.Data2);
            }
        }

        return frames;
    }

    private void Add(Message message, double delay) =>
        _waiting.Enqueue(message, (Volatile.Read(ref _frame) + (long)(delay * Mixer.Rate), _turn++));

    private int ChannelOf(int program)
    {
        var at = _programs.IndexOf(program);
        if (at < 0)
        {
            at = _programs.Count < 15 ? _programs.Count : 0;
            if (at == _programs.Count)
                _programs.Add(program);
            else
                _programs[at] = program;
            Add(new Message(ChannelAt(at), ProgramCommand, program, 0), 0);
        }

        return ChannelAt(at);
    }

    private static int ChannelAt(int place) => 15 - place > DrumChannel ? 15 - place : 14 - place;

    private readonly record struct Message(int Channel, int Command, int Data1, int Data2);
}
