namespace FamilyServer;

/// <summary>How much one family may ask for: far above what the app sends, far below what would hurt.</summary>
internal static class Limits
{
    public const int Body = 1 << 20;
    public const int Children = 100;
    public const int ScoresAtOnce = 100;
    public const int CodesAtOnce = 1000;
    public const int Name = 100;
    public const int Note = 1000;

    public const long Archive = 200L << 20;
    public const long ArchiveUnpacked = 1L << 30;
    public const int ArchiveFiles = 10_000;
}
