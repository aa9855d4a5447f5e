using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

[Flags]
internal enum Hooks
{
    None = 0,
    Start = 1,
    FixedStep = 2,
    Update = 4,
    LateUpdate = 8,
    ChildrenChanged = 16,
    Pause = 32,
    Quit = 64,
}

/// <summary>Which hooks a class overrides, found once a class, so that idle things are never called.</summary>
internal static class HookTable
{
    private static readonly ConcurrentDictionary<Type, Hooks> Known = new();

    private static readonly (Hooks Hook, string Method)[] Methods =
    [
        (Hooks.Start, nameof(Living.OnStart)), (Hooks.FixedStep, nameof(Living.OnFixedStep)), (Hooks.Update, nameof(Living.OnUpdate)),
        (Hooks.LateUpdate, nameof(Living.OnLateUpdate)), (Hooks.ChildrenChanged, nameof(Living.OnChildrenChanged)),
        (Hooks.Pause, nameof(Living.OnPause)), (Hooks.Quit, nameof(Living.OnQuit)),
    ];

    public static Hooks Of(Type type) => Known.GetOrAdd(type, static t =>
    {
        var found = Hooks.None;
        foreach (var (hook, method) in Methods)
        {
            var m = t.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
            if (m!.DeclaringType != typeof(Living))
                found |= hook;
        }

        return found;
    });
}
