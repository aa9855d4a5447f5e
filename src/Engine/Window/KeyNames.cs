using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The keys by the names that the app uses.</summary>
internal static class KeyNames
{
    /// <summary>Nothing for a key that has no name.</summary>
    public static Key? Of(in SDL_KeyboardEvent key)
    {
        var name = (SDL_GetKeyName(key.key) ?? "").ToLowerInvariant();
        // the number pad is no other keyboard
        if (name.StartsWith("keypad ", StringComparison.Ordinal))
            name = name["keypad ".Length..];
        if (name == "enter")
            name = "return";
        if (name.Length == 0)
            return null;
        var command = OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL;
        return new Key(name, (key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, (key.mod & command) != 0, key.repeat);
    }
}
