namespace Noxa.StateFlow;

/// <summary>Tells players of the browser's game about the one for phones.</summary>
public sealed class MobilePromo : InteractivePopup
{
    public string GoogleUrl = "";
    public string AppleUrl = "";
    public int Amount;
}
