using quenteralMidi;

namespace bresvaldiLib;

/// <summary>The notes that a <see cref="WavMusicPlayer"/> plays, in any order.</summary>
public sealed class ScoreContainer
{
    private readonly List<PlayerNote> notes = [];

    public ScoreContainer()
    {
    }

    /// <summary>A key that is struck again before it was let go stays one note.</summary>
    public ScoreContainer(MidiFile file)
    {
        foreach (var track in file.Tracks)
        {
            var struck = new Dictionary<byte, MusicTime>();
            foreach (var (time, midiEvent) in track.MusicTimeMidiEvents)
            {
                var key = midiEvent.Message.Data1;
                if (midiEvent.Message.Command == SynthesizerEvent.NoteOn)
                    struck.TryAdd(key, time);
                else if (midiEvent.Message.Command == SynthesizerEvent.NoteOff && struck.Remove(key, out var start))
                    Add(new(key, start, time));
            }
        }
    }

    public List<PlayerNote> getNotes() => [.. notes];

    public void Add(PlayerNote note) => notes.Add(note);

    public void Remove(PlayerNote note) => notes.RemoveAll(note.Equals);

    public void Remove(int pitch, MusicTime start) => notes.RemoveAll(note => note.pitch == pitch && note.start.Equals(start));
}
