namespace bresvaldiLib;

/// <summary>A note of a score for the recorded piano. Two notes are the same when pitch and times are.</summary>
/// <param name="pitch">The MIDI number.</param>
public sealed record PlayerNote(int pitch, MusicTime start, MusicTime end, float volume = 1)
{
    public bool Equals(PlayerNote? other) => other != null && pitch == other.pitch && start.Equals(other.start) && end.Equals(other.end);

    public override int GetHashCode() => HashCode.Combine(pitch, start.bar, start.beat, start.unit);
}
