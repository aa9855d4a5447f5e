namespace Preview;

/// <summary>A step that cannot be done as written; the message says why, and what would do.</summary>
public sealed class StepException(string message) : Exception(message);
