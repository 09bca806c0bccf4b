using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>The pointer that the system draws over the window.</summary>
public static class SystemCursor
{
    public static bool IsVisible
    {
        get => SDL_CursorVisible();
        set => _ = value ? SDL_ShowCursor() : SDL_HideCursor();
    }
}
