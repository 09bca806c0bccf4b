/*
 * Holds a version as text, which each subclass weighs into a number in its own ToLong.
 */
namespace Noxa;

/// <summary>A dotted version that compares through its number.</summary>
public abstract class VersionText
{
    public string? Version;

    public abstract long ToLong();

    public override string ToString() => Version ?? "";

    /// <summary>
    /// Goes by exact type and text, not by ToLong: 1.0 and 1.0.0 differ even where their numbers
    /// agree.
    /// </summary>
    public override bool Equals(object? other) =>
        other is VersionText version && version.GetType() == GetType() && version.Version == Version;

    public override int GetHashCode() => Version?.GetHashCode() ?? 0;

    public static implicit operator string?(VersionText? version) => version?.Version;

    public static implicit operator bool(VersionText? version) => version?.Version is not null;
}
