namespace Noxa.StateFlow;

/// <summary>Suggests to ask the team for something.</summary>
public sealed class ShowAskForItemSuggestionPopup : InteractivePopup
{
    public RewardItem? Item;
}
