namespace Engine;

/// <summary>Calls the hooks of everything alive, in the order that <see cref="Living"/> promises.</summary>
internal sealed class Lives
{
    private readonly HookedList _updates = new(), _lateUpdates = new(), _fixedSteps = new();
    private readonly Queue<Living> _toStart = new();
    private readonly List<Living> _doomed = [];

    /// <summary>A node's own switch was turned, or it came into a live tree or out of it.</summary>
    public void Switch(Node node, bool on)
    {
        if (on)
            WakeTree(node);
        else
            SleepTree(node);
    }

    /// <summary>A behaviour was added to a live node.</summary>
    public void Wake(Living living)
    {
        Create(living);
        Enable(living);
    }

    /// <summary>The switch of one living thing was turned while its node is live.</summary>
    public void SwitchTo(Living living, bool on)
    {
        if (on)
            Enable(living);
        else
            Disable(living);
    }

    public void RunStarts()
    {
        // what a start hook makes is started too, before any update
        while (_toStart.TryDequeue(out var living))
        {
            if (living.WasStarted || living.IsGone)
                continue;
            if (!living.IsEnabledNow)
            {
                // switched off before its start: it starts when it is next enabled
                living.IsAwaitingStart = false;
                continue;
            }

            living.WasStarted = true;
            Call(living, Hooks.Start);
        }
    }

    public void RunFixedSteps() => _fixedSteps.Call(Hooks.FixedStep);

    public void RunUpdates() => _updates.Call(Hooks.Update);

    public void RunLateUpdates() => _lateUpdates.Call(Hooks.LateUpdate);

    public void Doom(Living living) => _doomed.Add(living);

    /// <summary>End of the frame: runs the last hooks of all that was destroyed, also by those hooks themselves.</summary>
    public void BuryDoomed()
    {
        for (var i = 0; i < _doomed.Count; i++)
        {
            if (_doomed[i] is Node node)
                Bury(node);
            else
                End(_doomed[i]);
        }

        _doomed.Clear();
        _updates.Compact();
        _lateUpdates.Compact();
        _fixedSteps.Compact();
    }

    public void Bury(Node node)
    {
        SleepTree(node);
        EndTree(node);
    }

    public void TellChildrenChanged(Node? node)
    {
        if (node is not { IsLive: true, IsGone: false })
            return;
        Call(node, Hooks.ChildrenChanged);
        foreach (var behaviour in node.Behaviours)
            Call(behaviour, Hooks.ChildrenChanged);
    }

    /// <summary>Pause and quit reach everything that is at work now, also what one of those told switches off.</summary>
    public void Tell(Hooks hook, bool paused = false)
    {
        foreach (var living in Scenes.FindAll<Living>().FindAll(living => living.IsEnabledNow))
            Call(living, hook, paused);
    }

    /// <summary>A hook that fails is a line in the log, and everybody else goes on.</summary>
    private static void Call(Living living, Hooks hook, bool paused = false)
    {
        if ((living.Hooks & hook) == 0)
            return;
        try
        {
            switch (hook)
            {
                case Hooks.Create: living.OnCreate(); break;
                case Hooks.Enable: living.OnEnable(); break;
                case Hooks.Start: living.OnStart(); break;
                case Hooks.FixedStep: living.OnFixedStep(); break;
                case Hooks.Update: living.OnUpdate(); break;
                case Hooks.LateUpdate: living.OnLateUpdate(); break;
                case Hooks.ChildrenChanged: living.OnChildrenChanged(); break;
                case Hooks.Pause: living.OnPause(paused); break;
                case Hooks.Quit: living.OnQuit(); break;
                case Hooks.Disable: living.OnDisable(); break;
                case Hooks.Destroy: living.OnDestroy(); break;
            }
        }
        catch (Exception failure)
        {
            Log.Error($"{living.GetType().Name} on {living.Owner.Path}, {hook}", failure);
        }
    }

    private void WakeTree(Node node)
    {
        if (node.IsLive || node.IsGone || !node.Active)
            return;
        node.IsLive = true;
        Create(node);
        foreach (var behaviour in node.Behaviours)
            Create(behaviour);
        if (node.IsLive)
            Enable(node);
        foreach (var behaviour in node.Behaviours)
        {
            if (node.IsLive)
                Enable(behaviour);
        }

        foreach (var child in node.Children)
        {
            // a hook above may have switched things off or moved them meanwhile
            if (node.IsLive && child.Parent == node)
                WakeTree(child);
        }
    }

    private void SleepTree(Node node)
    {
        if (!node.IsLive)
            return;
        node.IsLive = false;
        Game.Routines.CutAll(node);
        foreach (var behaviour in node.Behaviours)
        {
            if (!node.IsLive)
                Disable(behaviour);
        }

        if (!node.IsLive)
            Disable(node);
        foreach (var child in node.Children)
        {
            // here too a hook may have changed its mind, or moved the child away
            if (!node.IsLive && child.Parent == node)
                SleepTree(child);
        }
    }

    private void EndTree(Node node)
    {
        foreach (var child in node.Children)
            EndTree(child);
        foreach (var behaviour in node.Behaviours)
            End(behaviour);
        End(node);
    }

    private void End(Living living)
    {
        living.IsGone = true;
        Disable(living);
        if (!living.WasCreated)
            return;
        living.WasCreated = false;
        Call(living, Hooks.Destroy);
    }

    private static void Create(Living living)
    {
        if (living.WasCreated || living.IsGone)
            return;
        living.WasCreated = true;
        Call(living, Hooks.Create);
    }

    private void Enable(Living living)
    {
        if (living.IsEnabledNow || living.IsGone || !living.Enabled)
            return;
        living.IsEnabledNow = true;
        Call(living, Hooks.Enable);
        if (!living.IsEnabledNow)
            return;
        if ((living.Hooks & Hooks.Start) == 0)
        {
            living.WasStarted = true;
        }
        else if (!living.WasStarted && !living.IsAwaitingStart)
        {
            living.IsAwaitingStart = true;
            _toStart.Enqueue(living);
        }

        if ((living.Hooks & Hooks.Update) != 0)
            _updates.Add(living);
        if ((living.Hooks & Hooks.LateUpdate) != 0)
            _lateUpdates.Add(living);
        if ((living.Hooks & Hooks.FixedStep) != 0)
            _fixedSteps.Add(living);
    }

    private static void Disable(Living living)
    {
        if (!living.IsEnabledNow)
            return;
        living.IsEnabledNow = false;
        Call(living, Hooks.Disable);
    }

    /// <summary>Those that want one hook every frame, in the order in which they were enabled.</summary>
    private sealed class HookedList
    {
        private readonly List<Living> _all = [];
        private readonly HashSet<Living> _members = [];

        public void Add(Living living)
        {
            if (_members.Add(living))
                _all.Add(living);
        }

        public void Call(Hooks hook)
        {
            for (int i = 0, count = _all.Count; i < count; i++)
            {
                if (_all[i].IsAtWork && _all[i].WasStarted)
                    Lives.Call(_all[i], hook);
            }
        }

        /// <summary>Forgets the switched-off ones, at the end of the frame, when nobody walks through the list.</summary>
        public void Compact()
        {
            var kept = 0;
            for (var i = 0; i < _all.Count; i++)
            {
                if (_all[i].IsEnabledNow)
                    _all[kept++] = _all[i];
                else
                    _members.Remove(_all[i]);
            }

            _all.RemoveRange(kept, _all.Count - kept);
        }
    }
}
