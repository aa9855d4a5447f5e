using System.Collections;
using Corvane2018.Lib;
using Engine;

namespace Corvane2018.BGM;

/// <summary>The one player of the app's music, its jingles and the sounds of its buttons; it goes on from screen to screen.</summary>
public sealed class BGMManager : SingletonNodebehaviour<BGMManager>
{
    /// <summary>Soft enough to talk over; what plays behind a game is softer still, and the songs of the operas are to be listened to.</summary>
    private const float MusicVolume = 0.2f, PlayVolume = 0.075f, OperaVolume = 0.5f, SoundVolume = 0.7f;

    private static readonly string[] DefaultNames = ["theme", "menu", "fuga"];
    private static readonly string[] ButtonNames = ["button", "ok", "cancel"];

    private readonly Source _music = new() { Loops = true };
    private readonly Source[] _sounds = [.. Enumerable.Range(0, 4).Select(_ => new Source { Volume = SoundVolume })];
    private int _nextSound, _choices;
    private SelectBgmSaveData? _selected;

    /// <summary>Switching it on plays the menu's music. What the child has chosen plays in any case.</summary>
    public bool IsEnabled
    {
        get;
        set
        {
            field = value;
            if (value)
                PlayBgm(Type.Menu);
            else
                StopBgm();
        }
    } = true;

    /// <summary>From its beginning, also when it plays already.</summary>
    public void PlayBgm(Type type)
    {
        if (!IsEnabled || !Enum.IsDefined(type))
            return;
        UnmuteBgm();
        Begin(GetDefaultBgm((int)type));
    }

    /// <summary>Music that plays already is not disturbed.</summary>
    public void PlayBgm(Clip? clip)
    {
        if (clip != null && !(_music.Clip == clip && _music.IsPlaying))
            Begin(clip);
    }

    public void StopBgm()
    {
        _choices++;
        _music.Stop();
    }

    /// <summary>It runs on unheard.</summary>
    public void MuteBgm() => _music.IsMuted = true;

    public void UnmuteBgm() => _music.IsMuted = false;

    public bool IsPlaying() => _music.IsPlaying;

    public bool IsPlayingSelectBgm() => IsPlaying() && _selected != null;

    public Clip? GetDefaultBgm(int index) => index >= 0 && index < DefaultNames.Length
        ? Resources.Load<Clip>("Bgm/" + DefaultNames[index])
        : throw new ArgumentException("GetDefaultBgm can't convert type : " + index);

    public Clip? GetButtonSe(ButtonSeType type) => type == ButtonSeType.NONE ? null : Resources.Load<Clip>("Se/" + ButtonNames[(int)type]);

    /// <summary>The music that the child has chosen for the menu.</summary>
    public void PlaySelectBgm()
    {
        _selected = SelectBgm();
        _choices++;
        if (!IsPlayingDefaultBgm(_selected))
            LoadAndPlay(_selected);
    }

    public SelectBgmSaveData SelectBgm() => MusicChoices.Menu() is { selectBgmType: not SelectBgmType.RANDOM } choice ? choice : SelectBgmRandom();

    public SelectBgmSaveData SelectBgmRandom()
    {
        var playable = MusicChoices.Playable().Where(choice => choice.selectBgmType != SelectBgmType.RANDOM).ToList();
        return playable.Count > 0 ? playable[Chance.Below(playable.Count)] : new SelectBgmSaveData();
    }

    public bool IsPlayingDefaultBgm(SelectBgmSaveData choice) =>
        choice.selectBgmType == SelectBgmType.DEFAULT && IsPlaying() && _music.Clip?.Name == GetDefaultBgm(choice.DefaultIndex)?.Name;

    public void LoadAndPlay(SelectBgmSaveData choice)
    {
        switch (choice.selectBgmType)
        {
            case SelectBgmType.DEFAULT:
                PlayBgm(GetDefaultBgm(choice.DefaultIndex));
                break;
            case SelectBgmType.HITSOUND:
                LoadAndPlayOpera(choice);
                break;
            case SelectBgmType.STORY:
                LoadAndPlayOperaStory(choice);
                break;
        }
    }

    /// <summary>The song by which everybody knows the opera.</summary>
    public void LoadAndPlayOpera(SelectBgmSaveData choice)
    {
        if (OperaOf(choice) is { } opera)
            LoadAndPlay(opera, opera.hitSoundDataName);
    }

    public void LoadAndPlayOperaStory(SelectBgmSaveData choice)
    {
        if (OperaOf(choice) is { } opera && opera.operaStoryList.FirstOrDefault(story => story.storyId == choice.StoryId) is { } story)
            LoadAndPlay(opera, story.playDataName);
    }

    public void PlayButtonSe(ButtonSeType type) => PlaySe(GetButtonSe(type));

    /// <summary>As many sounds overlap as there are sources; the next one ends the oldest.</summary>
    public void PlaySe(Clip? clip)
    {
        if (clip == null)
            return;
        var source = _sounds[_nextSound];
        _nextSound = (_nextSound + 1) % _sounds.Length;
        source.Clip = clip;
        source.Play();
    }

    /// <summary>A fanfare for which nobody has waited makes room for the next screen's music.</summary>
    public void LetSoundsFade()
    {
        foreach (var sound in _sounds.Where(sound => sound.IsPlaying))
            StartRoutine(Fade(sound, sound.Clip));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(_music);
        foreach (var sound in _sounds)
            Node.Add(sound);
    }

    /// <summary>Leaves a source alone that has got something new to play.</summary>
    private static IEnumerator Fade(Source sound, Clip? clip)
    {
        const float Seconds = 0.4f;
        for (var left = Seconds; left > 0 && sound.Clip == clip; left -= Time.RealDelta)
        {
            sound.Volume = SoundVolume * left / Seconds;
            yield return null;
        }

        if (sound.Clip == clip)
            sound.Stop();
        sound.Volume = SoundVolume;
    }

    private static OperaData? OperaOf(SelectBgmSaveData choice) => MusicChoices.Operas().FirstOrDefault(opera => opera.MstOperaCd == choice.MstOperaCd);

    private void Begin(Clip? clip)
    {
        _choices++;
        _music.Volume = clip == GetDefaultBgm((int)Type.Fuga) ? PlayVolume
            : clip == GetDefaultBgm((int)Type.Theme) || clip == GetDefaultBgm((int)Type.Menu) ? MusicVolume
            : OperaVolume;
        _music.Clip = clip;
        _music.Play();
    }

    /// <summary>The song comes out of the opera's bundle. Whoever has chosen something else meanwhile is not overruled.</summary>
    private void LoadAndPlay(OperaData opera, string song) => Run(async () =>
    {
        var choice = ++_choices;
        var clip = await OperaAssetBundle.Load(OperaAssetBundle.GetOperaName(opera.MstOperaCd), song);
        if (choice == _choices)
            PlayBgm(clip);
    });
}
