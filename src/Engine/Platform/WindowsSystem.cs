using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>What Windows itself does for a program: it works without any library of the game's, and can tell that one is missing.</summary>
internal static partial class WindowsSystem
{
    public static bool SpeaksGerman
    {
        get
        {
            const int LanguageWithoutCountry = 0x3FF, German = 7;
            return (GetUserDefaultUILanguage() & LanguageWithoutCountry) == German;
        }
    }

    public static void ShowError(string title, string message)
    {
        const uint Error = 0x10, HoldsOtherWindows = 0x2000, ComesToFront = 0x10000;
        _ = MessageBoxW(0, message, title, Error | HoldsOtherWindows | ComesToFront);
    }

    /// <summary>Only a program that the player has just started may bring a window to the front, or let another program do it.</summary>
    public static void LetOthersComeToFront()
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
}
