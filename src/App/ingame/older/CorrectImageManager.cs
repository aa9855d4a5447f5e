/*
 * Shows one of two pictures with its clip for a given time; the caller must run showImg as a
 * routine, since the hiding comes after its wait.
 */
using System.Collections;
using Engine;

/// <summary>Shows and sounds whether something was right, for a while.</summary>
public sealed class CorrectImageManager : Behaviour
{
    public required Node correctImg { get; init; }

    public required Node incorrectImg { get; init; }

    public Clip? correctClip { get; init; }

    public Clip? incorrectClip { get; init; }

    public IEnumerator showImg(bool correct, float time = 1)
    {
        // Chosen once, so the picture hidden after the wait is the one shown before it.
        var (image, clip) = correct ? (correctImg, correctClip) : (incorrectImg, incorrectClip);
        var sound = Node.Need<Source>();
        sound.Clip = clip;
        image.Active = true;
        sound.Play();
        yield return Wait.Seconds(time);
        image.Active = false;
    }
}
