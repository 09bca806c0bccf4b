using System.Globalization;

namespace Noxa;

/// <summary>Shows the translation of a key, and follows every change of the language.</summary>
public abstract class LocalizedTextBase : Component
{
    /// <summary>Off for texts that were translated already, such as names.</summary>
    public bool NeedsTranslation = true;
    public bool ForceUpper;
    public bool DifferentOnMobile;
    public TranslationKey? Key;
    public TranslationKey? MobileKey;

    /// <summary>What stands in the text's numbered places, {0} first.</summary>
    public string[]? Parameters;

    public void UpdateText()
    {
        string? key = DifferentOnMobile && !Platform.IsWeb ? MobileKey : Key;
        if (Texts.instance is not { } texts || string.IsNullOrEmpty(key) || !NeedsTranslation) return;
        string text = texts.Get(key);
        // Backwards, since the first is often a name, and people call themselves anything.
        for (int i = (Parameters?.Length ?? 0) - 1; i >= 0; i--) text = text.Replace($"{{{i}}}", Legible(Parameters![i]));
        SetText(text);
    }

    /// <param name="name">The number of the place.</param>
    /// <param name="value">What to show there; ignored when there is no such place.</param>
    public void SetParameter(string name, string value)
    {
        int place = int.Parse(name, CultureInfo.InvariantCulture);
        if (place >= 0 && place < Parameters?.Length) Parameters[place] = value;
        UpdateText();
    }

    public static bool HasText(TranslationKey key) => key.Key is { } name && Texts.instance is { } texts && texts.Get(name) != name;

    /// <summary>A sentence needs its subject, even if no font of this machine can write it.</summary>
    private static string? Legible(string? name) => name is null || Ui.Lettering.Label.Font.CanWrite(name) ? name : "?";

    protected abstract void SetText(string localizedText);

    protected override void OnEnable()
    {
        Texts.Changed += UpdateText;
        UpdateText();
    }

    protected override void OnDisable() => Texts.Changed -= UpdateText;
}
