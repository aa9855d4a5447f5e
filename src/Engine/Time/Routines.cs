/*
 * Start lets a routine go on at once, within the call, and Run resumes the whole list later.
 * CutAll only stops an owner's routines. They stay listed until the end of the next Run.
 */
using System.Collections;

namespace Engine;

/// <summary>All routines, resumed once a frame in the order in which they were started.</summary>
internal sealed class Routines
{
    private readonly List<Routine> _all = [];

    public Routine Start(Node owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.IsLive || owner.IsGone)
        {
            Log.Error($"{owner.Path} is not active: its routine does not start");
            routine.Stop();
            return routine;
        }

        _all.Add(routine);
        routine.GoOn();
        return routine;
    }

    public void Run()
    {
        // The count is taken first: a routine started during this pass has already gone on in
        // Start.
        for (int i = 0, count = _all.Count; i < count; i++)
            _all[i].GoOn();
        _all.RemoveAll(static routine => !routine.IsRunning);
    }

    public void CutAll(Node owner)
    {
        foreach (var routine in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_all))
        {
            if (routine.Owner == owner)
                routine.Stop();
        }
    }
}
