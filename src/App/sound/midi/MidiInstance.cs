using Engine;

namespace quenteralMidi;

/// <summary>
/// A song in MIDI messages, which can be changed at any time, and its player. The messages of a play go to the synthesizer
/// as the music clock on the same node passes them.
/// </summary>
public sealed partial class MidiInstance : Behaviour
{
    private const double ShortSound = 0.4;
    private const byte SoundVelocity = 64;

    private static readonly MusicTime Never = new(int.MaxValue, 0, 0);
    private static readonly int[] AllChannels = [.. Enumerable.Range(0, 16)];

    private readonly Queue<MidiMessage> messageQueue = new();
    private MidiInputer inputer = null!;
    private int _tempoPlayed, _beatPlayed;

    public MidiInstance() => DefaultSettingMessages = [new ProgramChange(this, new(), 0, 0, 0)];

    public string title { get; set; } = "title";

    public MusicTimer timer { get; set; } = null!;

    /// <summary>The speed at which the song is played; tempo messages do not change it.</summary>
    public int tempo { get => timer._tempo; set => timer._tempo = value; }

    public bool isPlaying { get; private set; }

    public MusicTime playingTime => isPlaying ? timer._now : new();

    /// <summary>The tempo that the song itself asks for at this point, while it plays.</summary>
    public int nowTempo => isPlaying ? _tempoPlayed : 0;

    public int nowBeatRythm => isPlaying ? _beatPlayed : 0;

    /// <summary>Keys that are held.</summary>
    public List<MidiMessage> PlayingMessages { get; private set; } = [];

    public List<MidiMessage> PlayedMessages { get; private set; } = [];

    public void Play() => PlayAllChannels();

    public void PlayAll() => PlayAllChannels();

    public void PlayAllChannels(MusicTime? start = null, MusicTime? end = null) => PlayChannels(AllChannels, start, end);

    /// <summary>Plays a part of the song, from its beginning and to its end where no other time is given.</summary>
    public void PlayChannels(IReadOnlyList<int> channels, MusicTime? start = null, MusicTime? end = null)
    {
        if (isPlaying)
            return;
        PlayChannelsQuietly(channels, start ?? new(), end ?? Never);
        Log.Line("startList\n" + string.Concat(messageQueue.Select(message => $"command{message.command}pitch{message.firstByte}time{message.time}\n")));
    }

    public void PlayChannel(int channel, MusicTime? start = null, MusicTime? end = null)
    {
        if (!isPlaying)
            PlayChannelsQuietly([channel], start ?? new(), end ?? Never);
    }

    public void StopPlaying()
    {
        if (!isPlaying)
            return;
        messageQueue.Clear();
        EndPlay(Clock.Seconds);
    }

    /// <summary>A message that belongs to no play.</summary>
    public void sendMessage(MidiMessage message) => inputer.Send(message.getMessage());

    public void sendMessage(byte channel, byte command, byte firstByte, byte secondByte) => inputer.Send(new(channel, command, firstByte, secondByte));

    public void Sound(int pitch) => Sound(0, pitch);

    public void Sound(int channel, int pitch) => Sound(channel, pitch, ShortSound);

    public void Sound(int pitch, float seconds) => Sound(0, pitch, seconds);

    public void Sound(NoteOn note) => Sound(note.channel, note.pitch);

    public void Sound(Note note) => Sound(note.on);

    /// <summary>With another instrument, which the channel keeps.</summary>
    public void Sound(NoteOn note, int timbre)
    {
        sendMessage(note.channel, SynthesizerEvent.ProgramChange, (byte)timbre, SoundVelocity);
        Sound(note);
    }

    public void Sound(Note note, int timbre) => Sound(note.on, timbre);

    public void Sound(NoteOn note, ProgramChange timbre) => Sound(note, timbre.timbre);

    public void Sound(Note note, ProgramChange timbre) => Sound(note.on, timbre.timbre);

    protected override void OnCreate()
    {
        inputer = Node.Need<MidiInputer>();
        timer ??= Node.Need<MusicTimer>();
    }

    /// <summary>One time a step: notes that lie closer together still sound apart, since each names its own moment.</summary>
    protected override void OnFixedStep()
    {
        if (!isPlaying)
            return;
        if (messageQueue.TryPeek(out var first) && first.time < timer._now)
        {
            var due = timer.MomentOf(first.time);
            while (messageQueue.TryPeek(out var message) && message.time.Equals(first.time))
                Process(messageQueue.Dequeue(), due);
        }

        if (messageQueue.Count == 0)
            EndPlay(Time.StepMoment);
    }

    protected override void OnDisable() => StopPlaying();

    private void Sound(int channel, int pitch, double seconds)
    {
        if (isPlaying)
            return;
        inputer.Send(new(channel, SynthesizerEvent.NoteOn, pitch, SoundVelocity));
        inputer.Send(new(channel, SynthesizerEvent.NoteOff, pitch, SoundVelocity), seconds);
    }

    private void PlayChannelsQuietly(IReadOnlyList<int> channels, MusicTime start, MusicTime end)
    {
        isPlaying = true;
        (PlayingMessages, PlayedMessages) = ([], []);
        timer._reset();
        timer._start();
        Log.Line("start play");
        setSettingMessagesBeforePlayChannel(start, channels);
        foreach (var message in getSortedMessagesWhilePlayingChannel(start, end, channels))
            messageQueue.Enqueue(message);
    }

    private void Process(MidiMessage message, double due)
    {
        switch (message)
        {
            case VoiceMessage:
                if (message is NoteOff)
                    PlayingMessages.RemoveAll(on => on.id == message.id - 1);
                if (message is NoteOn)
                    PlayingMessages.Add(message);
                inputer.Send(message.getMessage(), due: due);
                break;
            case TimeSignature signature:
                _beatPlayed = (int)signature.beat;
                break;
            case SetTempo change:
                _tempoPlayed = change.tempo;
                break;
        }

        PlayedMessages.Add(message);
    }

    private void EndPlay(double due)
    {
        isPlaying = false;
        foreach (var held in PlayingMessages)
            inputer.Send(new(held.channel, SynthesizerEvent.NoteOff, held.firstByte, 0), due: due);
        PlayingMessages = [];
        timer._stop();
        Log.Line("end play");
    }
}
