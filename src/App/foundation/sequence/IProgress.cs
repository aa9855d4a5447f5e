namespace Corvane2018.Sequence;

/// <summary>Hears how far a scene is on its way in or out, from 0 to 1.</summary>
public interface IProgress
{
    void Progress(float progress);
}
