using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>A small Linux may lack libraries that a window needs.</summary>
internal static class LinuxPackages
{
    private static readonly (string Library, string Package)[] ForWindows =
        [("libX11.so.6", "libx11-6"), ("libXext.so.6", "libxext6"), ("libXrandr.so.2", "libxrandr2"), ("libGL.so.1", "libgl1")];

    private static readonly (string Library, string Package)[] ForPictures = [("libEGL.so.1", "libegl1")];

    /// <summary>
    /// What to install, in words for the player; none when all is there, or when there is no desktop to open a window on.
    /// </summary>
    /// <param name="isSeen">False for a window in memory, which needs no desktop.</param>
    public static string? FindRemedy(bool isSeen)
    {
        if (!OperatingSystem.IsLinux() || isSeen && !HasDesktop("DISPLAY") && !HasDesktop("WAYLAND_DISPLAY")) return null;
        var needed = isSeen ? ForWindows : ForPictures;
        string missing = string.Join(' ', needed.Where(it => !NativeLibrary.TryLoad(it.Library, out _)).Select(it => it.Package));
        return missing == ""
            ? null
            : PlainWords.Say(
                $"Some of the system’s libraries are missing. On Debian or Ubuntu, install them with: apt install {missing}",
                $"Dem System fehlen einige Bibliotheken. Unter Debian oder Ubuntu bringt sie: apt install {missing}");
    }

    private static bool HasDesktop(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
}
