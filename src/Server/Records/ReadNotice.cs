using SQLite;

namespace FamilyServer;

/// <summary>A parent has opened a notice.</summary>
internal sealed class ReadNotice
{
    [Indexed("Once", 1, Unique = true)] public int ParentId { get; set; }

    [Indexed("Once", 2, Unique = true)] public int NoticeId { get; set; }
}
