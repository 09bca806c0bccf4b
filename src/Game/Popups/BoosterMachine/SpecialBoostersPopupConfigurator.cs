/*
 * Runs the booster machine's panel before a level, in one of two views that Show chooses: diamonds
 * being collected, or the machine running. Configure comes first, and OnPopupShowed then opens the
 * new window or collects by itself. Collect raises IsCollecting and starts an action, whose result
 * event leads through OnCollectResult to the animation that lowers the flag and calls Show again.
 * While no collection runs, Update refreshes the chest and picks up bought machines and watched
 * ads.
 */
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// The booster machine before a level: first the chest whose diamonds fill it, then what it gives. Who has emptied the chest once need not
/// do it by hand again when it is full, or all that keeps the machine from running.
/// </summary>
public sealed partial class SpecialBoostersPopupConfigurator : Component
{
    public const string Tutorial = "popupSpecialBoosters";
    public const string AD_PLACEMENT = "specialBoosters";

    /// <summary>All that belongs to the diamonds.</summary>
    public SceneObject CollectedContainer = null!;

    public TallyBar Collected = null!;
    public PuppetGraphic Chest = null!;
    public Text ToCollectAmount = null!;
    public Text ToCollectForAdAmount = null!;
    public TimeLeftText RechargeTimer = null!;

    /// <summary>"{0}" diamonds come in the time "{1}".</summary>
    public LocalizedText RechargeText = null!;

    public CanvasGroup ButtonsContainer = null!;
    public Button ClaimButton = null!;
    public AdButton ClaimForAdButton = null!;
    public BuyProductButton BuyClaimButton = null!;
    public SpecialBoostersCollect CollectAction = null!;
    public SpecialBoostersMachineConfigurator MachineConfigurator = null!;

    /// <summary>Told when the machine is seen running.</summary>
    public System.Action? OnRunning;

    private SpecialBoostersCollectionSource CurrentCollectionSource;
    /// <summary>
    /// PopupShowed stays set, so a later Configure calls OnPopupShowed itself. The flag
    /// hasWatchedAd waits for Update, and isFull remembers the last state of the chest, so that its
    /// sound marks only the change.
    /// </summary>
    private bool PopupShowed, IsCollecting, hasWatchedAd, isFull;
    /// <summary>
    /// PrevCollectedAmount is where the bar's animation starts; shownReady is the number last
    /// written on the chest, against which Update compares.
    /// </summary>
    private int PrevCollectedAmount, DiamondsToCollectByAd, shownReady;

    /// <summary>
    /// Doesn't check for null: Configure must have found an active machine before other methods use
    /// this.
    /// </summary>
    private static ISpecialBoostersState BoosterMachine => SpecialBoosters.instance!;

    private InteractivePopup? Popup => GetComponentInParent<PopupIdentifier>()?.Popup as InteractivePopup;

    private static bool TutorialCompleted => Tutorials.instance?.IsDone(Tutorial) == true;

    /// <returns>Whether the machine helps in this level, and shows itself.</returns>
    public bool Configure(Level level, bool isNightmare)
    {
        SceneObject.Active = SpecialBoosters.instance?.IsActive(level, isNightmare) == true;
        if (!SceneObject.Active) return false;
        TrackingEvents.instance?.SpecialBoostersActive(
            BoosterMachine.CanDrawBoosters() ? SpecialBoostersStage.Draw : SpecialBoostersStage.Collect);
        Options.instance?.UseStellarFieldBooster = false;
        RechargeTimer.TimeLeft = () => BoosterMachine.SecondsToNextRecharge;
        (BuyClaimButton.Level, BuyClaimButton.Nightmare) = (level, isNightmare);
        // The animation under way calls Show at its end; doing it now would put the new amount on
        // the bar too early.
        if (IsCollecting) return true;
        Show();
        if (PopupShowed) OnPopupShowed();
        return true;
    }

    public void OnPopupShowed()
    {
        PopupShowed = true;
        if (!SceneObject.Active || IsCollecting) return;
        // A machine that can draw goes straight to its boosters. Otherwise the chest is emptied
        // unasked, but only after the tutorial, and only if that starts the machine or the chest
        // is full, with no seconds left to the next recharge.
        if (BoosterMachine.CanDrawBoosters()) StartRoutine(ShowBoosters());
        else if (TutorialCompleted && (BoosterMachine.WillUnlockAtNextCollect || BoosterMachine.SecondsToNextRecharge == 0))
            CollectByClaim();
    }

    public void CollectByClaim() => Collect(SpecialBoostersCollectionSource.Normal);

    /// <summary>
    /// The diamonds come when the ad has gone, and after those that are under way. An ad may come so late that the player has closed the
    /// popup: then they come unseen.
    /// </summary>
    public void CollectByAd()
    {
        // False as well when there is no InteractivePopup around this component. The diamonds are
        // then taken at once, without animation; otherwise the flag waits until Update can start a
        // collection.
        hasWatchedAd = this.IsAlive() && Popup is { IsClosing: false };
        if (!hasWatchedAd) SpecialBoostersCollect.TakeFromAd(DiamondsToCollectByAd);
    }

    protected override void OnEnable() => SpecialBoostersCollect.OnCollectResult += OnCollectResult;

    protected override void OnDisable()
    {
        // The event is static and would go on calling this component after it was disabled.
        SpecialBoostersCollect.OnCollectResult -= OnCollectResult;
        // A collection cut short must not block the next showing, nor leave its diamond or glow on
        // the screen.
        IsCollecting = Diamond.SceneObject.Active = FillGlow.SceneObject.Active = false;
    }

