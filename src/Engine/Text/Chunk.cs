namespace Engine;

/// <summary>What no line break may part: one letter, or a word with its reading.</summary>
/// <param name="First">Its first letter.</param>
/// <param name="End">The letter behind its last one.</param>
/// <param name="Reading">The number of its reading, or -1.</param>
/// <param name="Width">The wider one of word and reading.</param>
/// <param name="After">How well a line may end behind it.</param>
internal readonly record struct Chunk(int First, int End, int Reading, float Width, bool IsSpace, BreakKind After);
