/*
 * Computes the checksum a byte at a time from a table that holds eight Shift steps for each byte
 * value; empty data gives 0, as the final inversion undoes the start value.
 */
namespace Noxa.Engine;

/// <summary>The common 32-bit checksum, as archives use it.</summary>
public static class Crc32
{
    private static readonly uint[] Table =
        [.. Enumerable.Range(0, 256).Select(value => Enumerable.Range(0, 8).Aggregate((uint)value, Shift))];

    public static uint Of(ReadOnlySpan<byte> data)
    {
        uint sum = uint.MaxValue;
        foreach (byte value in data) sum = Table[(byte)(sum ^ value)] ^ (sum >> 8);
        return ~sum;
    }

    private static uint Shift(uint sum, int bit) => (sum & 1) == 0 ? sum >> 1 : (sum >> 1) ^ 0xEDB88320;
}
