using System.Numerics;

namespace Noxa.Engine;

/// <summary>A posed part, all that it hangs on included.</summary>
internal struct PlacedPart
{
    /// <summary>From the part at rest to where it is now, in the puppet's space.</summary>
    public Matrix3x2 Place;
    public Vector4 Tint;
    public float Flash;
    public float Fill;
    public bool IsShown;

    public readonly bool IsSeen => IsShown && Tint.W > 0 && Fill > 0;

    /// <summary>The part's own colouring within that of the puppet.</summary>
    public readonly Look ToLook(in Look around)
    {
        var tint = new Color(Tint.X, Tint.Y, Tint.Z, Tint.W) * around.Tint;
        return around with { Tint = tint, Glow = Flash > 0 ? new Color(1, 1, 1, Flash * tint.A) : around.Glow };
    }
}
