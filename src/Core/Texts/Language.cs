/*
 * Holds the code of the current language, which the constructor takes from the stored preference
 * or else the device. Later changes go through the CurrentLang setter, which stores the code
 * before it raises the static event that makes Texts reload. LockLang uses that same setter.
 */
namespace Noxa;

/// <summary>The language of the game's texts: the player's choice, else the system's, else English.</summary>
public sealed class Language : ILanguage
{
    public delegate void LanguageChangedCallback();

    public const string ResourceName = "Languages";
    public const string Default = "en";
    private const string PrefsKey = "Noxa.Language";

    public static ILanguage? instance;

    private readonly IPlayerPrefs Prefs;
    private readonly JsonNode SupportedLanguages;
    private string Lang;
    private bool ChangeLocked;

    public Language(IPlayerPrefs prefs)
    {
        Prefs = prefs;
        SupportedLanguages = JsonNode.Parse(Machine.Texts.Read(ResourceName) ?? "{}");
        string wanted = prefs.HasKey(PrefsKey) ? prefs.GetString(PrefsKey, "")! : GetUserLangFromDevice();
        // A stored code that is not in the list falls to English, not to the device's language.
        Lang = SupportedLanguages.Has(wanted) ? wanted : Default;
    }

    public static event LanguageChangedCallback? OnLanguageChanged;

    public string CurrentLang
    {
        get => Lang;
        set
        {
            if (ChangeLocked || string.IsNullOrEmpty(value) || !SupportedLanguages.Has(value)) return;
            Lang = value;
            Prefs.SetString(PrefsKey, value);
            OnLanguageChanged?.Invoke();
        }
    }

    public string LockLang
    {
        set
        {
            // The CurrentLang setter refuses while locked, so the lock opens first; it closes even
            // if the code was not supported.
            ChangeLocked = false;
            CurrentLang = value;
            ChangeLocked = true;
        }
    }

    public string GetUserLangFromDevice() => Machine.Application.SystemLanguage ?? Default;
}
