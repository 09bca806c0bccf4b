namespace Noxa.StateFlow;

/// <summary>
/// Ends a played level with the session and brings up its result. The board makes it, fills it, and lets it show itself once its own last
/// show is over.
/// </summary>
public sealed class LevelEnd : LoadingPopup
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

    public override void Start()
    {
        if (Session.IsLevelEditor)
        {
            State = ActionState.Ended;
            if (ReturnToLevelEditor is not null) Flow.QueueAction(Copy(ReturnToLevelEditor));
            return;
        }
        EndGame();
    }

    public override void Update()
    {
        base.Update();
        if (!CanShowPopups || State != ActionState.NotStarted) return;
        // The answer came before the board was done: there is nothing to wait for.
        if (CloseWhenReady) State = ActionState.Ended;
        else base.Start();
    }

    protected override void LoadingStart()
    {
    }

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    private static Game Session => Game.instance ?? throw new InvalidOperationException("There is no level session.");

    private void EndGame()
    {
        Logger.Log($"Ending level {Session.CurrentLevel} with seed {Session.RandomSeed}");
        if (!Session.CanCollectCoins(Reason)) CoinsCollected = 0;
        if (!Session.CanCollectSpecialItems(Reason)) SpecialItemsCollected = 0;
        Session.End(
            Reason, Score, MovesLeft, new CoinsStats { JustCollected = CoinsCollected }, new SpecialItemsStats { JustCollected = SpecialItemsCollected },
            watchedAd: false, skipLocal: false, forceOnline: false, GameEnded);
    }

    private void GameEnded(LevelEndReason result, bool local)
    {
        Close();
        if (result != LevelEndReason.Error && !local) PlayerProgress.instance?.ClearPendingWin(Session.CurrentLevel);
        var template = result switch
        {
            LevelEndReason.Error => OnError,
            LevelEndReason.Success => OnSuccess,
            _ => OnFailure,
        };
        if (template is null) return;
        var next = Copy(template);
        if (next is LevelPopup popup && result != LevelEndReason.Error) Fill(popup, result);
        Flow.QueueAction(next);
    }

    private void Fill(LevelPopup popup, LevelEndReason result)
    {
        (popup.EndGameReasonId, popup.Reason, popup.Level, popup.Score) = ((int)result, result, Session.CurrentLevel, Score);
        (popup.CoinsCollected, popup.CoinsOnStart, popup.SpecialItemsCollected) = (CoinsCollected, CoinsOnLevelStart, SpecialItemsCollected);
        popup.PlayedWithCoins |= Session.HasCoins;
        popup.PlayedWithExtraCoins |= Session.ExtraCoins > 0;
        popup.JustGotNightmareHat = Session.IsNightmare && result == LevelEndReason.Success && !Session.LevelHasHat;
        popup.IsNightmare = Session.IsNightmare;
    }
}
