namespace Noxa.Engine;

public enum DrawingFacing : byte
{
    /// <summary>Seen from the side or the front: it is mirrored, never turned.</summary>
    Right,

    /// <summary>Seen from above, as is the next one.</summary>
    Up,
    RightFromAbove,
}
