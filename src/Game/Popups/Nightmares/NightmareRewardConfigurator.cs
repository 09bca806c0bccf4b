/*
 * Fills the nightmare popup with the player's hats, level and next gold, and leads from it into a
 * nightmare. Configure reads NightmareMode afresh, picks one frame, then sets counters, bar and
 * words. It leaves behind NMRewardAchieved, which decides what the play button does, and
 * cachedAction, with which ProfilesUpdated runs Configure again whenever the profiles change while
 * the popup is enabled.
 */
using Noxa.Animation;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows how many hats are still missing to the next gold, and suggests where to win one.</summary>
public sealed class NightmareRewardConfigurator : PopupConfigurator
{
    private const int HatsShown = 10;
    private const float HatDelay = 0.5f;
    private const int Open = 1, Closed = 2, OpenWithCoins = 3;
    private const string Congratulation = "popup.nightmare_reward.congratulation";

    /// <summary>One of the frames above.</summary>
    public Design.PopupFrameCustomizer Frames = null!;

    public Text? GoldCounter;

    /// <summary>"{0}" is the player's nightmare level.</summary>
    public LocalizedText? LevelCounter;
    public Text? ProgressCounter;

    /// <summary>"{0}" are the missing hats.</summary>
    public LocalizedText? Desription;
    public Slider? ProgressBar;

    /// <summary>The way to the next gold.</summary>
    public SceneObject? Promise;
    public LocalizedText? PlayButtonText;
    public Button? PlayButton;
    public LevelPopup? SuggestPlayLevel;

    /// <summary>
    /// True when a new hat has just completed a set; the button then only closes the popup.
    /// </summary>
    private bool NMRewardAchieved;
    /// <summary>
    /// Null until the first Configure is through. That tells the first pass from later repaints,
    /// and keeps profile updates from painting too early.
    /// </summary>
    private object? cachedAction;

    protected override bool CanConfigure => NightmareMode.instance is { IsSupported: true };

    public void OnButtonPlayNow()
    {
        Actions.CloseThisPopup();
        if (NMRewardAchieved) return;
        NightmareMode.instance!.PlayInNightmareMode = true;
        if (SuggestPlayLevel is null) return;
        // Level and CleanQueue are set on a copy, so that SuggestPlayLevel keeps its own values
        // for the next click.
        var next = DataAsset.Copy(SuggestPlayLevel);
        next.CleanQueue = true;
        // With no nightmare left to win, the copy keeps the level it came with.
        if (PlayerProgress.instance!.FindNightmareToWin() is { } level) next.Level = level;
        Actions.QueueAction(next);
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(Actions.CloseThisPopup, includeInactive: false);
        var mode = NightmareMode.instance!;
        int hats = mode.GetUserHats() ?? 0;
        int level = mode.GetUserLevel();
        int shown = hats % HatsShown;
        // With 20 hats, 20 % 10 is 0: a set is complete if the last hat is new, otherwise the next
        // set is still empty.
        NMRewardAchieved = action is NightmareRewardPopup { JustGotHat: true } && shown == 0;
        if (NMRewardAchieved)
        {
            // The last set is still on show.
            shown = mode.HatsPerLevel;
            // The finished set is shown together with the level before the one reached now.
            level--;
        }
        // Closed goes first, so coins cannot open the frame of a mode that is not active.
        Frames.Current =
            !mode.IsActive() ? Closed : Coins.instance?.IsActive(Level.Invalid, isNightmare: true) == true ? OpenWithCoins : Open;
        Frames.UpdateVisibility();
        if (GoldCounter.IsAlive()) GoldCounter.Value = $"x{mode.NextLevelRewardAmount}";
        LevelCounter.Say(null, $"{level}");
        if (PlayButton.IsAlive()) PlayButton.Interactable = mode.IsActive();
        if (NMRewardAchieved) PlayButtonText.Say("button.continue");
        if (ProgressBar.IsAlive()) (ProgressBar.MaxValue, ProgressBar.Value) = (mode.HatsPerLevel, shown);
        // Has to stand before cachedAction is set, or the hat would not be animated; a repaint
        // must not play it again.
        if (cachedAction is null && action is NightmareRewardPopup { JustGotHat: true }) AddHat(shown);
        cachedAction = action;
        if (ProgressCounter.IsAlive()) ProgressCounter.Value = $"{shown}/{mode.HatsPerLevel}";
        // There is nothing left to promise gold for.
        bool hasAll = mode.IsActive() && !NMRewardAchieved && PlayerProgress.instance?.FindNightmareToWin() is null;
        if (Promise.IsAlive()) Promise.Active = !hasAll;
        // The order matters: a completed set also leaves 0 hats missing, and must not reach the
        // counting texts.
        if (NMRewardAchieved) Desription.Say(Congratulation);
        else if (hasAll) Desription.Say("popup.nightmare_reward.all");
        else if (mode.HatsPerLevel - shown == 1) Desription.Say("popup.nightmare_reward.description_one");
        else Desription.Say(null, $"{mode.HatsPerLevel - shown}");
    }

    protected override void OnEnable() => PlayerProfiles.OnUpdated += ProfilesUpdated;

    protected override void OnDisable() => PlayerProfiles.OnUpdated -= ProfilesUpdated;

    private void ProfilesUpdated()
    {
        // The event can come when the mode is gone, which Configure would not survive.
        if (CanConfigure && cachedAction is not null) Configure(cachedAction);
    }

    /// <summary>Lets the player see the new hat arrive.</summary>
    private void AddHat(int hats)
    {
        // Configure has already set the final value, so leaving here just skips the movement from
        // hats - 1 to hats.
        if (!ProgressBar.IsAlive() || PressMotion.IsCalm) return;
        var step = SliderAnimator.Assign(ProgressBar.SceneObject).Setup(hats - 1, hats);
        step.Delay = HatDelay;
        step.StartAnimation();
    }
}
