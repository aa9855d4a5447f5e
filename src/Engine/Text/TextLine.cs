namespace Engine;

/// <summary>One line of a laid-out text: its chunks from <paramref name="First"/> up to, not including, <paramref name="End"/>.</summary>
internal readonly record struct TextLine(int First, int End);
