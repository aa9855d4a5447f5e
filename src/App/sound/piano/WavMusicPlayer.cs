using Engine;
using quenteralMidi;

namespace bresvaldiLib;

/// <summary>Plays a score with the recorded piano, by the scene's music clock, which it sets back to the start.</summary>
public sealed class WavMusicPlayer : Behaviour
{
    private readonly Queue<NoteMesContainer> standByNotes = new();
    private ReleaserAudioSourceManager releaser = null!;
    private MusicTime endTime = new();

    /// <summary>At one time a key is let go before it is struck again.</summary>
    private enum NoteMessage
    {
        noteOff,
        noteOn,
    }

    /// <summary>The notes that are read before the first one sounds, as MIDI numbers.</summary>
    public int loadMin { get; init; } = 24;

    public int loadMax { get; init; } = 96;

    /// <summary>Silent until somebody says how loud.</summary>
    public float volume { get; set; }

    public bool isPlaying { get; set; }

    public void Play(ScoreContainer score) => Play(score, score.getNotes().Select(note => note.end).Max() ?? new());

    public void Play(ScoreContainer score, int tempo)
    {
        MusicTimer.tempo = tempo;
        Play(score);
    }

    public void Play(ScoreContainer score, MusicTime end, float volume)
    {
        this.volume = volume;
        Play(score, end);
    }

    public void Play(ScoreContainer score, MusicTime end)
    {
        Stop();
        var messages = score.getNotes().SelectMany(note => (NoteMesContainer[])[new(note.start, NoteMessage.noteOn, note.pitch), new(note.end, NoteMessage.noteOff, note.pitch)]);
        foreach (var message in messages.OrderBy(message => message.time).ThenBy(message => message.messageType))
            standByNotes.Enqueue(message);
        endTime = end.Copy();
        isPlaying = true;
        MusicTimer.reset();
        MusicTimer.start();
    }

    /// <summary>A MIDI file that came with the app.</summary>
    public void Play(string midiFilePath)
    {
        if (VessaMidiReader.getMidiFile(midiFilePath) is { } file)
            Play(new ScoreContainer(file));
    }

    /// <summary>The clock runs on.</summary>
    public void Stop()
    {
        if (!isPlaying)
            return;
        releaser.Stop();
        standByNotes.Clear();
        isPlaying = false;
    }

    protected override void OnCreate()
    {
        releaser = Node.Get<ReleaserAudioSourceManager>() ?? Node.Add(new ReleaserAudioSourceManager());
        releaser.load(loadMin, loadMax);
    }

    protected override void OnFixedStep()
    {
        if (!isPlaying)
            return;
        var now = MusicTimer.now;
        while (standByNotes.TryPeek(out var next) && next.time <= now)
        {
            standByNotes.Dequeue();
            if (next.messageType == NoteMessage.noteOn)
                releaser.Play(next.pitch, volume, MusicTimer.Instance.MomentOf(next.time));
            else
                releaser.Release(next.pitch);
        }

        if (now > endTime)
        {
            isPlaying = false;
            standByNotes.Clear();
            MusicTimer.stop();
        }
    }

    private readonly record struct NoteMesContainer(MusicTime time, NoteMessage messageType, int pitch);
}
