namespace Engine;

/// <summary>All motions that play by themselves.</summary>
internal sealed class Motions
{
    private readonly List<Motion> _all = [];

    public bool Any => _all.Count > 0;

    public void Add(Motion motion) => _all.Add(motion);

    /// <summary>A chain or group leads these from now on.</summary>
    public void Take(Motion[] parts)
    {
        foreach (var part in parts)
            _all.Remove(part);
    }

    public void Run()
    {
        for (int i = 0, count = _all.Count; i < count; i++)
        {
            try
            {
                _all[i].Advance(_all[i].OnRealTime ? Time.RealDelta : Time.Delta);
            }
            catch (Exception failure)
            {
                _all[i].Stop();
                Log.Error("a motion broke off", failure);
            }
        }

        _all.RemoveAll(static motion => motion.IsOver);
    }

    /// <summary>Two tweens never pull at the same value: the one that begins later has it.</summary>
    public void TakeOver(Tween newer, Node node, string value)
    {
        foreach (var motion in _all)
        {
            if (motion != newer && motion is Tween older && older.Leads(node, value))
                older.Stop();
        }
    }
}
