/*
 * Brings the game down on purpose, either by ending the process at once or through a routine that
 * takes one more block at each step until 2 GB are held.
 */
using System.Collections;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugGameCrasher : Component, IDebugSection
{
    /// <summary>
    /// 2048 blocks of 1 &lt;&lt; 20 bytes, or 1 MB each, make 2 GB.
    /// </summary>
    private const int Blocks = 2048, BlockBytes = 1 << 20, BlocksBetweenReports = 16;
    private const string Reason = "A tester has crashed the game.";

    /// <summary>
    /// Keeps the blocks reachable, so that the garbage collector can't take them back.
    /// </summary>
    private readonly List<byte[]> blocks = [];

    public Node[] Furnish() => [Deeds(Drastic("Crash", VirtualNullDereference), Drastic("Use up 2 GB", OutOfMemory))];

    /// <summary>No handler runs after a forced crash, so the report comes first.</summary>
    public static void VirtualNullDereference()
    {
        Crashlytics.Instance?.Report(Reason, fatal: true);
        Environment.FailFast(Reason);
    }

    public void OutOfMemory() => StartRoutine(Allocate());

    private IEnumerator Allocate()
    {
        for (int i = 0; i < Blocks; i++)
        {
            blocks.Add(new byte[BlockBytes]);
            // The system hands out only what is written to.
            Array.Fill(blocks[^1], byte.MaxValue);
            // Reports come at 0, 16, 32 and so on up to 2032.
            if (i % BlocksBetweenReports == 0) Report($"{i} of {Blocks} MB are in use.");
            yield return null;
        }
        Logger.Log("Allocated 2 GB of memory. If this didn't crash, you don't have memory issues.");
        Report("The game holds 2 GB until this panel closes.");
    }
}
