/// <summary>The child who plays.</summary>
public static class CurrentUser
{
    /// <summary>Nothing (null) before a child is chosen; the screens of a play never ask then.</summary>
    public static UserInfo Info => Account.Instance.User!;
}
