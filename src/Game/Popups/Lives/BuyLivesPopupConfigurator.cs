/*
 * Fills the popup from the player's lives: header, hearts, frame, and either the refill button or
 * what stands in for it when lives are full. The first Configure gets the popup as its action;
 * later ones come through ConfigureAgain when the player or the map's modifiers update, or when
 * the life countdown ends. Leaving goes through OnPopupClose, which may queue the map and then a
 * proposal.
 */
using Noxa.Backend;
using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows the player's lives and sells a refill. Whoever leaves without a life gets one more proposal.</summary>
public sealed partial class BuyLivesPopupConfigurator : PopupConfigurator
{
    private const string AD_PLACEMENT = AdPlaces.NO_LIVES;
    private const string BUY_LIVES_HEADER = "popup.more_lives.header", NO_LIVES_HEADER = "popup.more_lives.header2";
    private const int SomeLives = 1, NoLives = 2, NoLivesButAd = 3;

    /// <summary>One of the frames above.</summary>
    public PopupFrameCustomizer Framer = null!;
    public Button? BuyLivesButton;
    public LocalizedText? Header;
    public HeartRow? Hearts;

    /// <summary>Says when the next life comes.</summary>
    public SceneObject? NextLife;

    /// <summary>Leads on in place of the offer when there is nothing to buy.</summary>
    public SceneObject? AllLives;
    public AdButton? AdButton;
    public SwitchToMap? SwitchToMapAction;

    private InteractivePopup? popup;
    private bool ShownTrackingSent;

    protected override bool CanConfigure => Player.instance is not null && TrackingEvents.instance is not null;

    public void OnPopupClose()
    {
        Actions.CloseThisPopup();
        if (SwitchToMapAction is not null) Actions.QueueAction(SwitchToMapAction);
        // Lives are read at closing time, so a refill bought while the popup was open brings no
        // proposal.
        if (Player.instance!.Lives < 1 && ChooseProposal() is { } proposal) Actions.QueueAction(proposal);
    }

    protected override void Configure(object? action)
    {
        // ConfigureAgain passes null, so the popup from the first call is kept for OfferAd below.
        popup ??= action as InteractivePopup;
        // Inactive buttons are included because the Continue button sleeps inside AllLives until
        // lives are full.
        ConfigureCloseButtons(OnPopupClose, includeInactive: true);
        var player = Player.instance!;
        bool isFull = player.Lives >= player.MaxLives;
        if (BuyLivesButton.IsAlive()) BuyLivesButton.SceneObject.Active = BuyLivesButton.Interactable = !isFull;
        if (AllLives.IsAlive()) AllLives.Active = isFull;
        Header.Say(player.Lives > 0 ? BUY_LIVES_HEADER : NO_LIVES_HEADER);
        if (Hearts.IsAlive()) Hearts.Show(LifeModifiedValue.Shown, player.MaxLives);
        if (NextLife.IsAlive()) NextLife.Active = !isFull;
        // With 1 life or more the frame is 1 and OfferAd is not asked. With 0 lives, frame 3 needs
        // both a living ad button and a yes from OfferAd; otherwise it is 2.
        Framer.Current = player.Lives > 0 ? SomeLives : AdButton.IsAlive() && popup.OfferAd(AD_PLACEMENT) ? NoLivesButAd : NoLives;
        Framer.UpdateVisibility();
        if (AdButton.IsAlive()) AdButton.AdPlaceName = AD_PLACEMENT;
        // Configure runs again at each update, but the showing is tracked once per configurator.
        if (ShownTrackingSent) return;
        ShownTrackingSent = true;
        TrackingEvents.instance!.PopupBuyLivesShown();
    }

    protected override void OnInitialConfigure()
    {
        if (SceneObject.GetComponentInChildren<LifeRegenerationCountdownUpdater>(includeInactive: true) is { } counter)
            counter.OnEnd += ConfigureAgain;
    }

    protected override void OnEnable()
    {
        MapUiController.instance?.CountGathered(MapUiController.HudElementType.Life);
        Player.OnUpdated += ConfigureAgain;
        MapUiController.OnModifiersUpdated += ConfigureAgain;
    }

    /// <summary>
    /// Both events are static, so handlers left on them would still be called, and kept in memory,
    /// after the popup is gone.
    /// </summary>
    protected override void OnDisable()
    {
        Player.OnUpdated -= ConfigureAgain;
        MapUiController.OnModifiersUpdated -= ConfigureAgain;
    }

    private void ConfigureAgain()
    {
        if (this.IsAlive() && CanConfigure) Configure(null);
    }
}
