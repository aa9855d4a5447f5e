namespace Engine;

/// <summary>Leads one value of one node from where it is to where it shall be. A newer tween of the same value takes over.</summary>
public sealed class Tween : Motion
{
    private static readonly Action<float> Nothing = static _ => { };

    private readonly Node _node;
    private readonly string _value;
    private readonly float _duration;
    private readonly Func<float, float> _ease;
    private readonly Func<Action<float>> _begin;
    private Action<float>? _apply;
    private float _time;

    /// <param name="begin">Called when the motion begins: reads the present value and gives what sets it for a share of the way.</param>
    public Tween(Node node, string value, float duration, Func<float, float>? ease, Func<Action<float>> begin) =>
        (_node, _value, _duration, _ease, _begin) = (node, value, duration, ease ?? Ease.Out, begin);

    private protected override float Play(float seconds)
    {
        if (_node.IsGone)
        {
            Stop();
            return seconds;
        }

        if (_apply == null)
        {
            Game.Motions.Begin(this);
            _apply = _begin();
        }

        _time += seconds;
        _apply(_time >= _duration ? 1 : _ease(_time / _duration));
        return _time - _duration;
    }

    internal bool IsPulling => !IsOver && !_node.IsGone && _apply != Nothing;

    internal bool IsLike(Tween other) => _node == other._node && _value == other._value;

    /// <summary>Another tween has the value now. A chain or group still counts on the time of this one.</summary>
    internal void GiveWay()
    {
        if (IsLed)
            _apply = Nothing;
        else
            Stop();
    }
}
