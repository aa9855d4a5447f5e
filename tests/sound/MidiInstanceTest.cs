/*
 * Checks a song made in code: when its notes are heard, in which order its messages come, and how
 * edits change them. The setup builds a node with timer, input and song and lets it run briefly;
 * some tests then listen through Live, while others only look at notes and messages. Notes are
 * made before Play, and bars and beats count from 0.
 */
using Engine;
using quenteralMidi;

namespace Tests.Sound;

public sealed class MidiInstanceTest : HearingTest
{
    private MidiInstance _song = null!;

    [SetUp]
    public void MakeASong()
    {
        // The three behaviours share one node; the song is handed out into the field for the
        // tests.
        Stage.World.Add(new Node("song") { Behaviours = [new MusicTimer(), new MidiInputer { bankSource = Bank }, new MidiInstance().As(out _song)] });
        Live(0.2);
    }

    /// <summary>Steps of the clock and pictures do not fit into each other; the beat must not be heard to stumble over it.</summary>
    [Test]
    public void TheBeatIsEvenAndSoon()
    {
        // 960 units are one second, so 170 units are about 177 milliseconds. The distances are
        // uneven, so most starts fall between two pictures.
        int[] units = [0, 170, 413, 655, 901, 1260, 1517, 1790];
        foreach (var unit in units)
            _song.makeNote(MusicTime.unitToMusicTime(unit, 4), MusicTime.unitToMusicTime(unit + 80, 4), 0, 0, 69, 100);

        _song.Play();
        var starts = Starts(Live(3));

        // A picture lasts nearly 17 milliseconds, so starts that were rounded to pictures would
        // miss the 3 milliseconds allowed here. Distances are taken from the first start, and the
        // delay before it is checked on its own.
        Assert.That(starts.Select(start => start - starts[0]), Is.EqualTo(units.Select(unit => unit * Second / 960)).Within(ThreeMilliseconds));
        Assert.That(starts[0], Is.LessThan(Second * 40 / 1000));
        Assert.That(_song.isPlaying, Is.False);
    }

    [Test]
    public void AKeyThatRepeatsIsLetGoBeforeItIsStruckAgain()
    {
        // The later note is made first, so the right order can only come from sorting. On beat 1
        // three messages meet: the old note is let go, then the timbre changes, then the key is
        // struck again.
        _song.makeNote(new(0, 1, 0), new(0, 2, 0), 0, 0, 60, 100);
        _song.makeNote(new(0, 0, 0), new(0, 1, 0), 0, 0, 60, 100);
        _song.changeTimbre(new(0, 1, 0), 0, 3);
        Assert.That(
            _song.getSortedMessagesWhilePlayingChannel(new(), new(1, 0, 0), 0).Select(message => message.eventType),
            Is.EqualTo(new[] { MidiEventType.NoteOnMessage, MidiEventType.NoteoffMessage, MidiEventType.ProgramChangeMessage, MidiEventType.NoteOnMessage, MidiEventType.NoteoffMessage }));
    }

    /// <summary>Stopped by hand, or at a time in mid-note: no key stays down.</summary>
    [TestCase(false)]
    [TestCase(true)]
    public void NothingSoundsOnAfterTheEnd(bool hasEnd)
    {
        _song.makeNote(new(0, 0, 0), new(5, 0, 0), 0, 0, 69, 100);
        // The same key is written twice with overlapping times, so letting go has to work for
        // both.
        _song.makeNote(new(0, 2, 0), new(5, 0, 0), 0, 0, 69, 100);
        _song.PlayAllChannels(null, hasEnd ? new(0, 1, 0) : null);
        var loud = Loudness(Live(0.4), 0.2);
        _song.StopPlaying();
        // Listens 1.3 seconds after the stop, to leave the tone time to fade; the notes themselves
        // are written to last until bar 5.
        Assert.That(Loudness(Live(1.5), 1.3), Is.LessThan(loud / 20));
        Assert.That(_song.isPlaying, Is.False);
    }

    [Test]
    public void ANewMetreDropsNotesOnBeatsThatAreGone()
    {
        var kept = _song.makeNote(new(0, 2, 0), new(0, 3, 0), 0, 0, 60, 64)!;
        _song.makeNote(new(1, 3, 0), new(2, 0, 0), 0, 0, 62, 64);
        var later = _song.makeNote(new(4, 3, 0), new(5, 0, 0), 0, 0, 64, 64)!;
        // Bar 4 gets its own metre first, so the change to 3/4 at the start reaches only as far as
        // bar 3.
        _song.changeRythm(new(4, 0, 0), 4, 4);

        _song.changeRythm(new(), 3, 4);

        // The note on beat 3 of bar 1 is gone, since a bar of 3/4 has only beats 0 to 2; the one
        // in bar 4 stays.
        Assert.That(_song.Channels[0].notes, Is.EqualTo(new[] { kept, later }));
        // Its end at beat 3 of bar 0 no longer exists and becomes the start of bar 1, the same
        // moment.
        Assert.That(kept.end, Is.EqualTo(new MusicTime(1, 0, 0)));
        // A new note on a missing beat is refused with null.
        Assert.That(_song.makeNote(new(0, 3, 0), new(1, 0, 0), 0, 0, 60, 64), Is.Null);
        Assert.That(_song.makeNote(new(4, 3, 0), new(5, 0, 0), 0, 0, 60, 64), Is.Not.Null);
    }

    [Test]
    public void DeletedNotesAreSilentAndAChangedPitchSoundsNew()
    {
        _song.makeNote(new(), new(0, 1, 0), 0, 0, 60, 64)!.delete();
        var note = _song.makeNote(new(), new(0, 1, 0), 0, 0, 62, 64)!;
        note.pitch = 65;
        // From the high end the bytes are velocity 0x40, pitch 0x41, which is 65, and status: 0x90
        // strikes, 0x80 lets go. Nothing is left of the deleted 60 or the former 62.
        Assert.That(_song.Channels[0].noteMessages.Select(message => message.getMessage().Packed), Is.EqualTo(new ulong[] { 0x40_41_90_00_00000000, 0x00_41_80_00_00000000 }));
        _song.ClearNote(0);
        Assert.That(_song.Channels[0].noteMessages, Is.Empty);
    }
}
