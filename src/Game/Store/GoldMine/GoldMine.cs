/*
 * Tracks the mine's stage, its gold and the time of the next gold. The setters take the server's
 * answers, store their own values first and then go through Become, which saves, reports and
 * raises StateChanged. Between answers Update adds the gold that has come due by the device's
 * clock. The state lives in the document, while the count of blasts seen lives in the player
 * prefs.
 */
using Noxa.Backend;

namespace Noxa.GoldMineFeature;

/// <summary>What the server last said of the mine. Between its answers the mine digs on by the device's clock.</summary>
public sealed partial class GoldMine : IGoldMineState
{
    public const string PopupTutorial = "PopupGoldMine";

    private const string LastDynamitesKey = "gmLastDynCollected";
    /// <summary>
    /// Serves both as no count of blasts seen and as no time for the next gold.
    /// </summary>
    private const int Unknown = -1;

    public static IGoldMine? instance;

    private readonly IPlayerPrefs Prefs;
    private readonly ITime Time;
    private readonly IPlayerProgressState PlayerProgress;
    private readonly ITutorialsState TutorialsState;
    private readonly ITrackingEvents Tracking;
    /// <summary>
    /// Stands until a stored document or SetCovered replaces it; the order matters to
    /// CalcCollectedDynamites.
    /// </summary>
    private int[] dynamiteLevels = [25, 30, 35];

    public GoldMine(
        IStatePersistence persistence, IPlayerPrefs prefs, ITime time, IPlayerProgressState progress, ITutorialsState tutorials,
        ITrackingEvents tracking)
    {
        (Prefs, Time, PlayerProgress, TutorialsState, Tracking) = (prefs, time, progress, tutorials, tracking);
        Document = new StateDocument(CacheName, persistence);
        // Needs Document, so it comes last; it raises no StateChanged.
        Load();
    }

    public event Action? StateChanged;

    public bool IsEnabled => true;

    public GoldMineState CurrentState { get; private set; }

    public bool IsAwaited { get; private set; }

    public IReadOnlyCollection<int> LevelsWithDynamite => dynamiteLevels;

    public ProductId WagonProductId { get; private set; } = new(450);

    public int GoldCollected { get; private set; }

    public int GoldAvailable { get; private set; }

    public int GoldMax { get; private set; }

    public int LastGoldCollected { get; set; }

    public int LastDynamitesCollected
    {
        get => Prefs.GetInt(LastDynamitesKey, Unknown);
        set => Prefs.SetInt(LastDynamitesKey, value);
    }

    public bool GoldFull => GoldAvailable >= GoldMax;

    /// <summary>
    /// The comparison is strict: gold due at 1000 counts as passed from 1001 on.
    /// </summary>
    public bool NextGoldTimePassed => SecondsToNextTimestamp >= 1 && SecondsToNextTimestamp < Time.UnixTimestamp;

    /// <summary>
    /// 0 means either that no gold is awaited or that it is due already; NextGoldTimePassed tells
    /// them apart.
    /// </summary>
    public int SecondsToNext => SecondsToNextTimestamp < 1 ? 0 : AsSeconds(SecondsToNextTimestamp - Time.UnixTimestamp);

    /// <summary>
    /// The next gold takes SecondsToNext, each one after it a full period. With 1 of 4 there, 30
    /// seconds to go and a period of 100, that is 30 + 100 * 2 = 230. The 1L makes the product a
    /// long, so that it does not overflow before AsSeconds clamps it.
    /// </summary>
    public int SecondsToFull => GoldFull ? 0 : AsSeconds(SecondsToNext + RechargeTimeSeconds * (GoldMax - 1L - GoldAvailable));

    public bool ShouldQueuePopup =>
        CurrentState == GoldMineState.Covered && !TutorialsState.IsDone(PopupTutorial) && CalcCollectedDynamites() == 0;

    /// <summary>When the next gold is ready; below 1 when none will be.</summary>
    private long SecondsToNextTimestamp { get; set; } = Unknown;

    private int RechargeTimeSeconds { get; set; } = TimePeriod.Day;

    private int UnlockedAtLevel { get; set; }

