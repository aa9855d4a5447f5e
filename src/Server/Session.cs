namespace FamilyServer;

/// <summary>A signed-in parent. The code lives here and nowhere else: the database knows only its hash.</summary>
internal sealed record Session(int ParentId, string ParentCode);
