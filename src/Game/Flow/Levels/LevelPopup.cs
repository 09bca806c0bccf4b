namespace Noxa.StateFlow;

/// <summary>The popup of one level: before it is played, and after it with the result. It makes its level the one to be played.</summary>
public class LevelPopup : InteractivePopup
{
    /// <summary>When not valid, the popup takes the level that the player should play next.</summary>
    public Level Level;

    public int Score;
    public int CoinsCollected;
    public int CoinsOnStart;
    public int SpecialItemsCollected;
    public bool PlayedWithCoins;
    public bool PlayedWithExtraCoins;

    /// <summary>The coins of this level reached a reward.</summary>
    public bool WillGetCoinsReward;

    public bool JustGotNightmareHat;
    public int EndGameReasonId;
    public LevelEndReason Reason;
    public bool IsNightmare;

    /// <summary>Lets the popup begin with an empty flow.</summary>
    public bool CleanQueue;

    public override bool TriggersStateReset => CleanQueue;

    public override string Description => $"{base.Description} (Level: {Level})";

    public override void Start()
    {
        base.Start();
        if (!Level.IsValid()) Level = PlayerProgress.instance?.GetSuggestedLevel(false) ?? Level.Min;
        if (Game.instance is not { } game) return;
        game.CurrentLevel = Level;
        game.LastLevel = PlayerProgress.instance?.LastLevel ?? Level;
    }
}
