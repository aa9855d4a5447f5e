namespace Workshop;

/// <summary>The npm packages are not here and could not be fetched. The message says what to do.</summary>
public sealed class MissingPackagesException(string message) : Exception(message);
