/*
 * Chooses what comes after a lost level. ChooseFollowUp lets three helpers prepare a team popup, a
 * request for an item and an amulet offer; a helper answers null when its conditions fail, and
 * otherwise a filled copy of its template. Boosters to restore come first and carry the others
 * along; without them the first answer that isn't null wins. Leave queues the result, while
 * OnTeamButton goes its own way and doesn't ask ChooseFollowUp.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>What may console the player. Each of these popups leads on as the player has chosen here.</summary>
public sealed partial class LevelFailedConfigurator
{
    private const string AmuletPlace = AdPlaces.AMULET_REWARD;

    public RestoreSpecialBoostersMachinePopup? RestoreSBMAction;
    public ShowAskForItemSuggestionPopup? AskForItemAction;
    public ItemPopup? AmuletRewardAction;
    public ShowOrvioTeamPopup? ShowOTPopupAction;
    public OrvioTeamButtonConfigurator? OTButton;

    /// <summary>The team leads on by itself; whatever says why it can't be had needs something to follow it.</summary>
    public void OnTeamButton()
    {
        TryAgainSettings.Instance?.Setup(Level, tryAgain: true, MustReturnToMap);
        // Must be set before the next line reads it. The restore offer is passed on just while
        // there are boosters to restore; null clears an earlier one.
        OTButton!.RestoreSBMAction = SpecialBoosters.instance is { HasBoostersToRestore: true } ? RestoreSBMAction : null;
        Actions.CloseThisPopupAndQueueAction(OTButton.LeadsToTeam ? null : OTButton.RestoreSBMAction ?? CloseAction);
        OTButton.OnClick();
    }

    private FlowAction? ChooseFollowUp()
    {
        // All three run before the choice, so PrepareAsking may clear the wished item even when
        // the team wins.
        var (team, asking, amulet) = (PrepareTeam(), PrepareAsking(), PrepareAmulet());
        if (RestoreSBMAction is null || SpecialBoosters.instance is not { HasBoostersToRestore: true })
            return team ?? asking ?? (FlowAction?)amulet;
        // With a team and an amulet but no request, the restore popup carries both; without
        // boosters to restore, the same case yields the team alone.
        var restore = DataAsset.Copy(RestoreSBMAction);
        (restore.ShowOTPopupAction, restore.AskForItemAction, restore.AmuletRewardAction) = (team, asking, asking is null ? amulet : null);
        return restore;
    }

    private ShowOrvioTeamPopup? PrepareTeam()
    {
        if (ShowOTPopupAction is null || OrvioTeamManager.instance is not { SkipSyncOnMap: true } team || team.GetReadyPlayerRequests() < 1)
            return null;
        var popup = DataAsset.Copy(ShowOTPopupAction);
        popup.TriggeredFromLevelFailed = true;
        return popup;
    }

    private ShowAskForItemSuggestionPopup? PrepareAsking()
    {
        if (AskForItemAction is null || Options.instance is not { AskForItem: { } item } options) return null;
        bool hasFriends = PlayerProfiles.instance?.AllProfiles.Count > 1;
        if (item.Item == ProductId.Invalid || !hasFriends || OrvioTeamManager.instance?.CanRequestItem(item) != true)
        {
            // An item that can't be asked for is forgotten here, so the next call stops at the
            // first check.
            options.AskForItem = null;
            return null;
        }
        var popup = DataAsset.Copy(AskForItemAction);
        popup.Item = item;
        return popup;
    }

    private ItemPopup? PrepareAmulet()
    {
        if (AmuletRewardAction is null || Ads.instance is not { } ads || ads.GetPlace(AmuletPlace) is not RewardAdPlace place) return null;
        // A missing displayer is still accepted when CanRetriggerCMP says yes.
        if (ads.GetAdDisplayer(AmuletPlace, ignoreMaxOffers: false, ignoreMaxStarts: false) is null && !ads.CanRetriggerCMP(AmuletPlace))
            return null;
        if (!AmuletOffers.IsOfUse(place.Reward, isNightmare ? Level.Invalid : Level)) return null;
        var popup = DataAsset.Copy(AmuletRewardAction);
        (popup.Product, popup.Amount) = place.Reward;
        (popup.AdPlace, popup.HideDescription, popup.RespectTryAgainSettings) = (AmuletPlace, true, true);
        return popup;
    }
}
