namespace Noxa.Engine;

/// <summary>The machine lacks something that the game can't do without.</summary>
public sealed class PlatformException(string message) : PlainException(message);
