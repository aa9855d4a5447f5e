/*
 * Reads a small hand-made MIDI file and checks the places of its events, their times in seconds,
 * and how damaged bytes are refused. The tests work on Song, whose first track holds only the
 * tempo and whose second holds the notes. TryRead accepts a file that can be read or is refused
 * with InvalidDataException, and lets any other exception through.
 */
using quenteralMidi;

namespace Tests.Sound;

public sealed class MidiFileTest
{
    /// <summary>96 ticks a quarter; a tempo of 60 after one quarter; the second note-on leaves out its status and lets go by velocity 0.</summary>
    public static readonly byte[] Song =
    [
        .. "MThd"u8, 0, 0, 0, 6, 0, 1, 0, 2, 0, 96,
        .. "MTrk"u8, 0, 0, 0, 11, 96, 0xFF, 0x51, 3, 0x0F, 0x42, 0x40, 0, 0xFF, 0x2F, 0,
        .. "XFIH"u8, 0, 0, 0, 2, 1, 2,
        .. "MTrk"u8, 0, 0, 0, 19, 0, 0xC1, 24, 96, 0x91, 60, 64, 96, 60, 0, 0x81, 0x40, 0x91, 62, 64, 0, 0xFF, 0x2F, 0,
    ];

    [Test]
    public void TicksBecomeUnitsAndVelocityZeroLetsGo()
    {
        // The unknown chunk between the tracks is skipped and takes no index. The delta 0x81 0x40
        // is 128 + 64 = 192 ticks, so the last note stands at 96 + 96 + 192 = 384 ticks, four
        // quarters, the start of bar 1.
        var track = new MidiFile(Song).Tracks[1];
        Assert.That(track.MusicTimeMidiEvents.Select(placed => (placed.time.ToString(), placed.midiEvent.Message.Command, placed.midiEvent.Message.Data1)), Is.EqualTo(new[]
        {
            (new MusicTime(0, 0, 0).ToString(), SynthesizerEvent.ProgramChange, (byte)24),
            (new MusicTime(0, 1, 0).ToString(), SynthesizerEvent.NoteOn, (byte)60),
            (new MusicTime(0, 2, 0).ToString(), SynthesizerEvent.NoteOff, (byte)60),
            (new MusicTime(1, 0, 0).ToString(), SynthesizerEvent.NoteOn, (byte)62),
        }));
    }

    /// <summary>
    /// The first quarter runs at the standard's default of 120 and takes 0.5 seconds. From there a
    /// quarter takes one second: the release comes at 1.5 and the last note, two quarters later, at
    /// 3.5.
    /// </summary>
    [Test]
    public void TheTempoOfOneTrackHoldsForAll() =>
        Assert.That(new MidiFile(Song).Timeline().Select(placed => placed.Seconds), Is.EqualTo(new[] { 0, 0.5, 1.5, 3.5 }).Within(1e-9));

    [Test]
    public void ADamagedFileIsRefusedAndNeverReadPastItsEnd()
    {
        // The fixed seed spoils the same bytes in each run, so a failure can be repeated.
        var chance = new Random(1);
        for (var length = 0; length < Song.Length; length++)
        {
            // Each position is tried twice: the file cut off there, and the whole file with that
            // one byte replaced.
            TryRead(Song[..length]);
            var spoilt = Song.ToArray();
            spoilt[length] = (byte)chance.Next(256);
            TryRead(spoilt);
        }

        // Five bytes are missing, so the last track is shorter than the 19 bytes it announces.
        Assert.That(() => new MidiFile(Song[..^5]), Throws.TypeOf<InvalidDataException>());
    }

    /// <summary>Any other failure would end the test.</summary>
    private static void TryRead(byte[] file)
    {
        try
        {
            // Counting walks through the whole timeline, so faults that show only there are met as
            // well.
            _ = new MidiFile(file).Timeline().Count();
        }
        catch (InvalidDataException)
        {
        }
    }
}
