using Noxa.Backend.Events;

namespace Noxa.StateFlow;

/// <summary>Proposes something outside the game, with a button or two.</summary>
public sealed class ContentSuggestPopup : MessageToUserPopup
{
    public string ImageUrl = "";
    public string Button2Text = "";
    public List<ContentSuggestAction> Actions = [];
    public string Url2 = "";

    public string GetButtonForAction(int index) => index >= 1 && Button2Text != "" ? Button2Text : ButtonText;

    public string GetUrl(int index) => index >= 1 && Url2 != "" ? Url2 : Url;
}
