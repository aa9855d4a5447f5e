using Engine;

/// <summary>Makes the button on which it sits stand for one child: its animal, its name, and a click that says whose it is.</summary>
public sealed class UserButton : Behaviour
{
    /// <summary>The text of a place that nobody has yet.</summary>
    public const string NOT_SET_USER = "11100";

    private string userId = "";

    public required Image icon { get; init; }

    public required Label userName { get; init; }

    /// <summary>What the animation squeezes.</summary>
    public required Node animRoot { get; init; }

    /// <summary>Gets the child's id.</summary>
    public Action<string>? OnClick { get; set; }

    private Button? MyButton => Node as Button;

    public void Show(string userId, string avatar, string userName)
    {
        this.userId = userId;
        this.userName.Text = NickName.Shown(userName);
        icon.Picture = Avatars.Round(avatar);
    }

    public void Lock()
    {
        if (MyButton is not { } button)
            return;
        icon.Active = false;
        userName.Text = LocalizationText.Get(NOT_SET_USER);
        button.Interactable = false;
    }

    public void IconAnim()
    {
        animRoot.Scale = Vec2.One;
        _ = new Chain(animRoot.ScaleTo((0.625f, 1.6f), 0.2f, Ease.OutBack), animRoot.ScaleTo((1.6f, 0.625f), 0.2f, Ease.OutBack), animRoot.ScaleTo(1, 0.1f));
    }

    protected override void OnCreate() => MyButton?.Clicked.Add(() => OnClick?.Invoke(userId));
}
