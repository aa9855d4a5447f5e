/*
 * Glides a scroll view sideways by a fixed share of its way, or locks it against dragging. Buttons
 * are wired up on creation, and each may be missing. A glide runs as a routine over several
 * frames; IsMoving is set meanwhile, so that further moves and lock switches are ignored until it
 * ends.
 */
using System.Collections;
using Engine;

namespace InGame.corvane2018;

/// <summary>Moves a view along its keyboard: two buttons glide, a lock keeps fingers from dragging it.</summary>
public sealed class KeyboardScroller : Behaviour
{
    private const float Seconds = 0.2f;

    public required ScrollView View { get; init; }

    public IconButton? Left { get; init; }

    public IconButton? Right { get; init; }

    public IconButton? Lock { get; init; }

    /// <summary>How far one glide goes, as a share of the whole way.</summary>
    public float Step { get; init; } = 0.225f;

    public bool IsMoving { get; private set; }

    public void SwitchLock()
    {
        if (IsMoving)
            return;
        View.Draggable = !View.Draggable;
        ShowLock();
    }

    public void Move(bool isPlus)
    {
        // Position runs from 0 at the left to 1 at the right; within 0.0001 of the end aimed at,
        // no glide starts.
        if (!IsMoving && MathF.Abs(View.Position.X - (isPlus ? 1 : 0)) > 1e-4f)
            StartRoutine(Glide(isPlus ? Step : -Step));
    }

    protected override void OnCreate()
    {
        Left?.Clicked.Add(() => Move(isPlus: false));
        Right?.Clicked.Add(() => Move(isPlus: true));
        Lock?.Clicked.Add(SwitchLock);
        ShowLock();
    }

    private IEnumerator Glide(float way)
    {
        Rest(true);
        var from = View.Position.X;
        for (var time = Time.Delta; time < Seconds; time += Time.Delta)
        {
            Show(from + (way * time / Seconds));
            yield return null;
        }

        // The loop stops short of the full time, so this step lands exactly: from 0.5 to 0.725
        // with the usual Step. From 0.9 it is clamped to 1.
        Show(from + way);
        Rest(false);
    }

    private void Show(float place) => View.Position = (Math.Clamp(place, 0, 1), View.Position.Y);

    private void Rest(bool isMoving)
    {
        IsMoving = isMoving;
        foreach (var button in new[] { Left, Right, Lock })
            button?.Interactable = !isMoving;
    }

    /// <summary>Orange while the view is locked.</summary>
    private void ShowLock()
    {
        if (Lock == null)
            return;
        Lock.Kind = View.Draggable ? PaperKind.Plain : PaperKind.Orange;
        Lock.Icon = View.Draggable ? "unlock" : "lock";
    }
}
