namespace Engine;

/// <summary>Recorded sound that clips are views of: a <see cref="Sample"/> in memory, or <see cref="Music"/> read while it plays.</summary>
public abstract class Recording
{
    /// <summary>Frames in a second.</summary>
    public required int Rate { get; init; }

    public required long Frames { get; init; }

    /// <summary>A reader of the frames from start to end, standing at the frame <paramref name="first"/> of that stretch.</summary>
    internal abstract FrameReader Open(long start, long end, long first);

    /// <summary>
    /// Reads a sound file (WAV or Ogg Vorbis). Long ones stay packed in memory and are decoded while they play,
    /// so a minute of music costs little more than a door bell.
    /// </summary>
    public static Recording Read(byte[] file)
    {
        using var sound = SoundFile.Open(file);
        if (sound.Frames > MostFramesUnpacked)
            return new Music(file) { Rate = sound.Rate, Frames = sound.Frames };
        return sound is WavFile { FirstShort: { } first }
            ? new Sample(file, first, sound.Channels) { Rate = sound.Rate, Frames = sound.Frames }
            : Sample.Read(sound);
    }

    private const long MostFramesUnpacked = 15 * Mixer.Rate;
}
