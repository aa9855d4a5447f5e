/// <summary>A child of the family. The id also names the child's folder.</summary>
public sealed class AccAccountUser
{
    public AccAccountUser()
    {
    }

    public AccAccountUser(string user_id, int slot_no, string nickname, string avatar, long createdAt) =>
        (this.user_id, this.slot_no, this.nickname, this.avatar, this.createdAt) = (user_id, slot_no, nickname, avatar, createdAt);

    public string user_id { get; set; } = "";

    /// <summary>The child's place on the screen on which a child is chosen.</summary>
    public int slot_no { get; set; }

    public string nickname { get; set; } = "";

    public string avatar { get; set; } = "";

    /// <summary>Unix seconds of the last time the row was written.</summary>
    public long createdAt { get; set; }

    public bool Exists => !string.IsNullOrEmpty(nickname);

    /// <summary>The server calls a picture that was never chosen "00"; the first one stands in.</summary>
    public string Avatar => avatar == "00" ? "01" : avatar;

    public DateTime CreatedAt => createdAt.FromSecondsSinceUnixEpoch();
}
