namespace Noxa.Engine;

/// <summary>The way in which a part is revealed as a charge grows.</summary>
public enum GaugeDirection : byte
{
    None,
    Up,
    Right,
}
