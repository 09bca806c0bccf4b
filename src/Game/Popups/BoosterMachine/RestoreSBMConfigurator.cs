/*
 * Runs the popup that offers the lost boosters back. A purchase or a watched ad leads to Restore,
 * which runs RestoreAction; its result arrives in OnRestoreResult, which closes the popup. Decline
 * runs CloseAction instead, and OnQuitResult closes the popup when that is done. The results come
 * through static events, to which Configure subscribes until the popup is disabled.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Shows the boosters that a lost level has taken, and brings them back for gold or for an ad. Either way the player moves on.
/// </summary>
public sealed class RestoreSBMConfigurator : PopupConfigurator
{
    public const string AD_PLACEMENT = "restoreBM";

    public SpecialBoostersMachineConfigurator MachineConfigurator = null!;
    public LocalizedText? Header;
    public LocalizedText? Description;
    public BuyProductButton BuyButton = null!;
    public AdButton RestoreByAdButton = null!;
    public RestoreSpecialBoostersMachine RestoreAction = null!;

    /// <summary>Brings the machine up to date when the player declines.</summary>
    public SpecialBoostersCollect CloseAction = null!;

    public QueueTryAgainAction FinalAction = null!;

    /// <summary>Comes in place of <see cref="FinalAction"/> when the player declines.</summary>
    private FlowAction? consolation;

    protected override bool CanConfigure => SpecialBoosters.instance is not null && Products.instance is not null;

    private static ISpecialBoostersState BoosterMachine => SpecialBoosters.instance!;

    protected override void Configure(object? action)
    {
        Ads.instance?.Countdown(AD_PLACEMENT);
        ConfigureCloseButtons(Decline, includeInactive: false);
        // The first one that is set wins: team popup, then item suggestion, then amulet. With none
        // of them, declining leads to FinalAction.
        if (action is RestoreSpecialBoostersMachinePopup offer)
            consolation = offer.ShowOTPopupAction ?? offer.AskForItemAction ?? (FlowAction?)offer.AmuletRewardAction;
        ProductBuyForGold.OnBuyForGoldResult += BuyForGoldResult;
        RestoreSpecialBoostersMachine.OnRestoreResult += OnRestoreResult;
        SpecialBoostersCollect.OnCollectResult += OnQuitResult;
        // Static events would otherwise keep a closed popup alive and let it answer later
        // purchases.
        UntilDisabled(() =>
        {
            ProductBuyForGold.OnBuyForGoldResult -= BuyForGoldResult;
            RestoreSpecialBoostersMachine.OnRestoreResult -= OnRestoreResult;
            SpecialBoostersCollect.OnCollectResult -= OnQuitResult;
        });

        var lost = BoosterMachine.RestorableBoosters;
        MachineConfigurator.SceneObject.Active = lost.Count > 0;
        MachineConfigurator.ShowAll(lost);
        bool isTimed = BoosterMachine.TimeBoosterMachineToRestore;
        if (isTimed)
        {
            Header.Say("popup.machine_restore.timed_header");
            Description.Say("popup.machine_restore.timed_description", $"{lost.Count}");
        }
        // The product depends on platform and kind of machine: a timed one outside the web, for
        // example, gives RestoreTimeSBMMobile. It has to be set before the lookup and the button's
        // Configure below.
        BuyButton.Product = Platform.IsWeb
            ? isTimed ? ProductId.RestoreTimeSBM : ProductId.RestoreSpecialBoostersMachine
            : isTimed ? ProductId.RestoreTimeSBMMobile : ProductId.RestoreSpecialBoostersMachineMobile;
        BuyButton.SceneObject.Active = lost.Count > 0 && Products.instance!.Get(BuyButton.Product) is not null;
        BuyButton.Configure(external: true);
        // OfferAd comes last, so no ad is offered when nothing is lost or the machine is timed.
        RestoreByAdButton.SceneObject.Active =
            lost.Count > 0 && !isTimed && MachineAds.Offer(action as InteractivePopup, AD_PLACEMENT) is not null;
        RestoreByAdButton.OnSuccess = () => Restore(SpecialBoostersRestorationSource.Ad);
    }

    private void BuyForGoldResult(Store.BuyResult result)
    {
        // The event brings only a result and no product, so JustRestored has to tell that the
        // machine was what the player bought.
        if (result == Store.BuyResult.Success && BoosterMachine.JustRestored) Restore(SpecialBoostersRestorationSource.Buy);
    }

    private void Restore(SpecialBoostersRestorationSource source)
    {
        // Works on a copy, so that the source is not written into the shared action.
        var restoration = DataAsset.Copy(RestoreAction);
        restoration.Source = source;
        Actions.RunAction(restoration);
    }

    private void Decline()
    {
        // Given up and saved before CloseAction runs. The popup stays open until OnQuitResult
        // hears of the end.
        BoosterMachine.ClearRestorableBoosters(save: true);
        Actions.RunAction(CloseAction);
    }

    private void OnRestoreResult()
    {
        // Set before the queued FinalAction gets its turn.
        TryAgainSettings.Instance?.TryAgain = true;
        Actions.CloseThisPopupAndQueueAction(FinalAction);
    }

    private void OnQuitResult() => Actions.CloseThisPopupAndQueueAction(consolation ?? FinalAction);
}
