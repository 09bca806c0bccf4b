namespace Noxa;

/// <summary>Shows a translation on a text of a canvas.</summary>
public sealed class LocalizedText : LocalizedTextBase
{
    private Text? Text;

    protected override void Awake() => Text = GetComponentInChildren<Text>(includeInactive: true);

    protected override void SetText(string localizedText)
    {
        if (Text.IsAlive()) Text.Value = ForceUpper ? localizedText.ToUpperInvariant() : localizedText;
    }
}
