using Engine;

/// <summary>Plays one sound, as often and as quickly as it is asked.</summary>
public sealed class PlayOneSE : Behaviour
{
    private Source? _source;

    public Clip? Se { get; init; }

    private Source SoundSE => _source ??= Node.Need<Source>();

    public void SE() => SoundSE.PlayOneShot(Se);

    public void VolumeUp() => SoundSE.Volume = 1;

    public void VolumeDown() => SoundSE.Volume = 0.8f;

    public void StopBGM() => SoundSE.Stop();
}