    protected override void Update()
    {
        // The pointer has left, and the rules with it.
        if (isIdle && !Rules.Active) IdleOrRestoreState();
        // During a collection EmptyChest drives the fill, and this method must not write over it.
        if (IsCollecting || !CollectedContainer.Active) return;
        Chest.Puppet.FindPart("fill")!.Fill = BoosterMachine.WaitingTimeRatio;
        if (BoosterMachine.AvailableToCollectAmount != shownReady) ShowChest();
        // Purchases and ads wait until an open level popup is the current action; their marks stay
        // set until then.
        if (Flow.instance?.CurrentAction is not LevelPopup { IsOpen: true } popup) return;
        // A purchase goes first. If an ad waits too, its flag survives and is served once that
        // collection has ended.
        if (BoosterMachine.JustBoughtBM > 0) CollectWhatWasBought();
        else if (hasWatchedAd)
        {
            hasWatchedAd = popup.AdOffered = false;
            Collect(SpecialBoostersCollectionSource.Ad);
        }
    }

    private void Show()
    {
        bool runs = BoosterMachine.CanDrawBoosters();
        (CollectedContainer.Active, MachineConfigurator.SceneObject.Active, ButtonsContainer.BlocksRaycasts) = (!runs, runs, true);
        // ConfigureBoosters fills the windows afresh, which ends the idle state; a flag left true
        // would make Update toggle them again.
        isIdle = false;
        MachineConfigurator.ConfigureBoosters(BoosterMachine.UnlockedBoosters);
        if (runs) return;
        Collected.Show(BoosterMachine.CollectedAmount, BoosterMachine.TargetAmount);
        RechargeText.Say(null, $"{BoosterMachine.RechargeAmount}",
            ProductHelper.ShortTimeFormat(BoosterMachine.RechargeTime / TimePeriod.Minute));
        ConfigureAdButton();
        ShowChest();
    }

    private void ShowChest()
    {
        // Read before the next line overwrites it: the sound comes when the chest turns full, also
        // on the first showing of a full one, but not on each refresh.
        bool wasFull = isFull;
        (shownReady, isFull) = (BoosterMachine.AvailableToCollectAmount, BoosterMachine.SecondsToNextRecharge == 0);
        ShowReady(shownReady);
        (ClaimButton.Interactable, RechargeTimer.SceneObject.Active) = (shownReady > 0, !isFull);
        ClaimButton.GetComponent<PressMotion>()!.Breathes = isFull;
        if (isFull && !wasFull) SoundController.Say(Assets.Sounds.Ding);
        // Nobody shall pay for what lies in the chest.
        BuyClaimButton.SceneObject.Active = TutorialCompleted && BoosterMachine.Buyable && !BoosterMachine.WillUnlockAtNextCollect;
        BuyClaimButton.ProductAmount = BoosterMachine.MachineStartPrice;
        // Comes after the price above, and after the level that Configure has set on the button.
        BuyClaimButton.Configure(external: true);
    }

    private void ConfigureAdButton()
    {
        // No ad is offered before the tutorial is done. An offer that is no SpecialBoostersAdPlace
        // becomes null and hides the button as well.
        var place = TutorialCompleted ? MachineAds.Offer(Popup, AD_PLACEMENT) as SpecialBoostersAdPlace : null;
        ClaimForAdButton.SceneObject.Active = place is not null;
        if (place is null) return;
        // Also stores the amount, which CollectByAd and Collect use later: 5 diamonds are kept as
        // 5 and shown as "+5".
        ToCollectForAdAmount.Value = $"+{DiamondsToCollectByAd = place.Diamonds}";
    }

    private void CollectWhatWasBought()
    {
        // Tracked before the next line clears the count. Clearing it keeps Update from collecting
        // the same purchase twice.
        TrackingEvents.instance?.SpecialBoostersMachineBought(BoosterMachine.JustBoughtBM);
        BoosterMachine.JustBoughtBM = 0;
        Collect(SpecialBoostersCollectionSource.Buy);
    }

    private void Collect(SpecialBoostersCollectionSource source)
    {
        // The tuple below notes the collected amount before the action starts, because the bar
        // needs the old value to grow from.
        if (IsCollecting) return;
        (IsCollecting, PrevCollectedAmount, CurrentCollectionSource) = (true, BoosterMachine.CollectedAmount, source);
        ClaimButton.Interactable = ButtonsContainer.BlocksRaycasts = false;
        // The first collection of any kind completes the tutorial, which opens the way for
        // automatic collecting, the ad and the purchase.
        Tutorials.instance?.SetDone(Tutorial);
        // Sets the count of seen windows to 0. With two boosters unlocked, the next Show finds 0
        // instead of 2 and keeps the second window shut until OpenNewWindow.
        SpecialBoostersMachineConfigurator.ForgetWhatWasSeen();
        // Source and amount are written to the copy, not to the CollectAction set on this
        // component.
        var collection = DataAsset.Copy(CollectAction);
        (collection.CollectionSource, collection.DiamondsToCollectByAd) = (source, DiamondsToCollectByAd);
        Flow.instance?.StartAction(collection);
    }

    private void OnCollectResult()
    {
        // The static event reaches every enabled component of this kind; only one that is
        // collecting may animate.
        if (IsCollecting) StartRoutine(AnimateCollection());
    }
}
