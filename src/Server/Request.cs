namespace FamilyServer;

/// <summary>What a client asks.</summary>
/// <param name="Address">The whole address as the client wrote it: answers that name an address stay on its host.</param>
/// <param name="Authorization">The header of that name, if there is one.</param>
public sealed record Request(string Method, Uri Address, string? Authorization, Stream Body);
