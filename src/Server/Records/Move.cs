using SQLite;

namespace FamilyServer;

/// <summary>A family's data on its way from one device to another.</summary>
internal sealed class Move
{
    [PrimaryKey, AutoIncrement] public int Id { get; set; }

    [Indexed] public int ParentId { get; set; }

    public string Salt { get; set; } = "";
    public string PasswordHash { get; set; } = "";
    public MoveState State { get; set; }

    /// <summary>The account from which the data was fetched. It may fetch them again, should an answer have been lost.</summary>
    public int ReceiverId { get; set; }

    public DateTime ChangedAt { get; set; }
}
