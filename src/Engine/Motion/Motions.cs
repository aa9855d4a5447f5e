/*
 * Advances each motion that nothing else leads, then drops the finished ones. Tween.Play calls
 * Begin at its first step, so _pulling can grow while Run is still looping over _all.
 */
namespace Engine;

/// <summary>All motions that play by themselves.</summary>
internal sealed class Motions
{
    private readonly List<Motion> _all = [];
    private readonly List<Tween> _pulling = [];

    public void Add(Motion motion) => _all.Add(motion);

    public void Run()
    {
        // The count is taken once, so a motion added during a step waits for the next Run.
        for (int i = 0, count = _all.Count; i < count; i++)
        {
            var motion = _all[i];
            if (motion.IsLed)
                continue;
            try
            {
                motion.Advance(motion.OnRealTime ? Time.RealDelta : Time.Delta);
            }
            catch (Exception failure)
            {
                motion.Stop();
                Log.Error("a motion broke off", failure);
            }
        }

        _all.RemoveAll(static motion => motion.IsOver || motion.IsLed);
        _pulling.RemoveAll(static tween => !tween.IsPulling);
    }

    /// <summary>Two tweens never pull at the same value: the one that begins later has it.</summary>
    public void Begin(Tween newer)
    {
        foreach (var older in _pulling)
        {
            if (older.IsPulling && older.IsLike(newer))
                older.GiveWay();
        }

        // It joins only after the search, or it would match itself and give way.
        _pulling.Add(newer);
    }
}
