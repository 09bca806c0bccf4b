using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Noxa;

/// <summary>
/// How long this thread has worked, whatever else the machine does meanwhile. Where the system doesn't tell, the time that has
/// passed.
/// </summary>
internal static class ThreadClock
{
    private const int OfThread = 3;

    public static double Milliseconds => OperatingSystem.IsLinux() && ReadClock(OfThread, out var time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ReadClock(int clock, out Reading time);

    private readonly record struct Reading(long Seconds, long Nanoseconds);
}
