/*
 * Turns the recorded commands into batches, runs of indices that share a texture, a clip and a way
 * of mixing. Arrange does this once until Clear resets the list; Batches, Indices and ClipOf
 * describe the frame only after it, and nothing may be added in between. Sorting moves indices,
 * while the vertices stay where they were added. LooksLike compares two lists that have both been
 * arranged.
 */
using System.Runtime.InteropServices;

namespace Noxa.Engine;

public sealed partial class DrawList
{
    private readonly KeySorter sorter = new();
    private DrawCommand[] batches = new DrawCommand[64];
    private int[] sortedIndices = new int[8192];
    private int batchCount;
    private bool isArranged;

    internal ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

    /// <summary>Corners in the order of drawing, after <see cref="Arrange"/>.</summary>
    internal ReadOnlySpan<int> Indices => sortedIndices.AsSpan(0, indexCount);

    internal ReadOnlySpan<DrawCommand> Batches => batches.AsSpan(0, batchCount);

    internal Rect ClipOf(in DrawCommand batch) => clips[batch.Clip];

    /// <summary>Sorts everything and joins what can be drawn at once.</summary>
    internal void Arrange()
    {
        if (isArranged) return;
        isArranged = true;
        batchCount = 0;
        // The keys came in rising order, so the indices already lie as they are drawn. Swapping
        // the arrays saves a copy; the other one is filled afresh after the next Clear.
        if (isInOrder)
        {
            (indices, sortedIndices) = (sortedIndices, indices);
            foreach (ref readonly var command in commands.AsSpan(0, commandCount)) AddToBatches(in command, command.FirstIndex);
            return;
        }
        // The old content may go, since the loop below writes all indexCount places again.
        if (sortedIndices.Length < indexCount) sortedIndices = new int[indices.Length];
        int next = 0;
        foreach (int place in sorter.Sort(commands.AsSpan(0, commandCount)))
        {
            ref readonly var command = ref commands[place];
            // Indices are packed without gaps in sorted order: three commands of 6 indices start
            // at 0, 6 and 12, wherever they lay before.
            indices.AsSpan(command.FirstIndex, command.IndexCount).CopyTo(sortedIndices.AsSpan(next));
            AddToBatches(in command, next);
            next += command.IndexCount;
        }
    }

    /// <summary>Whether two arranged lists give the same picture.</summary>
    internal bool LooksLike(DrawList other)
    {
        if (visible != other.visible || batchCount != other.batchCount) return false;
        for (int i = 0; i < batchCount; i++)
        {
            ref readonly var mine = ref batches[i];
            ref readonly var theirs = ref other.batches[i];
            // Clips are compared by their area, because their numbers depend on the order in which
            // each list met them.
            if (mine.Texture != theirs.Texture || mine.IndexCount != theirs.IndexCount || ClipOf(in mine) != other.ClipOf(in theirs))
                return false;
        }
        // Moving things show in their corners, seldom in their order.
        return MemoryMarshal.AsBytes(Vertices).SequenceEqual(MemoryMarshal.AsBytes(other.Vertices)) && Indices.SequenceEqual(other.Indices);
    }

    private void AddToBatches(in DrawCommand command, int firstIndex)
    {
        // Only the last batch may grow, or the order of drawing would change. Its indices must end
        // where those of the command begin. Keys no longer matter here, so neighbours from
        // different layers can join.
        if (batchCount > 0 && batches[batchCount - 1].IsDrawnLike(command))
        {
            batches[batchCount - 1].IndexCount += command.IndexCount;
            return;
        }
        if (batchCount == batches.Length) Array.Resize(ref batches, batchCount * 2);
        batches[batchCount++] = command with { FirstIndex = firstIndex };
    }
}
