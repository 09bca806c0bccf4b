/*
 * Fills the popup of a lost level and decides where it leads. Configure takes level, mode and coin
 * reward from the LevelPopup action into fields, which the buttons read later. Both OnCloseButton
 * and OnPlayAgainButton go through Leave: it stores the player's wish in TryAgainSettings, closes
 * the popup, and then tries ChooseFollowUp, the replay and CloseAction in that order. Lives are
 * redrawn on Player.OnUpdated while the popup is enabled.
 */
using Noxa.Design;
using Noxa.StateFlow;
using Noxa.Tracking;

namespace Noxa;

/// <summary>Says why a level was lost, and offers to try again.</summary>
public sealed partial class LevelFailedConfigurator : PopupConfigurator
{
    private const string transKeyPattern = "popup.level_failed.reason{0}";

    /// <summary>Frame 2 for nightmares.</summary>
    public PopupFrameCustomizer? FrameChanger;

    /// <summary>"{0}" is the level.</summary>
    public LocalizedText? Header;
    public LocalizedText? ReasonText;
    public HeartRow? Hearts;
    public ToplistConfigurator? Toplist;
    public CoinsProgressConfigurator? CoinsProgress;
    public PlayAgainButtonController? PlayAgainButton;

    /// <summary>Follows when the popup is closed.</summary>
    public FlowAction? CloseAction;

    private Level Level;
    private bool isNightmare;
    private bool hasCoinsReward;

    protected override bool CanConfigure => true;

    /// <summary>The coin event has something to say, and says it on the map.</summary>
    private bool MustReturnToMap => hasCoinsReward || Coins.instance is { IsExpired: true } or { HasNext: true, IsNextExpired: false };

    public void OnCloseButton() => Leave(tryAgain: false);

    public void OnPlayAgainButton() => Leave(tryAgain: true);

    public override void OnPopupShowed()
    {
        if (CoinsProgress.IsAlive()) CoinsProgress.RunProgressAnimation();
        Toplist?.Show();
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(OnCloseButton, includeInactive: false);
        ShowLives();
        // The close buttons and the hearts are set up before this check, so they don't depend on
        // the kind of action; the rest keeps what the scene was built with.
        if (action is not LevelPopup lp) return;
        if (lp.Level.IsValid()) Level = lp.Level;
        isNightmare = lp.IsNightmare;
        if (FrameChanger.IsAlive())
        {
            FrameChanger.Current = lp.IsNightmare ? 2 : 1;
            FrameChanger.UpdateVisibility();
        }
        // An id that prints as 3 asks for the text popup.level_failed.reason3.
        ReasonText.Say(transKeyPattern.Replace("{0}", $"{lp.EndGameReasonId}"));
        Header.Say(null, Level.ToString());
        if (CoinsProgress.IsAlive()) CoinsProgress.Configure(lp);
        // Both must hold: having played with coins doesn't force the way back to the map when no
        // reward is coming.
        hasCoinsReward = lp is { PlayedWithCoins: true, WillGetCoinsReward: true };
        Toplist?.Configure(Level, lp.IsNightmare ? ToplistType.Hats : ToplistType.Score);
        InitialTutorialController.ReportResult(lp);
    }

    protected override void OnEnable()
    {
        Player.OnUpdated += ShowLives;
        UntilDisabled(() => Player.OnUpdated -= ShowLives);
    }

    private void ShowLives()
    {
        if (Hearts.IsAlive() && Player.instance is { } player) Hearts.Show(player.Lives, player.MaxLives);
    }

    private void Leave(bool tryAgain)
    {
        TryAgainSettings.Instance?.Setup(Level, tryAgain, MustReturnToMap);
        Actions.CloseThisPopup();
        // A follow-up displaces the replay even when the player wants to try again; the wish was
        // already handed to TryAgainSettings above.
        if (ChooseFollowUp() is { } followUp) Actions.QueueAction(followUp);
        else if (tryAgain && PlayAgainButton.IsAlive())
        {
            (PlayAgainButton.Level, PlayAgainButton.ForceBackToMap) = (Level, MustReturnToMap);
            PlayAgainButton.PlayAgain();
        }
        else if (CloseAction is not null) Actions.QueueAction(CloseAction);
    }
}
