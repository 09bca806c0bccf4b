/*
 * Translates SDL's keys and modifier masks into the engine's own. A key is sought among the
 * function keys, then in the table, then by its plain number; what none of them knows becomes
 * None.
 */
using SDL;

namespace Noxa.Engine;

/// <summary>The desktop's key numbers in the game's words.</summary>
internal static class Keys
{
    /// <summary>
    /// These codes lie beyond ASCII, so the lookup by number can't find them. Left and right
    /// modifiers share one result, and callers can't tell them apart.
    /// </summary>
    private static readonly Dictionary<SDL_Keycode, KeyCode> Named = new()
    {
        [SDL_Keycode.SDLK_UP] = KeyCode.Up,
        [SDL_Keycode.SDLK_DOWN] = KeyCode.Down,
        [SDL_Keycode.SDLK_RIGHT] = KeyCode.Right,
        [SDL_Keycode.SDLK_LEFT] = KeyCode.Left,
        [SDL_Keycode.SDLK_INSERT] = KeyCode.Insert,
        [SDL_Keycode.SDLK_HOME] = KeyCode.Home,
        [SDL_Keycode.SDLK_END] = KeyCode.End,
        [SDL_Keycode.SDLK_PAGEUP] = KeyCode.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = KeyCode.PageDown,
        [SDL_Keycode.SDLK_KP_ENTER] = KeyCode.Return,
        [SDL_Keycode.SDLK_AC_BACK] = KeyCode.Escape,
        [SDL_Keycode.SDLK_LSHIFT] = KeyCode.Shift,
        [SDL_Keycode.SDLK_RSHIFT] = KeyCode.Shift,
        [SDL_Keycode.SDLK_LCTRL] = KeyCode.Control,
        [SDL_Keycode.SDLK_RCTRL] = KeyCode.Control,
        [SDL_Keycode.SDLK_LALT] = KeyCode.Alt,
        [SDL_Keycode.SDLK_RALT] = KeyCode.Alt,
        [SDL_Keycode.SDLK_LGUI] = KeyCode.Command,
        [SDL_Keycode.SDLK_RGUI] = KeyCode.Command,
    };

    public static KeyCode From(SDL_Keycode key)
    {
        // Counts on both enums having F1 to F12 in unbroken order: F3 is F1 plus 2 in each.
        if (key is >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12) return KeyCode.F1 + (int)(key - SDL_Keycode.SDLK_F1);
        if (Named.TryGetValue(key, out var code)) return code;
        // Below 128 the same number is used in both enums, if KeyCode defines it. The limit keeps
        // larger SDL numbers from being taken for unrelated keys.
        return (uint)key < 128 && Enum.IsDefined((KeyCode)key) ? (KeyCode)key : KeyCode.None;
    }

    public static KeyModifiers From(SDL_Keymod held) =>
        (Any(held, SDL_Keymod.SDL_KMOD_SHIFT) ? KeyModifiers.Shift : 0)
        | (Any(held, SDL_Keymod.SDL_KMOD_CTRL) ? KeyModifiers.Control : 0)
        | (Any(held, SDL_Keymod.SDL_KMOD_ALT) ? KeyModifiers.Alt : 0)
        | (Any(held, SDL_Keymod.SDL_KMOD_GUI) ? KeyModifiers.Command : 0);

    /// <summary>
    /// A mask such as SDL_KMOD_SHIFT holds the left and right bits, so one shared bit is enough.
    /// </summary>
    private static bool Any(SDL_Keymod held, SDL_Keymod asked) => (held & asked) != 0;
}
