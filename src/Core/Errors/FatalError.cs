namespace Noxa;

public static class FatalError
{
    /// <summary>All that a player can do about faults in the game's own files. What they are stands in the log.</summary>
    public static string Damaged => PlainWords.Say(
        "Some of the game’s files are damaged or missing. Please install the game again.",
        "Einige Dateien des Spiels sind beschädigt oder fehlen. Bitte installiere es noch einmal.");

    public static IFatalError CreateForPlatform() => new AlertFatalError();

    public static string InPlainWords(Exception? reason) => (reason as PlainException)?.Message ?? Damaged;
}
