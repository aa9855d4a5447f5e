/*
 * Holds a track's notes, the same objects that makeNote also puts in their channel.
 */
namespace quenteralMidi;

public sealed class MidiTrack
{
    public List<Note> notes { get; } = [];
}
