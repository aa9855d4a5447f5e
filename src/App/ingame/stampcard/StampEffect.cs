using System.Collections;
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
        StartRoutine(Land(place, landed));
    }

    private IEnumerator Land(HanamaruStamp place, Action landed)
    {
        (Opacity, Scale) = (0, (1.8f, 1.8f));
        yield return Wait.Seconds(1);
        this.FadeTo(1, 0.15f);
        yield return this.ScaleTo(1, 0.18f, Ease.In);
        stampAudio.Play();
        yield return Wait.Seconds(0.9);
        this.MoveTo(place.At, 0.4f, Ease.InOut);
        yield return this.ScaleTo(place.Size.X / Size.X, 0.4f, Ease.InOut);
        place.PlayStampAnim();
        landed();
        Active = false;
    }
}
