using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The hooks of <see cref="Living"/>, each named as its method is without "On".</summary>
[Flags]
internal enum Hooks
{
    None = 0,
    Create = 1,
    Enable = 2,
    Start = 4,
    FixedStep = 8,
    Update = 16,
    LateUpdate = 32,
    ChildrenChanged = 64,
    Pause = 128,
    Quit = 256,
    Disable = 512,
    Destroy = 1024,
}

/// <summary>Which hooks a class overrides, found once a class, so that idle things are never called.</summary>
internal static class HookTable
{
    private static readonly ConcurrentDictionary<Type, Hooks> Known = new();

    public static Hooks Of(Type type) => Known.GetOrAdd(type, static t =>
    {
        var found = Hooks.None;
        foreach (var hook in Enum.GetValues<Hooks>())
        {
            var method = t.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, hook == Hooks.Pause ? [typeof(bool)] : []);
            if (method != null && method.DeclaringType != typeof(Living))
                found |= hook;
        }

        return found;
    });
}
