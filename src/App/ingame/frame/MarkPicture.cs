using Engine;

namespace InGame.corvane2019;

/// <summary>
/// The mark of an answer, as big as a stamp: it is there while its node is active. A right one pops up like a flower,
/// a wrong one nods and lets the child go on.
/// </summary>
public sealed class MarkPicture : Image
{
    private readonly bool _isRight;
    private Vec2? _place;

    public MarkPicture(bool isRight)
        : base(isRight ? "mark/right" : "mark/wrong")
    {
        _isRight = isRight;
        Active = false;
        Size = (112, 112);
    }

    protected override void OnEnable()
    {
        if (_isRight)
        {
            (Scale, Turn) = ((0.4f, 0.4f), 20);
            this.ScaleTo(1, 0.26f, Ease.OutBack, onRealTime: true);
            this.TurnTo(0, 0.26f, Ease.OutBack, onRealTime: true);
            return;
        }

        var place = _place ??= At;
        At = place;
        _ = new Chain(this.MoveTo(place - (6, 0), 0.06f), this.MoveTo(place + (6, 0), 0.12f, Ease.InOut), this.MoveTo(place, 0.06f));
    }
}
