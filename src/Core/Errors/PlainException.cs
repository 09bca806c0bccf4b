namespace Noxa;

/// <summary>A fault that the player can do something about. Its message is written for them.</summary>
public abstract class PlainException(string message, Exception? cause = null) : Exception(message, cause);
