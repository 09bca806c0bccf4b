namespace Noxa.StateFlow;

/// <summary>
/// Ends a played level with the session and brings up its result. The board makes it, fills it, and lets it show itself once its own last
/// show is over. Between a win and its result there may be an ad that pays.
/// </summary>
public sealed partial class LevelEnd : LoadingPopup
{
    public Level Level;
    public LevelEndReason Reason;
    public int Score;
    public int MovesLeft;
    public int CoinsCollected = -1;
    public int CoinsOnLevelStart = -1;
    public int SpecialItemsCollected = -1;
    public int SpecialItemsOnLevelStart = -1;

    /// <summary>The board's last show is over.</summary>
    public bool CanShowPopups;

    /// <summary>Where a level goes that was played from the level editor.</summary>
    public Action? ReturnToLevelEditor;

    public override string Description => $"(Level: {Level})";

    private static Game Game => Game.instance ?? throw new InvalidOperationException("There is no level session.");

    public override void Start()
    {
        if (Game.IsLevelEditor)
        {
            State = ActionState.Ended;
            if (ReturnToLevelEditor is not null) Flow.QueueAction(Copy(ReturnToLevelEditor));
            return;
        }
        LevelWinAdLogic.instance?.LevelEnd(Reason);
        NeedsToShowAd = LevelWinAdLogic.instance?.GetAdPlace() == AdPlaceName;
        CountGains();
        EndGame(local: NeedsToShowAd, force: false);
    }

    public override void Update()
    {
        base.Update();
        if (IsAdRunning) EndSilentAd();
        if (!CanShowPopups || State != ActionState.NotStarted) return;
        // The answer came before the board was done: there is nothing to wait for.
        if (CloseWhenReady)
        {
            State = ActionState.Ended;
            return;
        }
        base.Start();
        if (NeedsToShowAd) StartAd();
    }

    protected override void LoadingStart()
    {
    }

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }
}
