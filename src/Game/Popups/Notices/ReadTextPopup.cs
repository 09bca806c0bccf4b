namespace Noxa.StateFlow;

/// <summary>Shows a longer text.</summary>
public sealed class ReadTextPopup : InteractivePopup
{
    public string Header = "";
    public string Text = "";
}
