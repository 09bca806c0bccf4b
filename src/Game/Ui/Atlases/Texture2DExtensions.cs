using System.Numerics;

namespace Noxa;

public static class Texture2DExtensions
{
    public static bool IsPOT(this Texture texture) => CheckPOT(texture.Width) && CheckPOT(texture.Height);

    /// <summary>Whether the number is a power of two.</summary>
    public static bool CheckPOT(int n) => BitOperations.IsPow2(n);
}
