/*
 * Keeps timers in a list and rings those that are due whenever Run is called, so callbacks run
 * inside that call and follow Time.Now.
 */
namespace Engine;

/// <summary>Scaled time as a <see cref="TimeProvider"/>: timers of observable streams ring inside the frame loop.</summary>
internal sealed class EngineTime : TimeProvider
{
    private readonly List<Timer> _timers = [];

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => (long)(Time.Now * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddTicks(GetTimestamp());

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(callback, state);
        _timers.Add(timer);
        timer.Change(dueTime, period);
        return timer;
    }

    internal void Run()
    {
        // Timers created by a callback wait for the next Run; disposed ones are removed only after
        // the loop, which keeps the indices valid.
        for (int i = 0, count = _timers.Count; i < count; i++)
            _timers[i].Ring(Time.Now);
        _timers.RemoveAll(static timer => timer.IsGone);
    }

    private sealed class Timer(TimerCallback callback, object? state) : ITimer
    {
        private double _due = double.PositiveInfinity, _period;

        public bool IsGone { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            // A negative due time, such as Timeout.InfiniteTimeSpan, means that the timer does not
            // ring until changed again.
            _due = dueTime < TimeSpan.Zero ? double.PositiveInfinity : Time.Now + dueTime.TotalSeconds;
            _period = period.TotalSeconds;
            return !IsGone;
        }

        public void Ring(double now)
        {
            if (IsGone || now < _due - 1e-6)
                return;
            // Counted from the due time, not from now, so delays don't add up: due at 1.0 with
            // period 0.5 and rung at 1.02, it is next due at 1.5. Set before the callback, so that
            // a Change made there holds.
            _due = _period > 0 ? _due + _period : double.PositiveInfinity;
            callback(state);
        }

        public void Dispose() => IsGone = true;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
