using System.Numerics;
using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>
/// The one corner format of everything drawn. For pictures <see cref="Light"/> is colour added on top, and in its last byte how grey
/// the picture is; for distance fields it holds the edge and its softness.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Vertex
{
    public Vector2 Place;
    public Vector2 Texel;
    public uint Tint;
    public uint Light;

    public const int Size = 24;
}
