using Engine;

/// <summary>One of the players on the stage. It breathes, and hops when something begins.</summary>
public sealed class Figure : Node
{
    private const double Breath = 2.4;

    private readonly float _early;

    /// <param name="early">Seconds by which it is ahead of the others, who would else breathe like soldiers.</param>
    public Figure(string picture, float early)
        : base(System.IO.Path.GetFileName(picture))
    {
        _early = early;
        Pivot = (0.5f, 0);
        Add(new Image(picture) { Fill = Rim.None });
    }

    public Figure Stands(float x, float y, float width, float height)
    {
        (Size, At) = ((width, height), Places.From(x + (width / 2), y + height));
        return this;
    }

    public void Hop(float wait)
    {
        var floor = At;
        _ = new Chain(new Pause(wait), this.MoveTo(floor + (0, 34), 0.16f), this.MoveTo(floor, 0.2f, Ease.In));
    }

    protected override void OnUpdate() => Scale = (1, 1 + (0.0075f * (1 - (float)Math.Cos((Time.Now + _early) / Breath * Math.Tau))));
}
