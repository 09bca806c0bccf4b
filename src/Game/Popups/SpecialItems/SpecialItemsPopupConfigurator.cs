/*
 * Opens on one of three frames and settles the round when closed. Configure takes the first reward
 * set that waits, if there is one, and remembers its item; ClosePopup sends that item off, removes
 * its set and closes. EndRound follows only when the round has expired and no reward is left.
 */
using Noxa.Design;

namespace Noxa;

/// <summary>Shows the tiers of special items, or a reward that waits. Closing hands that out, and ends a round whose time is up.</summary>
public sealed class SpecialItemsPopupConfigurator : PopupConfigurator
{
    /// <summary>
    /// These match the order of the flags given to the FrameCustomizer.
    /// </summary>
    private const int GiftsToCome = 1, RewardEarned = 2, NothingLeft = 3;

    public SpecialItemsBaseConfigurator BaseConfigurator = null!;
    public PopupFrameCustomizer FrameCustomizer = null!;

    /// <summary>All show what is collected.</summary>
    public Image[] SpecialItem = [];

    public CoinsRewardSetter RewardConfigurator = null!;

    /// <summary>"{0}" is what is collected.</summary>
    public LocalizedText Description = null!;

    private RewardItem? CurrentRewardItem;
    private bool isClosed;

    protected override bool CanConfigure => SpecialItems.instance is not null;

    private static ISpecialItemsState Round => SpecialItems.instance!;

    public void ClosePopup()
    {
        if (isClosed) return;
        // Set first, so that a second press cannot remove another reward set.
        isClosed = true;
        if (CurrentRewardItem is not null)
        {
            RewardConfigurator.SendOff(CurrentRewardItem);
            Round.RemoveFirstRewardSet();
        }
        // Comes after the removal, so the reward just handed out no longer counts. If others wait,
        // the round stays for them.
        if (Round.IsExpired && !Round.PendingRewards.Any()) EndRound();
        Actions.CloseThisPopup();
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(ClosePopup, includeInactive: true);
        // Must run first: it sets the sprite that the pictures copy below.
        BaseConfigurator.Configure();
        CurrentRewardItem = Round.GetFirstRewardSet()?.RewardItem;
        // A waiting reward goes before gifts still to come.
        FrameCustomizer.Current = CurrentRewardItem is not null ? RewardEarned : Round.PendingGifts > 0 ? GiftsToCome : NothingLeft;
        FrameCustomizer.UpdateVisibility();
        foreach (var picture in SpecialItem) picture.Sprite = BaseConfigurator.SpecialItem.Sprite;
        RewardConfigurator.Configure(CurrentRewardItem);
        Description.Say(null, Texts.instance!.Get($"item.with.{Round.CurrentItemIcon}"));
    }

    private static void EndRound()
    {
        // Read before the round ends, as ending it may change the answer.
        bool hasNext = Round.HasNext;
        Round.EndCurrentEvent();
        if (hasNext) Round.TryExtendCurrentEvent();
        else Round.Update();
    }
}
