/*
 * Puts the rewards for inviting into a fixed number of slots. Configure prefers the rewards that
 * the action brings, falls back to those of InviteController, and hides the slots left over. It
 * also sets Rewards and CanShowAll, so a subclass has to call it before reading either.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>A popup that shows the rewards for inviting, as many as it has places for.</summary>
public abstract class InviteRewardsConfigurator : PopupConfigurator
{
    public RewardData[] ConfigurableRewards = [];

    protected override bool CanConfigure => true;

    /// <summary>Those that have a place.</summary>
    protected RewardItem[] Rewards { get; private set; } = [];

    protected bool CanShowAll { get; private set; } = true;

    protected override void Configure(object? action)
    {
        // An empty list in the action counts as none.
        var rewards = action is ShowInvitePopup { Rewards: { Count: > 0 } own } ? own : InviteController.instance?.GetRewards() ?? [];
        Rewards = [.. rewards.Take(ConfigurableRewards.Length)];
        foreach (var (i, slot) in ConfigurableRewards.Index())
        {
            slot.ItemSpawner.SceneObject.Active = i < Rewards.Length;
            if (i >= Rewards.Length) continue;
            // A reward without an icon closes the popup, but the loop goes on, so GiveUp may run
            // more than once.
            if (slot.ItemSpawner.HasIcon(Rewards[i].Item)) slot.ItemSpawner.SpawnIconByProductId(Rewards[i].Item, -1);
            else GiveUp();
            slot.Amount.Value = ProductHelper.GetProductAmountString(Rewards[i].Item, Rewards[i].Amount);
        }
    }

    /// <summary>One of the rewards cannot be shown.</summary>
    protected virtual void GiveUp()
    {
        CanShowAll = false;
        Actions.CloseThisPopup();
        Logger.LogError("Invite popup closed due to unsupported reward!");
    }

    public sealed record RewardData(ItemSpawner ItemSpawner, Text Amount);
}
