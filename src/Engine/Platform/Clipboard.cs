using SDL;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>Text shared with other programs; while there is no window it stays inside the game.</summary>
public static class Clipboard
{
    private static string own = "";

    public static string Text
    {
        get => HasDesktop ? SDL_GetClipboardText() ?? "" : own;
        set
        {
            own = value;
            if (HasDesktop) SDL_SetClipboardText(value);
        }
    }

    private static bool HasDesktop => (SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) & SDL_InitFlags.SDL_INIT_VIDEO) != 0;
}
