namespace Engine;

/// <summary>
/// Hands out the frames of a clip, counted from its start and running on past its end: whoever loops
/// just keeps reading. Frames before the start are silence.
/// </summary>
public abstract class FrameReader : IDisposable
{
    /// <summary>On the audio thread: fills all of <paramref name="stereo"/>, with silence where nothing is there yet.</summary>
    public abstract void Read(long from, Span<float> stereo);

    public virtual void Dispose()
    {
    }
}
