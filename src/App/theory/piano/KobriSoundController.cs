using System.Collections;
using Engine;
using InGame.corvane2018;
using QuenteralMusicalScore;

namespace bresvaldiLib;

/// <summary>The piano's recorded notes by MIDI number, short ones and long ones, and a player for one of them at a time.</summary>
public sealed class KobriSoundController : KobriSingletonNodeBehaviour<KobriSoundController>
{
    /// <summary>How much of a frame the loading ahead may take.</summary>
    private const double LoadingTime = 0.03;

    private static readonly Dictionary<int, Clip?> havingClips = [], havingLongClips = [];

    /// <summary>Notes that sound together make room for each other there.</summary>
    public static MixerGroup normalizeMixer => Mixer.Main.Chords;

    private Source Audio => Node.Get<Source>() ?? Node.Add(new Source());

    public static Clip? getClip(int pitch) => Find(havingClips, "InGame/Sounds/", pitch);

    public static Clip? getClip(MusicOctave octave, MusicScale scale, AccidentalType accidental) =>
        getClip(new ScorePitch(new(scale, accidental), octave).pitch);

    public static Clip? getLongClip(int pitch) => Find(havingLongClips, "InGame/Sounds/LongPiano/l_", pitch);

    public static void Sound(int pitch) => Instance._Sound(pitch);

    public static void SoundLong(int pitch) => Instance._SoundLong(pitch);

    /// <summary>On its own source: the note before is cut off.</summary>
    public void _Sound(int pitch) => Sound(getClip(pitch));

    public void _SoundLong(int pitch) => Sound(getLongClip(pitch));

    /// <summary>Plays a source for some seconds and lets it die away in some more.</summary>
    public void Play(Source source, float playTime, float decayTime) => StartRoutine(Decay(source, playTime, decayTime));

    public void Play(float playTime, float decayTime) => Play(Audio, playTime, decayTime);

    /// <summary>Reads the notes of a range ahead, without ever holding up a frame.</summary>
    public void load(int min, int max) => StartRoutine(Load(getClip, min, max));

    public void loadLong(int min, int max) => StartRoutine(Load(getLongClip, min, max));

    private static Clip? Find(Dictionary<int, Clip?> known, string path, int midi)
    {
        if (known.Count == 0)
            Game.Ended += known.Clear;
        if (known.TryGetValue(midi, out var clip))
            return clip;
        var name = ((Pitch)(midi - PitchExtension.MidiOfC4)).ToAudioClipName();
        clip = name.Length > 0 ? Resources.Load<Clip>(path + name) : null;
        if (clip == null)
            Log.Error($"the piano has no sample for MIDI {midi} {name}");
        return known[midi] = clip;
    }

    private static IEnumerator Load(Func<int, Clip?> get, int min, int max)
    {
        var began = Clock.Seconds;
        for (var pitch = min; pitch <= max; pitch++)
        {
            get(pitch);
            if (Clock.Seconds - began <= LoadingTime)
                continue;
            yield return null;
            began = Clock.Seconds;
        }
    }

    private static IEnumerator Decay(Source source, float playTime, float decayTime)
    {
        var volume = source.Volume;
        source.Stop();
        source.Play();
        yield return Wait.Seconds(playTime);
        for (var left = decayTime; left > 0; left -= Time.Delta)
        {
            source.Volume = volume * left / decayTime;
            yield return null;
        }

        source.Stop();
        source.Volume = volume;
    }

    private void Sound(Clip? clip)
    {
        Audio.Clip = clip;
        Audio.Stop();
        Audio.Play();
    }
}
