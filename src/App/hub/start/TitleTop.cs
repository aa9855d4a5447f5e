using Engine;

namespace Corvane2018.StartMenu;

/// <summary>The app's sign and its name.</summary>
public sealed class TitleTop : Node
{
    private const float Flight = 0.8f;

    private readonly Node _sign;
    private readonly TitleName _name;

    public TitleTop()
        : base("top")
    {
        Fill = Rim.None;
        Children = [new Image("logo").Lies(268, 96, 236, 236).As(out _sign), new TitleName(("おとの", 534, 104), ("げきじょう", 534, 222)).As(out _name)];
    }

    /// <summary>The sign that hung before the curtain flies to its place here, and the letters of the name hop in beside it.</summary>
    public void Enter(Node sign)
    {
        _sign.Active = false;
        _name.Enter(wait: 0.45f);
        new Together(sign.MoveTo(_sign.At, Flight, Ease.InOut), sign.ScaleTo(_sign.Size.X / sign.Size.X, Flight, Ease.InOut)).Then(() =>
        {
            _sign.Active = true;
            sign.Destroy();
        });
    }
}
