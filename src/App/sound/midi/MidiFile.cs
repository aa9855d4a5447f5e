/*
 * Reads a whole MIDI file at construction, then serves its events by time. Chunk cuts the header
 * and the tracks off the front of the data, and a TrackReader turns a track's bytes into events
 * with deltas in musical units. Timeline merges the tracks and turns units into seconds, following
 * the tempo changes as it goes. Damaged input ends in an InvalidDataException while the file is
 * read, not later in Timeline.
 */
using System.Buffers.Binary;

namespace quenteralMidi;

/// <summary>A standard MIDI file. Whatever ticks it was written in, here a quarter note has 480.</summary>
public sealed class MidiFile
{
    private const byte Meta = 0xFF, Tempo = 0x51, EndOfTrack = 0x2F;
    /// <summary>
    /// Microseconds a quarter note until the first tempo event: 60,000,000 / 500,000 is 120 quarter
    /// notes a minute.
    /// </summary>
    private const int UsualTempo = 500_000;

    /// <summary>Fails with an <see cref="InvalidDataException"/> that says what is wrong.</summary>
    public MidiFile(ReadOnlyMemory<byte> file)
    {
        var header = Chunk(ref file, "MThd");
        if (header.Length < 6)
            throw new InvalidDataException("its header is too short");
        // Read as a signed number, because a set top bit means time counted in film frames; that
        // makes it negative and it is refused below.
        var ticks = BinaryPrimitives.ReadInt16BigEndian(header[4..]);
        if (ticks <= 0)
            throw new InvalidDataException("it counts in pictures of a film, not in notes");

        var tracks = new List<MidiFileTrack>();
        // Tracks are read until the data ends; the header's own count of them is not consulted.
        while (file.Length > 0)
            tracks.Add(new(new TrackReader(Chunk(ref file, "MTrk"), ticks).Read()));
        Tracks = tracks;
    }

    public IReadOnlyList<MidiFileTrack> Tracks { get; }

    /// <summary>The messages of all tracks by the second in which they sound.</summary>
    public IEnumerable<(double Seconds, SynthesizerEvent Message)> Timeline()
    {
        double seconds = 0;
        int units = 0, tempo = UsualTempo;
        // OrderBy is stable, so events at the same unit stay in track order, and a tempo change in
        // the first track comes before the notes of later ones.
        foreach (var (at, midiEvent) in Tracks.SelectMany(Placed).OrderBy(placed => placed.Units))
        {
            // The stretch since the last event is charged at the tempo that held during it, so
            // this must come before the tempo changes: 480 units at 500,000 add 0.5 seconds.
            seconds += (double)(at - units) * tempo / MusicTime.unitCount / 1e6;
            units = at;
            if (midiEvent.Tempo > 0)
                tempo = midiEvent.Tempo;
            else
                yield return (seconds, midiEvent.Message);
        }
    }

    private static IEnumerable<(int Units, MidiFileEvent Event)> Placed(MidiFileTrack track)
    {
        var units = 0;
        // The lambda adds to one captured sum, so a result may be walked through only once;
        // Timeline asks for a new one at each run.
        return track.Events.Select(midiEvent => (units += midiEvent.Delta, midiEvent));
    }

    private static ReadOnlySpan<byte> Chunk(ref ReadOnlyMemory<byte> file, string name)
    {
        // Other chunks may stand between the known ones.
        while (file.Length >= 8)
        {
            var length = BinaryPrimitives.ReadUInt32BigEndian(file.Span[4..]);
            // Checked before the cast to int below, which a length beyond the data could overflow.
            if (length > file.Length - 8)
                throw new InvalidDataException("it is cut off");
            var chunk = file[..(int)(8 + length)].Span;
            // Moves the caller's data forward even when the name does not match, which is how
            // unknown chunks are skipped.
            file = file[chunk.Length..];
            if (System.Text.Encoding.ASCII.GetString(chunk[..4]) == name)
                return chunk[8..];
        }

        throw new InvalidDataException("it is no MIDI file");
    }

    private ref struct TrackReader(ReadOnlySpan<byte> data, int ticksPerQuarter)
    {
        private ReadOnlySpan<byte> _rest = data;

        public List<MidiFileEvent> Read()
        {
            var events = new List<MidiFileEvent>();
            long ticks = 0;
            int units = 0, status = 0;
            while (_rest.Length > 0)
            {
                ticks += Number();
                // The same status as before may be left out.
                if (_rest.Length > 0 && _rest[0] >= 0x80)
                    status = Byte();
                if (status < 0x80)
                    throw new InvalidDataException("a message has no status");

                // Rounds the total and not the single delta, so that errors do not add up: at 1000
                // ticks a quarter note, three steps of one tick round to 0 each, but tick 3 is
                // 1.44 and gives unit 1.
                var at = (int)Math.Round((double)ticks * MusicTime.unitCount / ticksPerQuarter);
                if (status >= 0xF0)
                {
                    var kind = status == Meta ? Byte() : 0;
                    // The content is taken even when it is not used, so that reading goes on at
                    // the next event.
                    var content = Take(Number());
                    if (kind == EndOfTrack)
                        return events;
                    // Skipped events leave units as it was, so the next kept event's delta spans
                    // the gap.
                    if (kind != Tempo || content.Length != 3)
                        continue;
                    // Three bytes, the highest first: 07 A1 20 is 500,000. The message only fills
                    // the place, as Timeline does not pass on events with a tempo.
                    events.Add(new(at - units, new(0, Meta, Tempo, 0), content[0] << 16 | content[1] << 8 | content[2]));
                }
                else
                {
                    events.Add(new(at - units, Message(status)));
                }

                units = at;
            }

            return events;
        }

        private SynthesizerEvent Message(int status)
        {
            var (command, channel) = ((byte)(status & 0xF0), status & 0x0F);
            var first = Byte();
            // Program changes and channel pressure have a single data byte; reading a second would
            // eat the next event.
            var second = command is 0xC0 or 0xD0 ? 0 : Byte();
            // A strike with velocity 0 means a release in MIDI, and is turned into one here.
            return command == SynthesizerEvent.NoteOn && second == 0
                ? new(channel, SynthesizerEvent.NoteOff, first, 0)
                : new(channel, command, first, second);
        }

        /// <summary>Seven bits a byte, the highest first; the last byte has no eighth bit.</summary>
        private int Number()
        {
            var number = 0;
            for (var i = 0; i < 4; i++)
            {
                var next = Byte();
                // For example 81 48 gives 1, then 1 * 128 + 72 = 200. Four bytes make at most 28
                // bits, so the result is never negative.
                number = number << 7 | next & 0x7F;
                if (next < 0x80)
                    return number;
            }

            throw new InvalidDataException("a number has no end");
        }

        private int Byte() => Take(1)[0];

        private ReadOnlySpan<byte> Take(int count)
        {
            // All reading in a track passes through here, so a cut-off track fails with this
            // message and not with a range error.
            if (count > _rest.Length)
                throw new InvalidDataException("a track is cut off");
            var taken = _rest[..count];
            _rest = _rest[count..];
            return taken;
        }
    }
}
