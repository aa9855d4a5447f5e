using Corvane2018.Lib;

namespace Corvane2018.Sequence;

/// <summary>The child that the last screen was about.</summary>
public sealed class SelectedUser : Singleton<SelectedUser>
{
    private string _id = "";

    /// <summary>The id of the child who plays now, or an empty text. The accounts fill this in.</summary>
    public static Func<string> CurrentUserId { get; set; } = () => "";

    /// <summary>The chosen place among the children, from 1.</summary>
    public int SlotNo { get; set; }

    /// <summary>The chosen child, else the one who plays now.</summary>
    public string ID { get => _id != "" ? _id : CurrentUserId(); set => _id = value; }
}