    /// <summary>
    /// Stops at the first level not won: with levels 25, 30 and 35, winning 25 and 35 gives 1.
    /// </summary>
    public int CalcCollectedDynamites() => dynamiteLevels.TakeWhile(level => PlayerProgress.IsLevelWon(new Level(level))).Count();

    /// <summary>One that is dug out needs none, and the levels known here may be another player's.</summary>
    public bool HasDynamiteOnLevel(Level level) =>
        CurrentState == GoldMineState.Covered && dynamiteLevels.Contains(level.ToInt()) && !PlayerProgress.IsLevelWon(level);

    public bool Update()
    {
        // A period of 0 or less must not get past this line, as it is the divisor below.
        if (CurrentState != GoldMineState.Producing || !NextGoldTimePassed || GoldFull || RechargeTimeSeconds <= 0) return false;
        // Counts all periods that have passed, also those while the game was closed. With gold due
        // at 1000 and a period of 100, the time 1100 gives 99 / 100 + 1 = 1 and 1101 gives 2. The
        // new due time is then never before now, so one call catches up.
        long periods = (Time.UnixTimestamp - SecondsToNextTimestamp - 1) / RechargeTimeSeconds + 1;
        GoldAvailable = (int)Math.Min(GoldAvailable + periods, GoldMax);
        // GoldFull already sees the gold added above; a full mine stops its clock.
        SecondsToNextTimestamp = GoldFull ? Unknown : SecondsToNextTimestamp + periods * RechargeTimeSeconds;
        Save();
        StateChanged?.Invoke();
        return true;
    }

    /// <summary>
    /// IsAwaited stays set until the next call of Become, which clears it by default.
    /// </summary>
    public void Leave() => Become(GoldMineState.NotAvailable, UnlockedAtLevel, isAwaited: true);

    public void SetNotAvailable() => Become(GoldMineState.NotAvailable, UnlockedAtLevel);

    public void SetCovered(int[] levelsWithDynamite, int unlockedAtLevel)
    {
        // Must be set before Become, which counts the dynamites and saves the levels.
        dynamiteLevels = [.. levelsWithDynamite];
        Become(GoldMineState.Covered, unlockedAtLevel);
    }

    public void SetUncovered(ProductId productId, int unlockedAtLevel)
    {
        WagonProductId = productId;
        Become(GoldMineState.Uncovered, unlockedAtLevel);
    }

    public void TakeWagon()
    {
        // Only a dug-out mine takes a wagon, so a repeated call does not empty one at work.
        if (CurrentState != GoldMineState.Uncovered) return;
        (GoldAvailable, GoldMax) = (0, Math.Max(GoldMax, 1));
        // GoldMax was raised to at least 1, because 0 of 0 would count as full.
        Become(GoldMineState.Producing, UnlockedAtLevel);
    }

    public void SetProducing(int collected, int available, int max, double secondsToNext, int rechargeTimeSeconds, int unlockedAtLevel)
    {
        (GoldCollected, GoldAvailable, GoldMax, RechargeTimeSeconds) = (collected, available, max, rechargeTimeSeconds);
        // Turns the seconds left into a point in time. Anything at or below -1 means that no gold
        // is awaited, and huge values saturate instead of overflowing.
        SecondsToNextTimestamp = secondsToNext > -1 ? Time.UnixTimestamp + int.CreateSaturating(Math.Round(secondsToNext)) : Unknown;
        Become(GoldMineState.Producing, unlockedAtLevel);
    }

    private static int AsSeconds(long seconds) => (int)Math.Clamp(seconds, 0, int.MaxValue);

    /// <summary>
    /// The fields are set first, so that the count, the document and the listeners of StateChanged
    /// all see the new state.
    /// </summary>
    private void Become(GoldMineState state, int unlockedAtLevel, bool isAwaited = false)
    {
        (CurrentState, UnlockedAtLevel, IsAwaited) = (state, unlockedAtLevel, isAwaited);
        // What was won before the mine was known is no news.
        if (state != GoldMineState.NotAvailable && LastDynamitesCollected == Unknown) LastDynamitesCollected = CalcCollectedDynamites();
        Save();
        Tracking.GoldMineStatus(state, CalcCollectedDynamites(), UnlockedAtLevel);
        StateChanged?.Invoke();
    }
}
