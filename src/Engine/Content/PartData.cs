namespace Noxa.Engine;

/// <summary>A movable part of a puppet, or a marked place when it has a <see cref="Radius"/> and no sprites.</summary>
public sealed class PartData
{
    public required string Id { get; init; }

    /// <summary>Index of the part that this one moves with, or −1.</summary>
    public int Parent { get; init; } = -1;

    /// <summary>Drawn within its parent, and so hidden along with it; other parts only follow the parent's movement.</summary>
    public bool IsInner { get; init; }

    /// <summary>The joint around which the part turns and scales, in the drawing's units.</summary>
    public required float PivotX { get; init; }

    public required float PivotY { get; init; }

    /// <summary>Not shown at rest: a later stage, another mouth.</summary>
    public bool Hidden { get; init; }

    public GaugeDirection Gauge { get; init; }

    /// <summary>Room around the pivot of a mark such as "counter" or "holder"; 0 for drawn parts.</summary>
    public float Radius { get; init; }

    /// <summary>Where a mark stands in the drawing order: what is put there is drawn before the sprite of that index.</summary>
    public int Order { get; init; }

    internal void Write(BinaryWriter writer)
    {
        writer.Write(Id);
        writer.Write(Parent);
        writer.Write(IsInner);
        writer.Write(PivotX);
        writer.Write(PivotY);
        writer.Write(Hidden);
        writer.Write((byte)Gauge);
        writer.Write(Radius);
        writer.Write(Order);
    }

    internal static PartData Read(BinaryReader reader) => new()
    {
        Id = reader.ReadString(),
        Parent = reader.ReadInt32(),
        IsInner = reader.ReadBoolean(),
        PivotX = reader.ReadSingle(),
        PivotY = reader.ReadSingle(),
        Hidden = reader.ReadBoolean(),
        Gauge = (GaugeDirection)reader.ReadByte(),
        Radius = reader.ReadSingle(),
        Order = reader.ReadInt32(),
    };
}
