namespace Engine;

/// <summary>Sound that is made while it plays. Called on the audio thread: no allocation, no exception, at most one short lock.</summary>
public interface IFeed
{
    /// <summary>Fills all of the span with stereo frames.</summary>
    void Read(Span<float> stereo);
}
