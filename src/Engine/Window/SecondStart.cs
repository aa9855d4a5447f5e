using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Who starts the app again means the window that is open already: perhaps it is minimised, or lies behind others.</summary>
public sealed class SecondStart : IDisposable
{
    private const string Bell = ".start";

    private readonly FileSystemWatcher? _watcher;

    /// <summary>Listens for those whom <see cref="Folders.Claim"/> has refused.</summary>
    internal SecondStart()
    {
        try
        {
            _watcher = new FileSystemWatcher(Folders.Data, Bell) { EnableRaisingEvents = true };
            _watcher.Created += static (_, _) => Wake();
        }
        catch (Exception missing) when (missing is IOException or ArgumentException)
        {
            Log.Line("a second start will not be heard: " + missing.Message);
        }
    }

    /// <summary>The event that asks for the window.</summary>
    internal const SDL_EventType Asked = SDL_EventType.SDL_EVENT_USER;

    /// <summary>Asks the app that has the data to show its window.</summary>
    public static void Ring()
    {
        var bell = Path.Combine(Folders.Data, Bell);
        File.Delete(bell);
        File.WriteAllText(bell, "");
        File.Delete(bell);
    }

    public void Dispose() => _watcher?.Dispose();

    private static unsafe void Wake()
    {
        SDL_Event asked = default;
        asked.type = (uint)Asked;
        SDL_PushEvent(&asked);
    }
}
