/*
 * Carries one sale entry from a tap on its button to its removal from the sale. Both handlers note
 * the position before the request goes out, so that a late answer still belongs to the right step,
 * and success ends in HandleRemove, which stores it in takenPosition. An entry that is still
 * running shrinks first; then LeaveSale empties that field and takes the step out of
 * SpecialSaleService.
 */
using Noxa.Assets;
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// How an entry is bought or claimed. What the server has booked counts, whether or not the entry is still on the screen.
/// </summary>
public sealed partial class SpecialSaleItemEntry
{
    private const string Paid = "paid", Free = "free";
    private const float IconScale = 2, SecondsBetweenIcons = 0.12f;

    /// <summary>Its place in the sale, from 1, once it is taken.</summary>
    private int? takenPosition;

    private static SpecialSaleService Sale => SpecialSaleService.Instance!;

    private static int Position => Sale.GetLastIndex() + 1;

    public void OnBuyButton()
    {
        Track("attempt", Paid);
        // The flag goes on a copy, which then replaces the button's own action.
        var purchase = DataAsset.Copy((Purchase)BuyButton.OnBuy!);
        purchase.RunInsteadOfQueue = true;
        (BuyButton.OnBuy, BuyButton.RunImmediately) = (purchase, true);
        int position = Position;
        BuyButton.OnEnd = result =>
        {
            if (result == Store.BuyResult.Success) Succeed(Paid, position);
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
        int position = Position;
        // The answer can come after the entry is gone, so sounds, icons and buttons ask IsAlive
        // first, while tracking and removal go ahead regardless.
        Sale.Claim(definition, (_, result) =>
        {
            if (result == Result.Finished)
            {
                if (this.IsAlive()) SendToCounters();
                Succeed(Free, position);
                return;
            }
            Track(result == Result.Failed ? "fail" : "timeout", Free);
            if (this.IsAlive()) SoundController.Say(Sounds.Error);
            // A refusal takes the step out of the sale just as success does. Other results count
            // as a timeout and free the button for another try.
            if (result == Result.Failed) HandleRemove(position);
            else if (this.IsAlive()) SetInteractable(true);
        });
    }

    /// <summary>
    /// Completes a removal whose shrinking was cut short. Without a takenPosition it does nothing.
    /// </summary>
    protected override void OnDisable() => LeaveSale();

    private static void Track(string status, string type) => TrackingEvents.instance?.SpecialSaleClaim(status, type, Position);

    private void Succeed(string type, int position)
    {
        TrackingEvents.instance?.SpecialSaleClaim("done", type, position);
        TrackingEvents.instance?.SpecialSaleProgress(position, Sale.GetTotal());
        HandleRemove(position);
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

    private void HandleRemove(int position)
    {
        takenPosition = position;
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
        // Read and emptied before Remove, so that a second call, as from OnDisable after Shrink,
        // finds null. Taken at 3, the step goes only while Position is still 3; at 4 nothing is
        // removed.
        int? position = takenPosition;
        takenPosition = null;
        // News may have replaced the list meanwhile. Only what was told before the step was taken still has it.
        if (position is not null && position == Position && Sale.ProductsDefinitions is [var step, ..]) Sale.Remove(step);
    }
}
