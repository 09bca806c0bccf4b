namespace Noxa.StateFlow;

/// <summary>Brings the player a message, perhaps with a gift or a link.</summary>
public class MessageToUserPopup : InteractivePopup
{
    public ProductId Product;
    public int Amount;
    public string Header = "";
    public string DescriptionText = "";
    public string ButtonText = "";
    public string Url = "";
}
