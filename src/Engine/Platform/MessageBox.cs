using System.Runtime.InteropServices;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>Tells the player something outside the game; does nothing where no desktop can show it.</summary>
public static unsafe class MessageBox
{
    private const int LongestLine = 70;

    public static void Show(string title, string message)
    {
        if (OperatingSystem.IsWindows())
        {
            WindowsSystem.ShowError(title, message);
            return;
        }
        // Its plainest box asks this library for the screen's size, there or not.
        if (OperatingSystem.IsLinux() && !NativeLibrary.TryLoad("libXrandr.so.2", out _)) return;
        try
        {
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, Wrap(message), null);
        }
        catch (DllNotFoundException)
        {
            // What can't be shown stands on the console.
        }
    }

    /// <summary>Not every desktop breaks long lines.</summary>
    private static string Wrap(string message)
    {
        var lines = new StringBuilder();
        int length = 0;
        foreach (string word in message.Split(' '))
        {
            bool isFull = length > 0 && length + word.Length >= LongestLine;
            if (length > 0) lines.Append(isFull ? '\n' : ' ');
            lines.Append(word);
            length = (isFull ? 0 : length + 1) + word.Length;
        }
        return lines.ToString();
    }
}
