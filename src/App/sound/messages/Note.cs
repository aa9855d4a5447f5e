/*
 * Joins a NoteOn and a NoteOff and keeps no state besides them: times and pitch are read from and
 * written to the two messages.
 */
namespace quenteralMidi;

/// <summary>A key that is struck and let go.</summary>
public sealed class Note(NoteOn on, NoteOff off) : IComparable<Note>
{
    public NoteOn on { get; } = on;

    public NoteOff off { get; } = off;

    public MusicTime start { get => on.time; set => on.time = value; }

    public MusicTime end { get => off.time; set => off.time = value; }

    public int pitch
    {
        get => on.pitch;
        // Both messages must name the same key, or the struck one would not be let go.
        set => on.pitch = off.pitch = value;
    }

    /// <summary>Lets it be heard at once.</summary>
    public void Sound() => on.sound();

    public void delete() => on.instance.DeleteNote(this);

    /// <summary>
    /// Only the start counts, so the notes of a chord compare as equal.
    /// </summary>
    public int CompareTo(Note? other) => other == null ? 1 : start.CompareTo(other.start);

    public override string ToString() => $"Note:{on}{off}";
}
