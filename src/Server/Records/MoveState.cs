namespace FamilyServer;

internal enum MoveState
{
    /// <summary>The sending device has an address to upload to.</summary>
    Begun,

    /// <summary>The archive is here; the sending device is locked.</summary>
    Ready,

    /// <summary>Another device has taken the data over.</summary>
    Taken,
}
