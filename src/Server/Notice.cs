namespace FamilyServer;

/// <summary>News for parents.</summary>
internal sealed record Notice(int Id, string Title, string Body, DateOnly Day);
