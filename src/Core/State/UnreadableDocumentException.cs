namespace Noxa;

/// <summary>A document exists, but can't be read now. Its message is for the player.</summary>
public sealed class UnreadableDocumentException(string path, Exception cause)
    : Exception($"Your saved game can't be read right now, and stays as it is. Is another program using {path}?", cause);
