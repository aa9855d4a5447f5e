/*
 * Shows one place on the card either as an empty slot or as a flower that rocks without end.
 * Unvisible and PlayLoopAnim switch between the two, and PlayStampAnim adds sound and paper bits
 * to the second. Both switches stop the running routine first, so at most one rocking routine
 * turns the image.
 */
using System.Collections;
using Engine;

/// <summary>A place on the stamp card. A stamp on it rocks as long as the card is seen.</summary>
public sealed class HanamaruStamp : Node
{
    private readonly Image image = new("stamp/flower") { Fill = Rim.None }, _slot = new("stamp/slot") { Fill = Rim.None };
    private readonly Source stampAudio = new() { Clip = Resources.Load<Clip>("Se/stamp") };
    private readonly PaperBurst _bits = new();

    public HanamaruStamp()
        : base("stamp")
    {
        Size = (100, 100);
        Children = [_slot, image, _bits];
        Behaviours = [stampAudio];
    }

    public void Unvisible()
    {
        StopRoutines();
        (image.Active, _slot.Active) = (false, true);
    }

    public void PlayLoopAnim()
    {
        // Without this a second call would leave two endless routines pulling at the same image.
        StopRoutines();
        (image.Active, _slot.Active) = (true, false);
        StartRoutine(Rock());
    }

    /// <summary>A new one: it hits the card.</summary>
    public void PlayStampAnim()
    {
        PlayLoopAnim();
        stampAudio.Play();
        _bits.Play();
    }

    private IEnumerator Rock()
    {
        while (true)
        {
            // One round takes one and a half seconds: to one side, upright, to the other side,
            // upright.
            yield return Lean(1, 0.5f);
            yield return Lean(0, 0.25f);
            yield return Lean(-1, 0.5f);
            yield return Lean(0, 0.25f);
        }
    }

    /// <summary>
    /// A side of 1 or -1 means 15 degrees of Turn and 30 of TurnY; 0 is upright.
    /// </summary>
    private Tween Lean(float side, float seconds) => new(image, nameof(Turn), seconds, Ease.Out, () =>
    {
        // Starts from where the image stands, so a stopped flower goes on without a jump. From
        // Turn 15 to side 0, half the way gives 7.5 and 15 degrees.
        var from = image.Turn / 15;
        return share => (image.Turn, image.TurnY) = (15 * (from + ((side - from) * share)), 30 * (from + ((side - from) * share)));
    });
}
