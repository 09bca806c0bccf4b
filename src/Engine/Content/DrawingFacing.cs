namespace Noxa.Engine;

public enum DrawingFacing : byte
{
    Right,
    Up,
}
