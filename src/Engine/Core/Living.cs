using System.Collections;

namespace Engine;

/// <summary>
/// What lives in the tree and hears of it: a node itself, or a behaviour on it.
/// The hooks are called in the order in which they stand here; only those that a class overrides cost anything.
/// </summary>
public abstract class Living
{
    internal Hooks Hooks { get; }

    internal bool WasCreated, WasStarted, IsAwaitingStart, IsEnabledNow;

    private protected Living() => Hooks = HookTable.Of(GetType());

    /// <summary>True from the moment of its destruction. Whoever keeps a reference across frames asks <see cref="LivingExtension.OrNone{T}"/>.</summary>
    public bool IsGone { get; internal set; }

    /// <summary>The node that this is, or on which it sits.</summary>
    public abstract Node Owner { get; }

    /// <summary>Whether its own hooks and its handling of touches are at work; what else is on the node, or below it, does not care.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (IsOnLiveNode)
                Game.Lives.SwitchTo(this, value);
        }
    } = true;

    /// <summary>Alive, enabled and on a node that is active in a loaded scene.</summary>
    public bool IsAtWork => IsEnabledNow && !IsGone;

    private protected abstract bool IsOnLiveNode { get; }

    /// <summary>Once, inside the call that first makes the node active in its tree; parents before children.</summary>
    protected internal virtual void OnCreate() { }

    protected internal virtual void OnEnable() { }

    /// <summary>Once, before the first frame's update; whatever built this has handed over its data by then.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>Every <see cref="Time.FixedStep"/> of scaled time.</summary>
    protected internal virtual void OnFixedStep() { }

    protected internal virtual void OnUpdate() { }

    /// <summary>After all updates, routines and tweens of the frame.</summary>
    protected internal virtual void OnLateUpdate() { }

    protected internal virtual void OnChildrenChanged() { }

    /// <summary>The window was hidden (true) or is back (false).</summary>
    protected internal virtual void OnPause(bool paused) { }

    protected internal virtual void OnQuit() { }

    protected internal virtual void OnDisable() { }

    protected internal virtual void OnDestroy() { }

    /// <summary>Runs up to its first wait at once. It ends with its node's activity; see <see cref="Routine"/> for what it may wait for.</summary>
    public Routine StartRoutine(IEnumerator steps) => Game.Routines.Start(Owner, steps);

    /// <summary>Runs awaited work for this node: it goes on on the main thread, is dropped when the node is gone, and a failure reaches the log.</summary>
    public void Run(Func<Task> work) => NodeContext.Run(Owner, work);

    public void StopRoutines() => Game.Routines.CutAll(Owner);
}

public static class LivingExtension
{
    /// <summary>The thing itself, or nothing when it has been destroyed meanwhile.</summary>
    public static T? OrNone<T>(this T? living)
        where T : Living => living is { IsGone: false } ? living : null;

    /// <summary>Names a part of a nested expression: <c>new Label { … }.As(out var title)</c>.</summary>
    public static T As<T>(this T living, out T named)
        where T : Living => named = living;
}
