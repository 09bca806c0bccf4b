namespace Noxa;

/// <summary>
/// What must be said before the game's texts are there, or because they can't be read: in German on a German system, else in English.
/// </summary>
public static class PlainWords
{
    public static string Say(string english, string german) => Machine.Application.SystemLanguage == "de" ? german : english;
}
