/*
 * Shows the languages of the text resource and locks the game to the chosen one, found by its
 * position in Languages.
 */
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugLanguageDropdown : Component, IDebugSection
{
    private readonly List<KeyValuePair<string, JsonNode>> Languages =
        [.. JsonNode.Parse(Machine.Texts.Read(Language.ResourceName)!).Members];

    public Node[] Furnish()
    {
        var choice = Pick(Languages.Select(language => language.Value.AsText));
        // Gives -1 when the current language isn't listed. The handler comes after it, so showing
        // the list locks nothing.
        choice.Value = Languages.FindIndex(language => language.Key == Language.instance?.CurrentLang);
        choice.OnValueChanged = ChangeLanguage;
        return [choice];
    }

    public void ChangeLanguage(int selectedIndex) => Language.instance?.LockLang = Languages[selectedIndex].Key;
}
