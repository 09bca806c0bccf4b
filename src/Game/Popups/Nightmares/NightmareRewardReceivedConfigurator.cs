/*
 * Presents a won product and hands it to the map's counters. Configure stores Product and Amount
 * and lowers the map's display by what is still to land; GetReward, which the close buttons call
 * too, then starts the flight with these fields.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows gold that the player has won, and lets it fly to the rest.</summary>
public sealed class NightmareRewardReceivedConfigurator : PopupConfigurator
{
    public SceneObject? Icon;
    public Text? GoldCounter;
    public StoryTick? ShareStoryToggle;

    private const float IconScale = 0.5f;

    private Product? Product;
    private int Amount;
    /// <summary>
    /// Stays true after the first click, so that neither the flight nor the story is started twice.
    /// </summary>
    private bool AlreadyClicked;

    protected override bool CanConfigure => Products.instance is not null;

    public void GetReward()
    {
        if (AlreadyClicked) return;
        AlreadyClicked = true;
        if (ShareStoryToggle?.IsWanted == true && NightmareMode.instance is { } nightmares)
            Actions.QueueAction(new OpenGraphLevelReach { LevelNumber = nightmares.GetUserLevel() });
        // With an icon, the popup closes only in the flight's callback, as the icon is part of it.
        if (Icon.IsAlive()) MapHudGatherHelper.GetReward(Product, Amount, Icon, Transform, _ => Actions.CloseThisPopup(), IconScale);
        else Actions.CloseThisPopup();
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(GetReward, includeInactive: false);
        if (action is not ItemPopup reward) return;
        (Product, Amount) = (Products.instance!.Get(reward.Product), reward.Amount);
        if (GoldCounter.IsAlive()) GoldCounter.Value = $"x{Amount}";
        // The player has it already: the map's counter waits for it to land.
        if (MapUiController.instance is not { } hud || !hud.HasContainer()) return;
        if (ProductHelper.IsGoldProduct(reward.Product)) hud.HoldBackGold(reward);
        else hud.AddModifierFromProduct(reward.Product, -Amount);
    }
}
