/*
 * Tests Source by what is heard and by what IsPlaying and Position say. Each test makes a Studio
 * first, so that sources play into its mixer, and sound advances only through Hear. The click test
 * takes its cases from the table Changes, while the others follow one source or two through a
 * series of calls with short stretches of sound between them.
 */
using Engine;

namespace Tests.Engine.Sound;

public sealed class SourceTest : GameTest
{
    /// <summary>
    /// A new entry becomes a new case of NothingClicks, named by its key. The last one ignores the
    /// source and holds the whole mixer.
    /// </summary>
    private static readonly Dictionary<string, Action<Source>> Changes = new()
    {
        ["stop"] = source => source.Stop(),
        ["pause"] = source => source.Pause(),
        ["hold"] = source => source.IsHeld = true,
        ["mute"] = source => source.IsMuted = true,
        ["seek"] = source => source.Position = 0.1237,
        ["play again"] = source => source.Play(),
        ["volume"] = source => source.Volume = 0.2f,
        ["another clip"] = source => source.Clip = Studio.Sine(55),
        ["hold all"] = _ => Mixer.Main.IsHeld = true,
    };

    [Test]
    public void NothingClicks([ValueSource(nameof(ChangeNames))] string change)
    {
        using var studio = new Studio();
        var source = new Source { Clip = Studio.Sine(50, seconds: 3), Loops = true };
        source.Play();
        // At 50 Hz a period lasts 20 milliseconds, so 5.1 milliseconds past five whole periods is
        // close to the crest, where a sudden cut would make nearly the largest step.
        studio.Hear(0.1 + 0.0051);
        Changes[change](source);
        studio.Hear(0.1);
        (source.IsHeld, source.IsMuted, Mixer.Main.IsHeld) = (false, false, false);
        // The way back is heard as well, so releasing a hold, a mute or a pause has to be as
        // smooth as setting it.
        source.Unpause();
        studio.Hear(0.2);

        // a bend, not a step: the slope never changes by more than the wave and its fades ask for
        var heard = studio.Heard;
        // The second difference is zero on a straight line and about 0.000025 at most for this
        // sine, while a cut from the crest to silence would give about 0.5.
        for (var i = 2; i < heard.Length; i++)
            Assert.That(Math.Abs(heard[i] - 2 * heard[i - 1] + heard[i - 2]), Is.LessThan(0.006), "frame " + i);
    }

    [Test]
    public void IsPlayingFollowsTheSourceNotTheGame()
    {
        using var studio = new Studio();
        var source = new Source { Clip = Studio.Sine(440, seconds: 0.5) };
        Assert.That(source.IsPlaying, Is.False);
        source.Play();
        studio.Hear(0.1);
        Assert.That(source.IsPlaying, Is.True);
        source.Pause();
        Assert.That(source.IsPlaying, Is.False, "paused");
        source.Unpause();
        source.IsHeld = true;
        // Held for longer than the whole clip lasts, the source must neither end nor move on.
        studio.Hear(1);
        Assert.That(source.IsPlaying, Is.True, "held by the game's pause");
        source.IsHeld = false;
        studio.Hear(0.2);
        // 0.1 seconds before the pause and 0.2 after the hold; the second in between does not
        // count.
        Assert.That(source.Position, Is.EqualTo(0.3).Within(0.01), "went on where it was");
        studio.Hear(0.3);
        Assert.That(source.IsPlaying, Is.False, "over");
        source.Play();
        source.Stop();
        Assert.That(source.IsPlaying, Is.False, "stopped");
    }

    [Test]
    public void PlayGoesOnAfterAPauseAndBeginsAtThePlaceThatWasSet()
    {
        using var studio = new Studio();
        var source = new Source { Clip = Studio.Sine(440, seconds: 2) };
        source.Position = 1;
        source.Play();
        studio.Hear(0.2);
        source.Pause();
        studio.Hear(0.2);
        Assert.That(source.Position, Is.EqualTo(1.2).Within(0.01));
        // Play on a paused source goes on from 1.2, whereas Play on one that is running, further
        // down, starts again from 0 and not from the place set earlier.
        source.Play();
        studio.Hear(0.2);
        Assert.That(source.Position, Is.EqualTo(1.4).Within(0.02));
        source.Play();
        studio.Hear(0.2);
        Assert.That(source.Position, Is.EqualTo(0.2).Within(0.01), "a second play begins anew");
    }

    [Test]
    public void ShortSoundsOverlapAndAMutedSourceRunsOn()
    {
        using var studio = new Studio();
        var source = new Source { Volume = 0.5f };
        source.PlayOneShot(Studio.Sine(441, seconds: 1));
        source.PlayOneShot(Studio.Sine(441, seconds: 0.5), 0.5f);
        // Both sounds begin in the same block with the same pitch, so their peaks add: 0.5 × (0.5
        // + 0.25) = 0.375.
        Assert.That(studio.Hear(0.4).Max(), Is.EqualTo(0.5 * (0.5 + 0.25)).Within(0.01));
        source.IsMuted = true;
        studio.Hear(0.3);
        Assert.That(studio.Hear(0.1), Is.All.Zero);
        source.IsMuted = false;
        studio.Hear(0.1);
        // By now 0.9 seconds have passed. The shorter sound ended while muted, and the longer one
        // is still in its last tenth, alone at 0.5 × 0.5.
        Assert.That(studio.Hear(0.05).Max(), Is.EqualTo(0.25).Within(0.01));
    }

    [Test]
    public void ANodeThatSleepsIsSilent_AndOneSourceOfItCanBeSwitchedOffAlone()
    {
        using var studio = new Studio();
        var (low, high) = (new Source { Clip = Studio.Sine(110, volume: 0.25), Loops = true }, new Source { Clip = Studio.Sine(440, volume: 0.25), Loops = true });
        var node = new Node { Behaviours = [low, high] };
        Stage.Canvas.Add(node);
        low.Play();
        high.Play();
        Assert.That(studio.Hear(0.2).Max(), Is.GreaterThan(0.4));
        low.Enabled = false;
        // Lets the fade of the switched-off source pass before the level is measured.
        studio.Hear(0.1);
        Assert.That((low.IsPlaying, high.IsPlaying), Is.EqualTo((false, true)));
        Assert.That(studio.Hear(0.1).Max(), Is.EqualTo(0.25).Within(0.01));
        node.Active = false;
        // Play on a source whose node is inactive must not make it heard.
        high.Play();
        studio.Hear(0.1);
        Assert.That(studio.Hear(0.1), Is.All.Zero);
    }

    /// <summary>
    /// NUnit looks this up by name and needs it to be static.
    /// </summary>
    private static IEnumerable<string> ChangeNames() => Changes.Keys;
}
