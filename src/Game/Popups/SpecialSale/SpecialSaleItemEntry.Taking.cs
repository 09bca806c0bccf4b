using Noxa.Assets;
using Noxa.Backend;
using Noxa.StateFlow;
using Definition = Noxa.Backend.Events.SpecialSaleEvent.SpecialSaleProductDefinition;

namespace Noxa;

/// <summary>
/// How an entry is bought or claimed. What the server has booked counts, whether or not the entry is still on the screen.
/// </summary>
public sealed partial class SpecialSaleItemEntry
{
    private const string Paid = "paid", Free = "free";
    private const float IconScale = 2, SecondsBetweenIcons = 0.12f;

    /// <summary>The list that it is taken from. A newer one from the server has done without it already.</summary>
    private List<Definition>? takenFrom;

    private static SpecialSaleService Sale => SpecialSaleService.Instance!;

    private static int Position => Sale.GetLastIndex() + 1;

    public void OnBuyButton()
    {
        Track("attempt", Paid);
        var purchase = DataAsset.Copy((Purchase)BuyButton.OnBuy!);
        purchase.RunInsteadOfQueue = true;
        (BuyButton.OnBuy, BuyButton.RunImmediately) = (purchase, true);
        var (list, position) = (Sale.ProductsDefinitions, Position);
        BuyButton.OnEnd = result =>
        {
            if (result == Store.BuyResult.Success) Succeed(Paid, list, position);
            else Track("fail", Paid);
        };
        BuyButton.OnClick();
    }

    public void OnClaimButton()
    {
        // The session would refuse, and a refusal costs the entry.
        if (Reachability.instance?.InternetReachable != true)
        {
            Flow.instance!.StartAction(DataAsset.Copy(ActionTemplates.ShowNoInternet));
            return;
        }
        SetInteractable(false);
        Track("attempt", Free);
        var (list, position) = (Sale.ProductsDefinitions, Position);
        Sale.Claim(definition, (_, result) =>
        {
            if (result == Result.Finished)
            {
                if (this.IsAlive()) SendToCounters();
                Succeed(Free, list, position);
                return;
            }
            Track(result == Result.Failed ? "fail" : "timeout", Free);
            if (this.IsAlive()) SoundController.Say(Sounds.Error);
            if (result == Result.Failed) HandleRemove(list);
            else if (this.IsAlive()) SetInteractable(true);
        });
    }

    protected override void OnDisable() => LeaveSale();

    private static void Track(string status, string type) => TrackingEvents.instance?.SpecialSaleClaim(status, type, Position);

    private void Succeed(string type, List<Definition> list, int position)
    {
        TrackingEvents.instance?.SpecialSaleClaim("done", type, position);
        TrackingEvents.instance?.SpecialSaleProgress(position, Sale.GetTotal());
        HandleRemove(list);
    }

    private void SendToCounters()
    {
        SoundController.Say(Sounds.GiftOpen);
        if (MapUiController.instance is not { } hud || !hud.HasContainer()) return;
        var rewards = new List<MapHudRewardContainer.MapReward>();
        foreach (var (item, icon) in ItemController.Shown)
        {
            hud.HoldBack(new RewardItem(item.Id, item.Amount));
            var product = Products.instance!.Get(item.Id)!;
            rewards.Add(MapHudGatherHelper.CreateMapReward(product, item.Amount, icon.SceneObject, Transform, IconScale));
        }
        MapHudGatherHelper.GetRewards([.. rewards], SceneObject, null, SecondsBetweenIcons);
    }

    private void HandleRemove(List<Definition> list)
    {
        takenFrom = list;
        if (!this.IsAlive() || !IsRunning)
        {
            LeaveSale();
            return;
        }
        SetInteractable(false);
        StartRoutine(Shrink());
    }

    private void LeaveSale()
    {
        var list = takenFrom;
        takenFrom = null;
        if (list is not null && list == SpecialSaleService.Instance?.ProductsDefinitions) Sale.Remove(definition);
    }
}
