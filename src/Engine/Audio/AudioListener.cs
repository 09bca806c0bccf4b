namespace Noxa.Engine;

/// <summary>
/// Marks the camera that the player listens with; one is enabled at a time. Sounds have no place, so it changes none of them.
/// </summary>
public sealed class AudioListener : Component;
