using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>
/// The window's own line to a Wayland desktop. Once the desktop has ended, the window's libraries may ask a dead line for ever: whoever
/// calls them looks here first, and a game that they hold already is ended from here.
/// </summary>
internal sealed unsafe partial class DesktopLine : IDisposable
{
    private const int SecondsToHear = 3, SecondsToSave = 15;

    private readonly int number;
    private readonly Timer watch;
    private volatile int patience = SecondsToHear;
    private int secondsBroken;

    private DesktopLine(int number)
    {
        this.number = number;
        var second = TimeSpan.FromSeconds(1);
        watch = new Timer(_ => EndIfHeld(), null, second, second);
    }

    /// <summary>The libraries never connect anew, so a broken line stays so. Words from before the end may still wait in it.</summary>
    public bool IsBroken
    {
        get
        {
            const short HungUp = 0x10;
            var line = new Line(number, 0, 0);
            return Poll(&line, 1, 0) > 0 && (line.News & HungUp) != 0;
        }
    }

    /// <returns>None on any other desktop.</returns>
    public static DesktopLine? Find()
    {
        nint display = SDL_GetPointerProperty(SDL_GetGlobalProperties(), SDL_PROP_GLOBAL_VIDEO_WAYLAND_WL_DISPLAY_POINTER, 0);
        return display == 0 ? null : new DesktopLine(FindNumber(display));
    }

    /// <summary>The last frame is over, and a slow disk may need its time.</summary>
    public void LetSave() => patience = SecondsToSave;

    public void Dispose() => watch.Dispose();

    /// <summary>A kill is all that reaches such a thread. It harms no saved file, and the system then unlocks the folder.</summary>
    private void EndIfHeld()
    {
        if (!IsBroken || ++secondsBroken < patience) return;
        Logger.Log("The desktop has ended, and the game hangs on to it: it is ended, too.");
        Process.GetCurrentProcess().Kill();
    }

    [LibraryImport("libwayland-client.so.0", EntryPoint = "wl_display_get_fd")]
    private static partial int FindNumber(nint display);

    [LibraryImport("libc", EntryPoint = "poll")]
    private static partial int Poll(Line* lines, nuint count, int milliseconds);

    private readonly record struct Line(int Number, short Wanted, short News);
}
