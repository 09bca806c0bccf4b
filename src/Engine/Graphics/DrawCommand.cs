namespace Noxa.Engine;

/// <summary>
/// Triangles that share a place in the order, a texture and a clip; in <see cref="DrawList"/> and, joined, in its batches.
/// </summary>
internal struct DrawCommand(ulong key, Texture texture, int clip, int firstIndex, int indexCount)
{
    public ulong Key = key;
    public Texture Texture = texture;
    public int Clip = clip;
    public int FirstIndex = firstIndex;
    public int IndexCount = indexCount;

    /// <summary>Shows an opaque texture as it is, so that nothing needs to be mixed.</summary>
    public bool IsCopy;

    public readonly bool IsDrawnLike(in DrawCommand other) => Texture == other.Texture && Clip == other.Clip && IsCopy == other.IsCopy;
}
