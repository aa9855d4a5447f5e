using System.Collections;
using Engine;

namespace bresvaldiLib;

/// <summary>
/// Plays piano notes that are let go at once, after some seconds or when the music has come to a time. Each note has a
/// source of its own; one that has fallen silent serves the next.
/// </summary>
public sealed class ReleaserAudioSourceManager : Behaviour
{
    private readonly List<Strike> _strikes = [];

    /// <summary>The same key struck again restarts its note, as a string can only sound once.</summary>
    public bool overwriteSameClip { get; set; } = true;

    /// <summary>Sources that are ready from the beginning.</summary>
    public int defaultAudioSourceCount { get; set; } = 15;

    /// <summary>For all players of the scene.</summary>
    public float releaseTime { get => Releaser.releaseTime; set => Releaser.releaseTime = value; }

    private static AudioSourceReleaser Releaser => AudioSourceReleaser.Instance;

    public void Play(Clip? clip, float volume) => Begin(clip, volume);

    /// <param name="due">The moment of <see cref="Clock.Seconds"/> at which the music wanted it, for an even beat.</param>
    public void Play(int pitch, float volume, double? due = null) => Begin(KobriSoundController.getClip(pitch), volume, due);

    public void PlayLong(int pitch, float volume) => Begin(KobriSoundController.getLongClip(pitch), volume);

    public void PlayRelease(Clip? clip, float seconds, float volume) => ReleaseAfter(Begin(clip, volume), Wait.Seconds(seconds));

    /// <summary>Until the scene's music clock has come to this time.</summary>
    public void PlayRelease(Clip? clip, MusicTime time, float volume)
    {
        var until = time.Copy();
        ReleaseAfter(Begin(clip, volume), Wait.Until(() => MusicTimer.now >= until));
    }

    public void PlayRelease(int pitch, float seconds, float volume) => PlayRelease(KobriSoundController.getClip(pitch), seconds, volume);

    public void PlayRelease(int pitch, MusicTime time, float volume) => PlayRelease(KobriSoundController.getClip(pitch), time, volume);

    public void PlayLongRelease(int pitch, float seconds, float volume) => PlayRelease(KobriSoundController.getLongClip(pitch), seconds, volume);

    public void PlayLongRelease(int pitch, MusicTime time, float volume) => PlayRelease(KobriSoundController.getLongClip(pitch), time, volume);

    public void Release(Source source) => Releaser.Release(source);

    public void Release(Source source, float releaseTime) => Releaser.Release(source, releaseTime);

    public void Release(Clip? clip) => Release(clip, releaseTime);

    public void Release(Clip? clip, float releaseTime)
    {
        foreach (var strike in _strikes)
        {
            if (clip != null && strike.Source.Clip == clip)
                Release(strike.Source, releaseTime);
        }
    }

    public void Release(int pitch) => Release(KobriSoundController.getClip(pitch));

    public void Release(int pitch, float releaseTime) => Release(KobriSoundController.getClip(pitch), releaseTime);

    public void ReleaseLong(int pitch) => Release(KobriSoundController.getLongClip(pitch));

    public void ReleaseLong(int pitch, float releaseTime) => Release(KobriSoundController.getLongClip(pitch), releaseTime);

    /// <summary>Lets go of all that sounds.</summary>
    public void Stop()
    {
        foreach (var strike in _strikes)
            Release(strike.Source);
    }

    public void load(int min, int max) => KobriSoundController.Instance.load(min, max);

    public void loadLong(int min, int max) => KobriSoundController.Instance.loadLong(min, max);

    protected override void OnCreate()
    {
        while (_strikes.Count < defaultAudioSourceCount)
            AddSource();
    }

    private Strike? Begin(Clip? clip, float volume, double? due = null)
    {
        if (clip == null)
            return null;
        var strike = (overwriteSameClip ? _strikes.Find(other => other.Source.Clip == clip && other.Source.IsPlaying) : null)
            ?? _strikes.Find(other => !other.Source.IsPlaying)
            ?? AddSource();
        strike.Count++;
        strike.Source.Clip = clip;
        Releaser.Play(strike.Source, volume, due);
        return strike;
    }

    private Strike AddSource()
    {
        var strike = new Strike(Node.Add(new Source { Group = KobriSoundController.normalizeMixer }));
        _strikes.Add(strike);
        return strike;
    }

    private void ReleaseAfter(Strike? strike, IWait wait)
    {
        if (strike != null)
            StartRoutine(Late(strike, strike.Count, wait));
    }

    /// <summary>A note that was struck again meanwhile is no longer this one's to end.</summary>
    private static IEnumerator Late(Strike strike, int count, IWait wait)
    {
        yield return wait;
        if (strike.Count == count)
            Releaser.Release(strike.Source);
    }

    private sealed class Strike(Source source)
    {
        public Source Source => source;

        /// <summary>How often this source has been struck.</summary>
        public int Count { get; set; }
    }
}
