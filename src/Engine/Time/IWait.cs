namespace Engine;

/// <summary>Something that a routine can wait for.</summary>
public interface IWait
{
    bool IsOver { get; }
}
