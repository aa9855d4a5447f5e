namespace Engine;

/// <summary>Plays what a node can do, by names: <c>["wave"] = () => hand.TurnTo(20, 0.3f)</c>. One state at a time; each play begins from where things are.</summary>
public sealed class Animator : Behaviour
{
    private Motion? _motion;

    /// <summary>The motion of each state, made when the state is played.</summary>
    public Dictionary<string, Func<Motion>> States { get; init; } = [];

    /// <summary>The state that was played last.</summary>
    public string State { get; private set; } = "";

    public bool IsPlaying => _motion is { IsOver: false };

    /// <summary>Ends the state that is playing and begins this one. A routine can wait for what it gives.</summary>
    /// <param name="atEnd">Shows at once how it ends.</param>
    public Motion? Play(string state, bool atEnd = false)
    {
        _motion?.Stop();
        _motion = null;
        if (!States.TryGetValue(state, out var make))
        {
            Log.Error($"{Node.Path} has no state \"{state}\"");
            return null;
        }

        State = state;
        _motion = make();
        if (atEnd)
            _motion.Finish();
        return _motion;
    }

    protected internal override void OnDisable() => _motion?.Stop();
}
