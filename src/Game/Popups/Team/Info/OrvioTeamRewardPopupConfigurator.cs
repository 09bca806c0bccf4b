/*
 * Shows the prize and hands it over when the popup is closed. On the map its icon flies to the
 * counter, and the popup closes when that is done; elsewhere the amount is released at once.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>The prize of a finished week. The player owns it already; the map's counter takes it when it lands there.</summary>
public sealed class OrvioTeamRewardPopupConfigurator : PopupConfigurator
{
    public ItemSpawner Item = null!;

    private bool isTaken;

    protected override bool CanConfigure => Products.instance is not null;

    protected override void Configure(object? action)
    {
        if (action is not ItemPopup prize) return;
        Item.SpawnIconByProductId(prize.Product, prize.Amount);
        ConfigureCloseButtons(() => Take(prize), includeInactive: false);
    }

    private void Take(ItemPopup prize)
    {
        // The popup stays open during the flight, so a second tap must not send the prize again.
        if (isTaken) return;
        isTaken = true;
        if (World.Current.Scenes.Active.Name == SceneNames.Map)
        {
            MapHudGatherHelper.GetRewardByProductId(prize.Product, prize.Amount, Item.IconHolder!, Transform,
                _ => Actions.CloseThisPopup());
            Item.SceneObject.Active = false;
            return;
        }
        MapUiController.instance?.Release(new RewardItem(prize.Product, prize.Amount));
        Actions.CloseThisPopup();
    }
}
