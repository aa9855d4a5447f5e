/*
 * Stacks a box back, the avatar, a round plus mark, a box front and a name label, in that order,
 * so that animal and plus sit between back and front. The constructor builds them all once and
 * keeps the three changeable ones in fields; the other methods only alter those.
 */
using Engine;

namespace Tavik.Renewal;

/// <summary>A box at the theatre with a child's animal in it and the name on its front.</summary>
public sealed class UserIcon : Node
{
    private readonly Image _avatar;
    private readonly Node _free;
    private readonly Label _text;

    public UserIcon()
        : base("userIcon")
    {
        Size = (240, 340);
        Children =
        [
            new Image("stage/box-back") { Fill = Rim.None },
            new Image { Name = "avatar", Size = (200, 200), At = (0, 30) }.As(out _avatar),
            new Node("free")
            {
                Active = false,
                At = (0, 30),
                Children =
                [
                    new Box(Palette.PaperEdge) { Size = (96, 96), Radius = 48, At = (0, -6) },
                    new Box(Palette.Paper) { Size = (96, 96), Radius = 48 },
                    new Image("icon/plus") { Size = (56, 56) },
                ],
            }.As(out _free),
            new Image("stage/box-front") { Fill = Rim.None },
            new Label { Name = "name", Size = (164, 46), At = (0, -109), Style = Look.Button with { Size = 32 }, Wraps = false, LeastSize = 18 }.As(out _text),
        ];
    }

    public void SetAvatar(string avatar) => _avatar.Picture = Avatars.Bust(avatar);

    /// <summary>A new animal comes up in its box.</summary>
    public void Greet()
    {
        // Starts 60 below the resting place and overshoots it a little. The end of the move has to
        // match the avatar's place in the constructor.
        _avatar.At = (0, -30);
        _avatar.MoveTo((0, 30), 0.3f, Ease.OutBack);
    }

    public void SetText(string text) => _text.Text = NickName.Shown(text);

    /// <summary>Nobody sits here yet.</summary>
    public void ShowFree()
    {
        // Only the mark and the name change here; the avatar keeps its picture.
        _free.Active = true;
        SetText("はじめて");
    }
}
