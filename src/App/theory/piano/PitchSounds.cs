using bresvaldiLib;
using Engine;

namespace InGame.corvane2018;

/// <summary>Plays single piano notes, each over those that still sound.</summary>
public sealed class PitchSounds : KobriSingletonNodeBehaviour<PitchSounds>
{
    private readonly Source _source = new() { Group = Mixer.Main.Chords };

    public void Play(Pitch pitch) => _source.PlayOneShot(KobriSoundController.getClip((int)pitch + PitchExtension.MidiOfC4));

    public void Rest() => _source.Stop();

    protected override void OnCreate() => Node.Add(_source);
}
