/*
 * Checks how long single instances live: across scene loads, after their node is destroyed, and
 * over the end and new start of the game. Music also serves as a probe that can ask for its own
 * instance while it is being destroyed.
 */
using Corvane2018.Lib;
using Engine;
using Tests.Engine;

namespace Tests.Foundation;

public sealed class ServicesTest : GameTest
{
    [Test]
    public void AServiceFromTheTableKeepsItsValuesThroughAllScenes()
    {
        Scenes.Register("Next", () => new Next());
        // The table entry builds the node with volume 0.5; finding that value after the load shows
        // that no fresh instance took its place.
        RuntimeInitializer.InitializeBeforeSceneLoad([new(() => new Node("music") { Behaviours = [new Music { Volume = 0.5f }] })]);

        Scenes.Load("Next");
        Frames(2);

        Assert.That((Music.Instance.Volume, Music.Instance.Node.Name), Is.EqualTo((0.5f, "music")));
        Assert.That(Scenes.FindAll<Music>(), Has.Count.EqualTo(1));
    }

    [Test]
    public void AServiceThatNobodyPreparedIsMadeOnce()
    {
        var made = Music.Instance;
        Assert.That(Music.Instance, Is.SameAs(made));
        Assert.That(made.Node.Name, Is.EqualTo(typeof(Music).FullName));
    }

    [Test]
    public void TheEndOfOneIsNotTheEndOfAll()
    {
        var first = Music.Instance;
        first.Node.DestroyNow();
        Assert.That(Music.Instance, Is.Not.Null.And.Not.SameAs(first));
    }

    [Test]
    public void AnEndedAppTakesItsServicesAlong()
    {
        var (music, state) = (Music.Instance, State.Instance);
        // Asked from OnDestroy during Game.End, the lookup must give null and not make a new
        // service in a game that is ending.
        music.AskedAtTheEnd = () => Music.Instance;

        Game.End();
        Assert.That(music.Answer, Is.Null);

        Game.Begin();
        Assert.That(Music.Instance, Is.Not.SameAs(music));
        Assert.That(State.Instance, Is.Not.SameAs(state).And.SameAs(State.Instance));
    }

    public sealed class Music : SingletonNodebehaviour<Music>
    {
        public float Volume { get; set; }

        public Func<Music?>? AskedAtTheEnd { get; set; }

        public Music? Answer { get; private set; }

        /// <summary>
        /// Without a callback the answer is the object itself, so once this has run, a null answer
        /// can come only from the callback.
        /// </summary>
        protected override void OnDestroy() => Answer = AskedAtTheEnd == null ? this : AskedAtTheEnd();
    }

    public sealed class State : Singleton<State>;

    private sealed class Next : Scene
    {
        protected override void Build() { }
    }
}
