using System.Runtime.InteropServices;

namespace Noxa.Engine;

public static unsafe class Memory
{
    /// <summary>Collects all that nobody knows any more and hands the room back to the system. Takes a frame's time or two.</summary>
    public static void Sweep()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        if (FindInLinuxLibrary("malloc_trim") is { } trim) _ = ((delegate* unmanaged[Cdecl]<nuint, int>)trim)(0);
    }

    public static void SweepInBackground() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);

    /// <summary>
    /// Once a large block was freed, Linux's C library keeps all later ones of that size for itself, in each thread's own store: every
    /// picture that was ever unpacked would stay in memory. Naming that size also ends the library's own choice of how much free room it
    /// keeps for small blocks. The little that it starts with is less than a frame's: the driver's memory would be handed back and
    /// fetched anew in each.
    /// </summary>
    internal static void ReturnLargeBlocksAtOnce()
    {
        const int TrimThreshold = -1, MappingThreshold = -3, LargeBlock = 1 << 20, RoomToKeep = 32 << 20;
        if (FindInLinuxLibrary("mallopt") is not { } setOption) return;
        var set = (delegate* unmanaged[Cdecl]<int, int, int>)setOption;
        _ = set(MappingThreshold, LargeBlock);
        _ = set(TrimThreshold, RoomToKeep);
    }

    private static nint? FindInLinuxLibrary(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library)
        && NativeLibrary.TryGetExport(library, function, out nint found)
            ? found
            : null;
}
