using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Noxa;

/// <summary>How long the machine has been on, its sleep included. Nobody can set it.</summary>
internal static class Uptime
{
    /// <summary>The number by which the system knows this clock.</summary>
    private const int OnLinux = 7, OnMac = 4;

    public static TimeSpan Now
    {
        get
        {
            if (OperatingSystem.IsWindows()) return TimeSpan.FromMilliseconds(CountMilliseconds());
            bool isKnown = OperatingSystem.IsLinux() || OperatingSystem.IsMacOS();
            return isKnown && ReadClock(OperatingSystem.IsLinux() ? OnLinux : OnMac, out var time) == 0
                ? TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1000)
                : Stopwatch.GetElapsedTime(0);
        }
    }

    [DllImport("kernel32", EntryPoint = "GetTickCount64")]
    private static extern long CountMilliseconds();

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ReadClock(int clock, out Reading time);

    private readonly record struct Reading(long Seconds, long Nanoseconds);
}
