namespace Noxa;

/// <summary>
/// Marks static state that belongs to one run of the game. <see cref="RunState.Clear"/> sets such a field back to nothing,
/// empties a read-only collection and calls a method without arguments.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Method)]
public sealed class PerRunAttribute : Attribute;
