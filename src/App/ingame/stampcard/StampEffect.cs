using Engine;

/// <summary>The day's stamp: it comes down large on the middle of the card, and then goes to its place.</summary>
public sealed class StampEffect : Node
{
    private readonly Source stampAudio = new() { Clip = Resources.Load<Clip>("Se/stamp") };

    public StampEffect()
        : base("stampEffect")
    {
        Active = false;
        Size = (300, 300);
        Children = [new Image("stamp/flower") { Fill = Rim.None }];
        Behaviours = [stampAudio];
    }

    /// <param name="landed">Called when it lies there.</param>
    public void PlayStampAnim(HanamaruStamp place, Action landed)
    {
        Active = true;
        (Opacity, Scale) = (0, (1.8f, 1.8f));
        _ = new Chain(
            new Pause(1),
            new Together(this.FadeTo(1, 0.15f), this.ScaleTo(1, 0.18f, Ease.In)),
            new Call(() => stampAudio.Play()),
            new Pause(0.9f),
            new Together(this.MoveTo(place.At, 0.4f, Ease.InOut), this.ScaleTo(place.Size.X / Size.X, 0.4f, Ease.InOut)),
            new Call(() =>
            {
                Active = false;
                place.PlayStampAnim();
                landed();
            }));
    }
}
