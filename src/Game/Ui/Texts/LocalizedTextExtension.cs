namespace Noxa;

public static class LocalizedTextExtension
{
    /// <summary>Changes what a text says; one that isn't there stays silent.</summary>
    /// <param name="text">The text.</param>
    /// <param name="key">Its new key; null keeps the present one.</param>
    /// <param name="parameters">What stands in its numbered places; none keeps those that are there.</param>
    public static void Say(this LocalizedText? text, string? key, params string[] parameters)
    {
        if (!text.IsAlive()) return;
        if (key is not null) text.Key = new TranslationKey(key);
        if (parameters.Length > 0) text.Parameters = parameters;
        text.UpdateText();
    }
}
