namespace Noxa.Internal;

/// <summary>
/// The input of normal play: what the player does. A window that shrinks leaves the pointer outside, where it points at nothing.
/// </summary>
public sealed class PassthruWrapper : DeviceWrapper;
