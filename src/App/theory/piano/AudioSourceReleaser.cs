using System.Collections;
using Engine;

namespace bresvaldiLib;

/// <summary>Lets notes die away when their key is let go, for all players of a scene.</summary>
public sealed class AudioSourceReleaser : KobriSingletonNodeBehaviour<AudioSourceReleaser>
{
    private readonly Dictionary<Source, Routine> _releases = [];

    /// <summary>Seconds until a released note is silent.</summary>
    public float releaseTime { get; set; } = 0.8f;

    /// <summary>Its volume by the share of that time.</summary>
    public Func<float, float> proportionCurve { get; set; } = static share => 1 - share;

    /// <summary>Raised when a release has ended; the source is free again then.</summary>
    public Signal<Source> released { get; } = new();

    /// <summary>From the start, at this volume; a release that still runs is forgotten. With the moment at which it was due, it keeps its beat.</summary>
    public void Play(Source source, float volume, double? due = null)
    {
        if (_releases.Remove(source, out var release))
            release.Stop();
        source.Volume = volume;
        source.Stop();
        source.Play(due);
    }

    public void Release(Source source) => Release(source, releaseTime);

    public void Release(Source source, float releaseTime) => Release(source, releaseTime, proportionCurve);

    public void Release(Source source, float releaseTime, Func<float, float> curve)
    {
        if (!source.IsPlaying || _releases.ContainsKey(source))
            return;
        var release = StartRoutine(FadeOut(source, releaseTime, curve));
        if (release.IsRunning)
            _releases[source] = release;
    }

    private IEnumerator FadeOut(Source source, float releaseTime, Func<float, float> curve)
    {
        var volume = source.Volume;
        for (var elapsed = 0f; elapsed < releaseTime && source.IsPlaying; elapsed += Time.Delta)
        {
            source.Volume = volume * curve(elapsed / releaseTime);
            yield return null;
        }

        source.Stop();
        source.Volume = 1;
        _releases.Remove(source);
        released.Raise(source);
    }
}
