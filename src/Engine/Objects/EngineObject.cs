namespace Noxa.Engine;

/// <summary>
/// Something that can be destroyed while C# still holds it. A destroyed object equals null, its fields stay readable.
/// Interfaces and <c>?.</c>, <c>??</c>, <c>is null</c> don't know that: ask <see cref="Liveness.IsAlive"/> everywhere.
/// </summary>
public abstract class EngineObject
{
    private static int lastInstanceId;

    public int InstanceId { get; } = Interlocked.Increment(ref lastInstanceId);

    public virtual string Name { get; set; } = "";

    public bool IsDestroyed { get; internal set; }

    public override string ToString() => $"{Name} ({GetType().Name})";

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => InstanceId;

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);
}
