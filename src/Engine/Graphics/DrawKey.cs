namespace Noxa.Engine;

/// <summary>
/// Place in the order of drawing: layer first, then order, then distance, farther things first. Equal keys are drawn in the order in
/// which they came.
/// </summary>
public readonly record struct DrawKey
{
    private const int DistanceBits = 26;
    private const int OrderBits = 24;
    private const int OrderMiddle = 1 << (OrderBits - 1);

    private readonly ulong value;

    public DrawKey(int layer, int order = 0, float distance = 0)
    {
        ulong clampedOrder = (ulong)(Math.Clamp(order, -OrderMiddle, OrderMiddle - 1) + OrderMiddle);
        value = (ulong)(Math.Clamp(layer, -128, 127) + 128) << (OrderBits + DistanceBits)
            | clampedOrder << DistanceBits
            | ~Ascending(distance) >> (32 - DistanceBits);
    }

    internal ulong InPass(int pass) => (ulong)pass << 58 | value;

    /// <summary>A whole number that grows with the distance.</summary>
    private static uint Ascending(float distance)
    {
        uint bits = BitConverter.SingleToUInt32Bits(distance + 0f);
        return (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
    }
}
