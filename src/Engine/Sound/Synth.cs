using MeltySynth;

namespace Engine;

/// <summary>
/// General-MIDI instruments as a feed. Everything is asked for from the main thread and carried out when the
/// mix comes to its time; one short lock lies between the two. Without a bank it keeps the same time in silence.
/// </summary>
public sealed class Synth : IFeed
{
    public const int DrumChannel = 9;

    private const int NoteOffCommand = 0x80, NoteOnCommand = 0x90, ProgramCommand = 0xC0;
    private const int Channels = 16, Keys = 128, MostVoices = 40;

    /// <summary>Frames that are reckoned at a time: a message is at most so late (1.5 ms).</summary>
    private const int Resolution = 64;

    private const int EchoFrames = 4 * Mixer.Rate;

    private readonly Lock _gate = new();
    private readonly PriorityQueue<Message, (long Frame, long Turn)> _waiting = new(4096);
    private readonly long[,] _heldUntil = new long[Channels, Keys];
    private readonly Synthesizer? _synthesizer;
    private readonly float[] _left = new float[Mixer.Block], _right = new float[Mixer.Block];
    private long _frame, _next, _turn, _busyUntil, _behindMix = Mixer.Main.Frame;

    /// <summary>With a bank of instruments in the sf2 format.</summary>
    public Synth(Stream bank)
        : this(new SoundFont(bank))
    {
    }

    public Synth(SoundFont? bank)
    {
        if (bank != null)
            _synthesizer = new Synthesizer(bank, new SynthesizerSettings(Mixer.Rate) { BlockSize = Resolution, MaximumPolyphony = MostVoices });
    }

    /// <summary>Frames made so far.</summary>
    public long Frame => Volatile.Read(ref _frame);

    public void NoteOn(int channel, int key, int velocity) => Send(channel, NoteOnCommand, key, velocity);

    public void NoteOff(int channel, int key) => Send(channel, NoteOffCommand, key, 0);

    public void SetProgram(int channel, int program) => Send(channel, ProgramCommand, program, 0);

    /// <summary>
    /// Any MIDI message of a channel; the command comes without its channel. It is carried out some seconds from now, or
    /// from the moment at which it was due: then always at the same distance, so that a beat comes out even, see <see cref="Mixer.Play"/>.
    /// </summary>
    /// <returns>Its frame.</returns>
    public long Send(int channel, int command, int data1, int data2, double delay = 0, double? due = null)
    {
        lock (_gate)
        {
            var frame = FrameOf(due) + Frames(delay);
            Add(new Message(channel, command, data1, data2), frame);
            return frame;
        }
    }

    /// <summary>Notes whose times hold against each other, whenever the mix comes to them. Those with key or velocity 0 are rests.</summary>
    /// <returns>The frame at which the last of them is over.</returns>
    public long Play(ReadOnlySpan<SynthNote> notes, double? due = null)
    {
        lock (_gate)
        {
            long from = FrameOf(due), last = from;
            foreach (var note in notes)
            {
                var start = from + Frames(note.Delay);
                var end = start + Math.Max(Frames(note.Duration), 1);
                last = Math.Max(last, end);
                if (note.Key is <= 0 or >= Keys || note.Velocity <= 0)
                    continue;
                var channel = note.IsDrum ? DrumChannel : ChannelFor(note.Key, start, end);
                Add(new Message(channel, ProgramCommand, note.Program, 0), start);
                Add(new Message(channel, NoteOnCommand, note.Key, Math.Min(note.Velocity, 127)), start);
                Add(new Message(channel, NoteOffCommand, note.Key, 0), end);
            }

            return last;
        }
    }

    /// <summary>Forgets what was still to come and lets all notes go.</summary>
    public void Stop()
    {
        lock (_gate)
        {
            _waiting.Clear();
            Array.Clear(_heldUntil);
            for (var channel = 0; channel < Channels; channel++)
                Add(new Message(channel, 0xB0, 123, 0), _next);
        }
    }

    public void Read(Span<float> stereo)
    {
        Volatile.Write(ref _behindMix, Mixer.Main.Frame - _frame);
        while (!stereo.IsEmpty)
        {
            var frames = CarryOut(Math.Min(stereo.Length / 2, Mixer.Block));
            var piece = stereo[..(frames * 2)];
            stereo = stereo[piece.Length..];
            if (_synthesizer?.ActiveVoiceCount > 0)
                _busyUntil = _frame + EchoFrames;
            if (_frame < _busyUntil)
                Render(piece);
            else
                piece.Clear();
            Volatile.Write(ref _frame, _frame + frames);
        }
    }

    private void Render(Span<float> stereo)
    {
        var left = _left.AsSpan(0, stereo.Length / 2);
        var right = _right.AsSpan(0, stereo.Length / 2);
        _synthesizer!.Render(left, right);
        for (var i = 0; i < left.Length; i++)
            (stereo[2 * i], stereo[2 * i + 1]) = (left[i], right[i]);
    }

    /// <summary>Hands over all that is due now, and tells how many frames pass until the next message.</summary>
    private int CarryOut(int frames)
    {
        lock (_gate)
        {
            while (_waiting.TryPeek(out var message, out var due))
            {
                if (due.Frame > _next)
                {
                    frames = (int)Math.Min(due.Frame - _next, frames);
                    break;
                }

                _waiting.Dequeue();
                _synthesizer?.ProcessMidiMessage(message.Channel, message.Command, message.Data1, message.Data2);
            }

            _next += frames;
            return frames;
        }
    }

    /// <summary>The first frame that can still be changed, or the one for a moment.</summary>
    private long FrameOf(double? due) => due == null ? _next : Math.Max(_next, Mixer.Main.FrameAt(due.Value) - Volatile.Read(ref _behindMix));

    private static long Frames(double seconds) => (long)(seconds * Mixer.Rate);

    private void Add(Message message, long frame) => _waiting.Enqueue(message, (frame, _turn++));

    /// <summary>A key sounds once on a channel: struck again while it is held, it takes another, so that neither note ends the other. From the highest down.</summary>
    private int ChannelFor(int key, long start, long end)
    {
        var best = Channels - 1;
        for (var channel = best; channel >= 0 && _heldUntil[best, key] > start; channel--)
        {
            if (channel != DrumChannel && _heldUntil[channel, key] < _heldUntil[best, key])
                best = channel;
        }

        _heldUntil[best, key] = Math.Max(_heldUntil[best, key], end);
        return best;
    }

    private readonly record struct Message(int Channel, int Command, int Data1, int Data2);
}
