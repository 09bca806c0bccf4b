namespace Noxa;

public interface ILanguage
{
    /// <summary>The two-letter code. A code that the game does not speak is ignored, and so is any while the language is locked.</summary>
    string CurrentLang { get; set; }

    /// <summary>Sets the language and keeps it until the next lock.</summary>
    string LockLang { set; }

    string GetUserLangFromDevice();
}
