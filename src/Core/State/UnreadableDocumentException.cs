namespace Noxa;

/// <summary>A document exists, but can't be read now.</summary>
public sealed class UnreadableDocumentException(string path, Exception cause)
    : PlainException(PlainWords.Say(
        $"Your saved game can’t be read right now, and stays as it is. Is another program using {path}?",
        $"Dein Spielstand lässt sich gerade nicht lesen und bleibt, wie er ist. Benutzt ein anderes Programm {path}?"), cause);
