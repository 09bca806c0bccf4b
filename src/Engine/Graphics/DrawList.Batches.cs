namespace Noxa.Engine;

public sealed partial class DrawList
{
    private readonly KeySorter sorter = new();
    private DrawCommand[] batches = new DrawCommand[64];
    private int[] sortedIndices = new int[8192];
    private int batchCount;

    internal ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

    /// <summary>Corners in the order of drawing, after <see cref="Arrange"/>.</summary>
    internal ReadOnlySpan<int> Indices => sortedIndices.AsSpan(0, indexCount);

    internal ReadOnlySpan<DrawCommand> Batches => batches.AsSpan(0, batchCount);

    internal Rect ClipOf(in DrawCommand batch) => clips[batch.Clip];

    /// <summary>Sorts everything and joins what can be drawn at once.</summary>
    internal void Arrange()
    {
        if (sortedIndices.Length < indexCount) sortedIndices = new int[indices.Length];
        batchCount = 0;
        int next = 0;
        foreach (int place in sorter.Sort(commands.AsSpan(0, commandCount)))
        {
            ref readonly var command = ref commands[place];
            indices.AsSpan(command.FirstIndex, command.IndexCount).CopyTo(sortedIndices.AsSpan(next));
            if (batchCount > 0 && batches[batchCount - 1] is var last && last.Texture == command.Texture && last.Clip == command.Clip)
                batches[batchCount - 1].IndexCount += command.IndexCount;
            else AddBatch(command with { FirstIndex = next });
            next += command.IndexCount;
        }
    }

    private void AddBatch(in DrawCommand batch)
    {
        if (batchCount == batches.Length) Array.Resize(ref batches, batchCount * 2);
        batches[batchCount++] = batch;
    }
}
