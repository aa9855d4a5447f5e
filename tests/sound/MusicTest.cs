/*
 * Tests the background music, the button sounds and the song player. Set-up writes one-second
 * silent WAV files, mounts them and points the app's folders at a place of the test; tear-down
 * puts the shared static state back. The tests start sounds through BGMManager or an AudioPlayer
 * panel, and Hear moves sound and game on together. The outcome is read from the sources in the
 * scene and the player's controls.
 */
using System.IO.Compression;
using Corvane2018.BGM;
using Engine;
using Tests.Engine;
using Tests.Engine.Sound;
using Type = Corvane2018.BGM.Type;

namespace Tests.Sound;

public sealed class MusicTest : GameTest
{
    private static readonly byte[] Second = WavFile.Pack(new float[Mixer.Rate], channels: 1);
    private readonly string _folder = Path.Combine(TestContext.CurrentContext.WorkDirectory, "music");
    private ResourceSet _sounds = null!;
    private Studio _studio = null!;
    private (string, string, string) _foldersBefore;

    private static BGMManager Music => BGMManager.Instance;

    /// <summary>
    /// The music's source is found by its loop flag, playing or not; Single throws if no source
    /// loops or several do.
    /// </summary>
    private static Source Playing => Scenes.FindAll<Source>().Single(source => source.Loops);

