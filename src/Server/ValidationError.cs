namespace FamilyServer;

/// <summary>One field that was not accepted.</summary>
internal sealed record ValidationError(string Code, string Message);
