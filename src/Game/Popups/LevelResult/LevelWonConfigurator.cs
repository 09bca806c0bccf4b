/*
 * Fills the popup of a won level and decides where it leads. Configure keeps the LevelPopup in lp
 * and fills the parts from it; OnPopupShowed then starts the animations and sounds, which rely on
 * that. Closing through OnButtonClose records a new hat, queues the next level or the map, and
 * last the level to share if that is wanted. Nightmares have frame 2, no stars and no best score.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using Noxa.Tracking;

namespace Noxa;

/// <summary>Celebrates a won level: its stars and score, or the hat of a nightmare.</summary>
public sealed class LevelWonConfigurator : PopupConfigurator
{
    private const int Normal = 1, Nightmare = 2;

    /// <summary>One of the frames above.</summary>
    public PopupFrameCustomizer? FrameChanger;

    /// <summary>"{0}" is the level.</summary>
    public LocalizedText? Header;

    /// <summary>Shown when no earlier game was better.</summary>
    public SceneObject? NewBest;

    /// <summary>"{0}" is the best score so far; shown when this one is not better.</summary>
    public LocalizedText? BestScoreText;
    public StarShow? Stars;
    public CoinsProgressConfigurator? CoinsProgress;

    /// <summary>Shown while the event gives more coins for each win.</summary>
    public SceneObject? ExtraCoinsIcon;

    public SceneObject? GotHatCounter;

    public ToplistConfigurator? Toplist;
    public StoryTick? ShareToggle;
    public SwitchToMap? SwitchToMap;

    /// <summary>Leads from the very first level into the second.</summary>
    public LevelStart? LoadNextLevel;

    private LevelPopup? lp;

    /// <summary>
    /// Configure uses both instances without asking again, so it has to wait until they exist.
    /// </summary>
    protected override bool CanConfigure => PlayerProgress.instance is not null && Universe.instance is not null;

    public void OnButtonClose()
    {
        if (lp is { IsNightmare: true, JustGotNightmareHat: true })
            Events.instance?.AddEvent(Backend.Events.Event.Create(EventId.JustGotAHat, JsonNode.Null), saveImmediately: true);
        CloseAndQueueAction();
        TrySendOGLevel();
    }

    public override void OnPopupShowed()
    {
        if (CoinsProgress.IsAlive()) CoinsProgress.RunProgressAnimation();
        Toplist?.Show();
        if (Stars.IsAlive()) Stars.Cheer();
        if (lp is { JustGotNightmareHat: true }) SoundController.Say(Sounds.Hat);
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(OnButtonClose, includeInactive: false);
        // Another kind of action leaves lp null; closing then takes the branch to the map.
        lp = action as LevelPopup;
        if (lp is null) return;
        Header.Say(null, lp.Level.ToString());
        if (CoinsProgress.IsAlive()) CoinsProgress.Configure(lp);
        if (ExtraCoinsIcon.IsAlive()) ExtraCoinsIcon.Active = lp.PlayedWithExtraCoins && Coins.instance?.ExtraCoinsPromoAmount > 0;
        Toplist?.Configure(lp.Level, lp.IsNightmare ? ToplistType.Hats : ToplistType.Score);
        InitialTutorialController.ReportResult(lp);
        if (FrameChanger.IsAlive())
        {
            FrameChanger.Current = lp.IsNightmare ? Nightmare : Normal;
            FrameChanger.UpdateVisibility();
        }
        if (GotHatCounter.IsAlive()) GotHatCounter.Active = lp is { IsNightmare: true, JustGotNightmareHat: true };

        // An equal score counts as a new best: 500 against a stored 500 shows NewBest, while 499
        // shows the old best.
        int best = PlayerProgress.instance!.GetScoreForLevel(lp.Level);
        // Nightmares have no best score.
        bool isBest = lp.Score >= best && !lp.IsNightmare;
        if (NewBest.IsAlive()) NewBest.Active = isBest;
        if (BestScoreText.IsAlive()) BestScoreText.SceneObject.Active = !isBest && !lp.IsNightmare;
        BestScoreText.Say(null, ScoreCounter.FormatScore(best));
        // Begin must come before Cheer, which picks jingle and feathers by the number of stars set
        // here. A nightmare, or a level that Universe doesn't know, gets 0 stars.
        if (Stars.IsAlive())
            Stars.Begin(lp.IsNightmare ? 0 : Universe.instance!.GetLevel(lp.Level)?.GetStarsForScore(lp.Score) ?? 0, lp.Score);
    }

    private void TrySendOGLevel()
    {
        // Null counts as no wish: without a level or a toggle nothing is shared.
        if (lp is null || ShareToggle?.IsWanted != true) return;
        var gameplay = lp.IsNightmare ? GameplayType.Nightmare : GameplayType.Normal;
        Actions.QueueAction(new OpenGraphLevel { Level = lp.Level, Gameplay = gameplay });
    }

    private void CloseAndQueueAction()
    {
        Actions.CloseThisPopup();
        var current = PlayerProgress.instance!.CurrentLevel;
        // Holds while the second level is the current one: once CurrentLevel is further on,
        // winning the first level again leads to the map.
        if (LoadNextLevel is not null && lp?.Level == Level.Min && current == Level.Min + 1)
        {
            // The template is copied, so the level and the reload are set for this start alone.
            var next = DataAsset.Copy(LoadNextLevel);
            (next.Level, next.FullReload) = (current, true);
            Actions.QueueAction(next);
        }
        else if (SwitchToMap is not null) Actions.QueueAction(SwitchToMap);
    }
}
