/*
 * Puts an avatar, a name and a sign on a wide button and adds a UserButton that is given the first
 * two. The scene passes that UserButton on to the presenter, while the row itself only follows its
 * widget state.
 */
using Corvane2018.BGM;
using Engine;

/// <summary>A wide button with a child's animal and name; without a child it only says that the place is free.</summary>
public sealed class UserRow : Button
{
    private readonly Image _avatar, _sign;
    private readonly Label _name;

    public UserRow(int place)
        : base("row" + place)
    {
        Kind = PaperKind.Plain;
        Radius = 32;
        Clicked.Add(() => ButtonSounds.Play(ButtonSeType.OK));
        On =
        [
            new Image { Name = "avatar", Size = (108, 108), At = (-202, 0) }.As(out _avatar),
            new Label { Name = "name", Size = (300, 100), At = (26, 0), Style = Look.Title with { Size = 40, Align = TextAnchor.MiddleLeft }, Wraps = false, LeastSize = 24 }.As(out _name),
            new Image("icon/next") { Size = (44, 44), At = (226, 0) }.As(out _sign),
        ];
        // Has to follow the list above, which assigns _avatar and _name.
        User = Add(new UserButton { icon = _avatar, userName = _name, animRoot = _avatar });
    }

    public UserButton User { get; }

    protected override void OnStateChanged(WidgetState state, bool instant)
    {
        base.OnStateChanged(state, instant);
        // Disabled stands for a free place. Picture and opacity are set in both cases, so a row
        // that is enabled again loses the plus and the paleness.
        var isFree = state == WidgetState.Disabled;
        _sign.Picture = Resources.Load<Picture>(isFree ? "icon/plus" : "icon/next");
        _sign.Opacity = _name.Opacity = isFree ? 0.5f : 1;
    }
}