    [SetUp]
    public void Begin()
    {
        foreach (var name in (string[])["Bgm/theme", "Bgm/menu", "Bgm/fuga", "Se/button", "Se/ok"])
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(_folder, name))!);
            File.WriteAllBytes(Path.Combine(_folder, name + ".wav"), Second);
        }

        Resources.Mount(_sounds = ResourceSet.FromFolder(_folder));
        _foldersBefore = (Folders.Data, Folders.Databases, Folders.Cache);
        Folders.Under(Path.Combine(_folder, "data"));
        _studio = new Studio();
    }

    [TearDown]
    public void End()
    {
        Resources.Unmount(_sounds);
        _studio.Dispose();
        (Folders.Data, Folders.Databases, Folders.Cache) = _foldersBefore;
        (MusicChoices.Menu, MusicChoices.Operas) = (() => new SelectBgmSaveData(), () => []);
        (MusicChoices.Repeats, MusicChoices.SaveRepeats) = (() => false, _ => { });
    }

    [Test]
    public void TheAppsMusicBeginsAnewAndAChosenOneIsNotDisturbed()
    {
        Music.PlayBgm(Type.Menu);
        Hear(0.5);
        // This choice must leave the running music at 0.5, whereas Type.Menu starts it from zero
        // again, which gives 0.1 and not 0.6.
        Music.PlayBgm(Music.GetDefaultBgm(1));
        Assert.That(Playing.Position, Is.EqualTo(0.5).Within(0.02));
        Music.PlayBgm(Type.Menu);
        Hear(0.1);
        Assert.That((Playing.Position, Playing.Volume), Is.EqualTo((0.1, 0.2f)).Using<double>((a, b) => Math.Abs(a - b) < 0.02));
        Music.PlayBgm(Music.GetDefaultBgm(2));
        Assert.That(Playing.Volume, Is.EqualTo(0.075f));
    }

    [Test]
    public void SwitchedOffTheAppsMusicKeepsStillAndTheMuteStays()
    {
        Music.MuteBgm();
        Music.IsEnabled = false;
        Music.PlayBgm(Type.Theme);
        Assert.That((Music.IsPlaying(), Playing.IsMuted), Is.EqualTo((false, true)));
        Music.IsEnabled = true;
        // The theme asked for while switched off is forgotten: the menu's music comes on, with the
        // mute lifted.
        Assert.That((Music.IsPlaying(), Playing.IsMuted, Playing.Clip!.Name), Is.EqualTo((true, false, "menu")));
    }

    [Test]
    public void ButtonsOverlapUntilTheOldestGivesWay()
    {
        // Six one-second clips start with no frame between them, so none can end by itself; four
        // are left because the two oldest were cut.
        for (var i = 0; i < 6; i++)
            Music.PlayButtonSe(i % 2 == 0 ? ButtonSeType.DEFAULT : ButtonSeType.OK);
        Music.PlayButtonSe(ButtonSeType.NONE);
        Assert.That(Scenes.FindAll<Source>().Count(source => source.IsPlaying), Is.EqualTo(4));
    }

    [TestCase(false, "song")]
    [TestCase(true, "theme")]
    public void ASongThatComesTooLateIsDropped(bool choosesAgain, string expected)
    {
        using (var bundle = ZipFile.Open(Path.Combine(AssetBundleLoader.BundleFolder, "p_010.ab"), ZipArchiveMode.Create))
        {
            using var song = bundle.CreateEntry("song.wav").Open();
            song.Write(Second);
        }

        MusicChoices.Operas = () => [new OperaData { MstOperaCd = "010", hitSoundDataName = "song" }];
        MusicChoices.Menu = () => new SelectBgmSaveData(SelectBgmType.HITSOUND, "010", 0, 0);
        Music.PlaySelectBgm();
        // PlaySelectBgm returns before the song is loaded, so the theme can be chosen in between,
        // and the song arriving later must not replace it.
        if (choosesAgain)
            Music.PlayBgm(Type.Theme);
        SpinWait.SpinUntil(() => !Worker.IsBusy, 5000);
        Frames(3);
        // Deleted before the assertion, because the next case creates the same archive and create
        // mode refuses an existing file.
        File.Delete(Path.Combine(AssetBundleLoader.BundleFolder, "p_010.ab"));

        Assert.That(Playing.Clip?.Name, Is.EqualTo(expected));
    }

    [Test]
    public void TheSongPlayerSilencesTheMusicAndRewindsAtTheEnd()
    {
        Music.PlayBgm(Type.Theme);
        var player = NewPlayer();
        player.Play(Clip.Read("song", Second));
        Assert.That((Playing.IsMuted, player.PlayPause.IsOn), Is.EqualTo((true, true)));
        player.Slider.Value = 1;
        Hear(0.005);
        Assert.That(player.PlayPause.IsOn, Is.True, "the end itself is a moment away");
        Hear(0.1);
        Assert.That((Playing.IsMuted, player.PlayPause.IsOn, player.Slider.Value), Is.EqualTo((false, false, 0f)));
    }

    [TestCase(1, 1)]
    [TestCase(2, 0)]
    public void OnlyAChangedRepeatIsSaved(int clicks, int saves)
    {
        var saved = new List<bool>();
        MusicChoices.SaveRepeats = saved.Add;
        var player = NewPlayer();
        player.Play(Clip.Read("song", Second));
        // One click turns repeat on, a change to be saved by the time the player is destroyed; two
        // clicks end where they began and leave nothing to save.
        for (var i = 0; i < clicks; i++)
            player.Repeat.Click();
        Hear(1.5);
        Assert.That(player.PlayPause.IsOn, Is.EqualTo(clicks == 1), "it goes round only with repeat");
        player.Node.DestroyNow();
        Assert.That(saved, Has.Count.EqualTo(saves));
    }

    private static AudioPlayer NewPlayer()
    {
        // Children must be set before Behaviours, since its out variables are the controls handed
        // to the AudioPlayer.
        var panel = new Node("player")
        {
            Children = [new Button().As(out var back), new Toggle().As(out var play), new Toggle().As(out var repeat), new Slider().As(out var slider)],
            Behaviours = [new AudioPlayer { Back = back, PlayPause = play, Repeat = repeat, Slider = slider }.As(out var player)],
        };
        Stage.Canvas.Add(panel);
        Frames(1);
        return player;
    }

    private void Hear(double seconds)
    {
        // The last step is cut to what is left, so 0.005 s is one short step. The 1e-6 keeps a
        // rounding rest from adding a frame to, say, the six steps of 0.1 s.
        for (var left = seconds; left > 1e-6; left -= 1 / 60.0)
        {
            // Sound goes first, so that the frame sees the position already reached.
            _studio.Hear(Math.Min(left, 1 / 60.0));
            Frames(1);
        }
    }
}
