using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>What Windows itself does for a program: it works without any library of the game's, and can tell that one is missing.</summary>
public static partial class WindowsSystem
{
    internal static bool SpeaksGerman
    {
        get
        {
            const int LanguageWithoutCountry = 0x3FF, German = 7;
            return (GetUserDefaultUILanguage() & LanguageWithoutCountry) == German;
        }
    }

    /// <summary>
    /// Whoever types a command sees what the program answers, although it opens no console of its own. Call it before anything is written,
    /// and never for a game in its window: who joins a console ends with it.
    /// </summary>
    public static void JoinConsole()
    {
        const int OfParent = -1;
        // The prompt stands there again already.
        if (AttachConsole(OfParent) && !Console.IsOutputRedirected) Console.WriteLine();
    }

    internal static void ShowError(string title, string message)
    {
        const uint Error = 0x10, HoldsOtherWindows = 0x2000, ComesToFront = 0x10000;
        _ = MessageBoxW(0, message, title, Error | HoldsOtherWindows | ComesToFront);
    }

    /// <summary>Only a program that the player has just started may bring a window to the front, or let another program do it.</summary>
    internal static void LetOthersComeToFront()
    {
        const int Anybody = -1;
        AllowSetForegroundWindow(Anybody);
    }

    [LibraryImport("kernel32")]
    private static partial ushort GetUserDefaultUILanguage();

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string caption, uint type);

    [LibraryImport("user32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllowSetForegroundWindow(int process);

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);
}
