/*
 * Listens to the MIDI players: when notes begin, how long they last, and what a missing bank or
 * file does. A test adds a player to the world, gives it notes with start and length in seconds or
 * a MIDI file, and draws sound with Hear, which also moves the player's time on. Starts and
 * Loudness then measure the samples.
 */
using Engine;
using quenteralMidi;
using VessaMidi;

namespace Tests.Sound;

public sealed class SynthTest : HearingTest
{
    [Test]
    public void NotesOfABatchStartOnTime()
    {
        var player = Player();
        Hear(Second / 10);
        player.Play([new(69, 100, 0, 0.05), new(72, 100, 0.1, 0.05), new(76, 100, 0.333, 0.05)]);

        // Starts are compared by their distance from the first, so a constant delay before the
        // sound does not count.
        var starts = Starts(Hear(Second));
        Assert.That(starts, Has.Count.EqualTo(3));
        Assert.That(starts.Select(start => start - starts[0]), Is.EqualTo(new[] { 0, Second / 10, Second * 333 / 1000 }).Within(ThreeMilliseconds));
    }

    [Test]
    public void AKeyStruckAgainWhileItSoundsKeepsItsLength()
    {
        var player = Player();
        // The two overlap from 0.1 to 0.2 s on one key. At 0.45 only the second, which lasts until
        // 0.6, can still be heard; at 0.95 neither.
        player.Play([new(69, 100, 0, 0.2), new(69, 100, 0.1, 0.5)]);
        var heard = Hear(Second);
        var alone = Loudness(heard, 0.05);
        Assert.That(Loudness(heard, 0.45), Is.GreaterThan(alone / 2), "the first note's end does not end the second");
        Assert.That(Loudness(heard, 0.95), Is.LessThan(alone / 10));
    }

    [Test]
    public void TheSilentTwinKeepsTheSameTimes()
    {
        var (player, twin) = (Player(), Player(silent: true));
        // Key 0 is a rest of 0.3 s and outlasts the note, which ends at 0.25, so about 30 of the
        // 100 steps count as playing.
        SynthNote[] notes = [new(0, 100, 0, 0.3), new(69, 100, 0.05, 0.2)];
        twin.Play(notes);
        Assert.That(Hear(Second / 100), Is.All.Zero);
        player.Play(notes);
        var (sounding, silent) = (0, 0);
        for (var i = 0; i < 100; i++)
        {
            Hear(Second / 100);
            sounding += player.IsPlaying ? 1 : 0;
            silent += twin.IsPlaying ? 1 : 0;
        }

        Assert.That((sounding, silent), Is.EqualTo((30, 29)).Within(1), "the rest counts too; the twin began a hundredth earlier");
    }

    [Test]
    public void StopLetsGoOfWhatSoundsAndDropsWhatWaits()
    {
        var player = Player();
        player.Play([new(69, 100, 0, 10), new(72, 100, 0.5, 0.1)]);
        var before = Loudness(Hear(Second / 10), 0.05);
        player.Stop();
        // IsPlaying drops at once, with no sound drawn in between; without the stop the 10 s note
        // would fill the next second too.
        Assert.That(player.IsPlaying, Is.False);
        Assert.That(Loudness(Hear(Second), 0.55), Is.LessThan(before / 10));
    }

    [Test]
    public void WithoutABankThereIsOneLineAndTimeGoesOn()
    {
        var node = new Node("player") { Behaviours = [new MidiStreamPlayer { bankSource = new("none.bank") }.As(out var player)] };
        Stage.World.Add(node);
        player.Play([new(69, 100, 0, 0.1)]);
        // Half of the note's 0.1 s has gone here, and 0.15 s after the next call: the clock runs
        // though nothing can sound.
        Hear(Second / 20);
        Assert.That(player.IsPlaying);
        Hear(Second / 10);
        Assert.That(player.IsPlaying, Is.False);
        Assert.That(LogLines, Has.Count.EqualTo(1).And.One.Contains("none.bank"));
    }

    [Test]
    public void AMidiFilePlaysFromAnyPlaceAndABrokenOneIsOneLine()
    {
        var player = new MidiPlayer { bankSource = Bank, midiSource = new("none.mid") };
        Stage.World.Add(new Node("player") { Behaviours = [player] });
        Assert.That((player.IsPlaying, LogLines.Count), Is.EqualTo((false, 1)));

        Hear(Second / 10);
        player.LoadMidi(new MidiFile(MidiFileTest.Song));
        // Begins at second 3, so the note is due half a second into what is heard.
        player.Play(0, 3, 0);
        Assert.That(Starts(Hear(Second)), Has.Count.EqualTo(1).And.All.EqualTo(Second / 2).Within(Second / 20), "the note at 3.5 seconds");
        Assert.That(player.IsPlaying, Is.False);
    }

    private static MidiStreamPlayer Player(bool silent = false)
    {
        Stage.World.Add(new Node("player") { Behaviours = [new MidiStreamPlayer { bankSource = Bank, IsSilent = silent }.As(out var player)] });
        return player;
    }
}
