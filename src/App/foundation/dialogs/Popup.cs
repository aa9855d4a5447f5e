using System.Collections;
using Engine;

/// <summary>What dialogs and windows share: they land, wait for the family, and leave once.</summary>
public abstract class Popup : Behaviour
{
    public const float animationTime = 0.5f;

    private Motion? _motion;

    public enum StateMachine
    {
        Init,
        Start,
        Update,
        Close,
        Finish,
    }

    public StateMachine state { get; private set; }

    /// <summary>Raised when it begins to leave. Its listeners last for one opening.</summary>
    public Signal buttonCloseEvent { get; } = new();

    /// <summary>Raised when it has left. Its listeners last for one opening.</summary>
    public Signal onFinishEvent { get; } = new();

    /// <summary>The part that grows and shrinks; without one it opens and closes at once.</summary>
    public Node? animationRoot { get; init; }

    public Button? closeButton { get; init; }

    public virtual void OnInitialize()
    {
        // opened again while it was leaving: whoever waits for that closing is told
        if (state == StateMachine.Close)
            onFinishEvent.Raise();
        state = StateMachine.Init;
        buttonCloseEvent.Clear();
        onFinishEvent.Clear();
        StopRoutines();
        StartRoutine(Open());
    }

    public virtual void OnClose()
    {
        if (state is StateMachine.Close or StateMachine.Finish)
            return;
        state = StateMachine.Close;
        buttonCloseEvent.Raise();
        StopRoutines();
        StartRoutine(Leave());
    }

    public virtual void OnFinish()
    {
        onFinishEvent.Raise();
        state = StateMachine.Finish;
        Node.Active = false;
    }

    protected override void OnCreate() => closeButton?.Clicked.Add(OnClose);

    /// <summary>It stands: the opening has ended.</summary>
    protected virtual void OnOpened() { }

    /// <summary>What else moves while it opens or leaves.</summary>
    protected virtual void Fade(bool isOpening) { }

    private IEnumerator Open()
    {
        if (animationRoot != null)
        {
            Fade(isOpening: true);
            animationRoot.Scale = Vec2.Zero;
            yield return Grow(1, Ease.InOutBounce);
        }

        state = StateMachine.Start;
        OnOpened();
        state = StateMachine.Update;
    }

    private IEnumerator Leave()
    {
        if (animationRoot != null)
        {
            Fade(isOpening: false);
            yield return Grow(0, Ease.InOutCirc);
        }

        OnFinish();
    }

    private Motion Grow(float to, Func<float, float> ease)
    {
        _motion?.Stop();
        return _motion = animationRoot!.ScaleTo(to, animationTime, ease, onRealTime: true);
    }
}
