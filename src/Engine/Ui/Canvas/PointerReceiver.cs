namespace Noxa.Engine;

/// <summary>Stands beside a canvas; switched off, the canvas and everything on it take no pointer.</summary>
public sealed class PointerReceiver : Component;
