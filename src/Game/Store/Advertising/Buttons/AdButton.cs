using System.Collections;
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Offers the player a reward for an ad: asks for their consent when that is missing, waits for the ad and hands over to the action that
/// shows it. Without a connection, or after the last ad of its place, it can't be pressed.
/// </summary>
public sealed class AdButton : Component
{
    private const string OutOfMovesTutorial = "popupEndSwipeAd";

    public AdPlaceType AdPlaceType;
    public ProductId ProductId = ProductId.Invalid;
    public int Amount = 1;
    public string AdPlaceName = "";

    /// <summary>Starts the ad over whatever is open.</summary>
    public bool RunImmediately;

    /// <summary>Offers again once an ad was closed.</summary>
    public bool ResetsOnAdClose = true;

    /// <summary>An <see cref="IWatchAd"/>.</summary>
    public FlowAction? WatchAdAction;

    /// <summary>An <see cref="IConsentPopup"/>.</summary>
    public FlowAction? CMPRetriggerAction;

    public ItemPopup? ItemPopupAction;
    public AdButtonAnimator? ButtonAnimator;

    /// <summary>The ad was watched.</summary>
    public System.Action? OnSuccess;

    /// <summary>The ad begins.</summary>
    public System.Action? OnLoaded;
    public System.Action? OnCMPObtained;

    /// <summary>Hears the click in the button's place, for a screen that has something to settle before the ad.</summary>
    public System.Action? OnPressed;

    private bool CanUpdate = true, isWaiting;
    private bool AdOfferedTracked;
    private bool AdClickedTracked;
    private IAds? ads;

    /// <summary>Whoever has closed the popup meanwhile, or opened another, does not wait for the ad any more.</summary>
    private bool IsWanted => isWaiting && GetComponentInParent<PopupIdentifier>() is not IInputGate { IsOpen: false };

    private ActionHandler Actions => GetComponent<ActionHandler>() ?? SceneObject.Add<ActionHandler>();

    private static bool IsOnline => Reachability.instance?.InternetReachable == true;

    public void WatchAd(string ad)
    {
        if (ProductId == ProductId.EndSwipePackageAd && Tutorials.instance?.IsDone(OutOfMovesTutorial) == false)
            Tutorials.instance.SetDone(OutOfMovesTutorial);
        if (!AdClickedTracked)
        {
            AdClickedTracked = true;
            TrackingEvents.instance?.AdClicked(ad);
        }
        StartRoutine(WaitForAd(ad));
    }

    public void WatchAdAndSpawnItemPopup(string ad, int amount, ItemPopup itemPopup)
    {
        (Amount, ItemPopupAction) = (amount, itemPopup);
        WatchAd(ad);
    }

    public void SetInteractable(bool value)
    {
        if (GetComponent<Button>() is { } button) button.Interactable = value;
    }

    public void Disable()
    {
        SetInteractable(false);
        CanUpdate = false;
    }

    public void DisableOfferedTracking() => AdOfferedTracked = true;

    protected override void Awake()
    {
        GetComponent<Button>()?.OnClick += WatchOwnAd;
        ads = Ads.instance;
        if (ads is null) return;
        ads.OnAfterAdClosed += OfferAgain;
        ads.OnAdLoadFailed += GiveUp;
        UntilDestroyed(() =>
        {
            ads.OnAfterAdClosed -= OfferAgain;
            ads.OnAdLoadFailed -= GiveUp;
        });
    }

    protected override void Update()
    {
        if (!CanUpdate) return;
        SetInteractable(IsOnline && ads is not null);
        if (AdOfferedTracked || AdPlaceName == "" || GetComponent<Button>() is not { Interactable: true }) return;
        AdOfferedTracked = true;
        TrackingEvents.instance?.AdOffered(AdPlaceName);
    }

    private void WatchOwnAd()
    {
        if (OnPressed is not null) OnPressed();
        else WatchAd(AdPlaceName);
    }

    private IEnumerator WaitForAd(string ad)
    {
        if (CMPRetriggerAction is not null && CanAskForConsent(ad))
        {
            yield return AskForConsent(ad, CMPRetriggerAction);
            AdClickedTracked = false;
            if (CanAskForConsent(ad)) yield break;
            OnCMPObtained?.Invoke();
        }
        AdPlaceName = ad;
        Disable();
        if (ButtonAnimator.IsAlive()) ButtonAnimator.PlayLoadingAnimation();
        var displayer = ads?.GetAdDisplayer(ad, ignoreMaxOffers: true, ignoreMaxStarts: true);
        Logger.Log($"AdButton - adDisplayer: {displayer is not null}");
        if (displayer is not null)
        {
            isWaiting = true;
            displayer.PreloadAd(ad);
            while (IsWanted && !displayer.IsReady(ad)) yield return null;
            // Some other screen may have the next one loaded, which nobody has asked this button for.
            if (IsWanted) HandOver(ad);
            else if (isWaiting) OfferAnew();
        }
        if (ButtonAnimator.IsAlive()) ButtonAnimator.StopLoadingAnimation();
    }

    /// <summary>The offer is counted, and must not stand in the way of the question that comes with it.</summary>
    private bool CanAskForConsent(string ad) => ads?.CanRetriggerCMP(ad, isOffered: true) == true;

    private IEnumerator AskForConsent(string ad, FlowAction template)
    {
        var popup = DataAsset.Copy(template);
        if (popup is IConsentPopup consent) consent.AdPlace = ad;
        Flow.instance?.StartAction(popup);
        while (!popup.IsDone) yield return null;
    }

    private void HandOver(string ad)
    {
        if (WatchAdAction is null) return;
        var action = DataAsset.Copy(WatchAdAction);
        if (action is IWatchAd watch)
        {
            (watch.Ad, watch.ProductId, watch.Amount, watch.AdPlaceType) = (ad, ProductId, Amount, AdPlaceType);
            (watch.ShowRewardTemplate, watch.OnWatchSuccess) = (ItemPopupAction, OnSuccess);
        }
        if (RunImmediately) Actions.RunAction(action);
        else Actions.QueueAction(action);
        if (AdPlaceType == AdPlaceType.Standard) OnLoaded?.Invoke();
    }

    private void OfferAgain(string id)
    {
        if (id != AdPlaceName || !ResetsOnAdClose || ads?.GetAdDisplayer(id, ignoreMaxOffers: false, ignoreMaxStarts: false) is null)
            return;
        AdOfferedTracked = false;
        OfferAnew();
    }

    private void OfferAnew() => (AdClickedTracked, CanUpdate) = (false, true);

    private void GiveUp(string placeId)
    {
        if (placeId != AdPlaceName || AdPlaceName == "") return;
        isWaiting = false;
        if (!CanAskForConsent(placeId)) Disable();
        if (ButtonAnimator.IsAlive()) ButtonAnimator.StopLoadingAnimation();
    }
}
