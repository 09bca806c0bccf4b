/*
 * Reads the working set of this process and its peak from the system, and estimates texture memory
 * from the live textures. Both process getters go through UpdateUsage, which refreshes the shared
 * static values once the frame count has moved on. Sizes pass through ToKb on their way out, so
 * they are whole kilobytes.
 */
using System.Diagnostics;

namespace Noxa;

/// <summary>The memory of this process and of the machine, in kilobytes.</summary>
public static class MemoryUtil
{
    private static int LastMemoryUsedKb;
    private static int LastMemoryHighWatermarkKb;
    /// <summary>
    /// No frame has this number, so the first call reads the system even in frame 0.
    /// </summary>
    private static int LastCheckedFrame = -1;

    public static int GetMemoryUsedKb()
    {
        UpdateUsage();
        return LastMemoryUsedKb;
    }

    public static int GetMemoryHighWatermarkKb()
    {
        UpdateUsage();
        return LastMemoryHighWatermarkKb;
    }

    public static int GetTotalMemoryKb() => ToKb(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes);

    public static int GetEstimatedTextureMemoryUsedKb() =>
        ToKb(Texture.Live.Sum(texture => (long)ResourceUtils.CalculateTextureSizeBytes(texture)));

    public static void LogLoadedTextures()
    {
        // In bytes. Textures of 16 kilobytes or less are left out of the list, but still count in
        // the number and the total.
        const int leastListed = 16384;
        var textures =
            Texture.Live.Select(texture => (texture.Name, Bytes: (long)ResourceUtils.CalculateTextureSizeBytes(texture))).ToList();
        Logger.Log($"Loaded Textures ({textures.Count}):");
        foreach (var (name, bytes) in textures.Where(texture => texture.Bytes > leastListed).OrderByDescending(texture => texture.Bytes))
            Logger.Log($" - {name}: {ToKb(bytes)}kb");
        Logger.Log($"Total: {ToKb(textures.Sum(texture => texture.Bytes))}kb");
    }

    /// <summary>Asking the system is slow, and several callers ask in the same frame.</summary>
    private static void UpdateUsage()
    {
        if (LastCheckedFrame == Time.FrameCount) return;
        LastCheckedFrame = Time.FrameCount;
        using var process = Process.GetCurrentProcess();
        LastMemoryUsedKb = ToKb(process.WorkingSet64);
        LastMemoryHighWatermarkKb = ToKb(process.PeakWorkingSet64);
    }

    /// <summary>
    /// Rounds down, so 2047 bytes give 1. The cap comes before the cast, which would otherwise wrap
    /// huge sizes round to wrong numbers.
    /// </summary>
    private static int ToKb(long bytes) => (int)Math.Min(bytes / 1024, int.MaxValue);
}
