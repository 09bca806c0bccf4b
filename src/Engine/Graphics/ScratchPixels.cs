using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>
/// Clear pixels on their way to the card. They live outside the collected heap, which would stay as large as they made it.
/// </summary>
internal readonly unsafe ref struct ScratchPixels(int width, int height)
{
    private readonly void* start = NativeMemory.AllocZeroed((nuint)width * (nuint)height, 4);

    public Span<byte> Bytes => new(start, width * height * 4);

    public void Dispose() => NativeMemory.Free(start);
}
