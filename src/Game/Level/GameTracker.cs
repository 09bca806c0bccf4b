/*
 * Counts the attempts at the player's current level, adding one in LevelStart; LevelEnd reports
 * the count on a win and sets it back to zero. Both ignore nightmare levels and any level but the
 * progress state's current one. Each change goes through Keep, which writes the whole state to the
 * preferences, and the constructor reads it back through Load, so both must agree on keys and
 * encoding.
 */
using Noxa.Backend;

namespace Noxa;

/// <summary>Reports how many tries a level took when it is won at last. The count outlives the run.</summary>
public sealed class GameTracker : IGameTracker
{
    private const string AttemptsKey = "Noxa.AttemptsToWin";
    private const string LevelKey = "Noxa.AttemptsToWinLevel";
    private const string BMKey = "Noxa.AttemptsToWinBM";
    private const string TimeBMKey = "Noxa.AttemptsToWinTimeBM";

    public static GameTracker? instance;

    private readonly IPlayerPrefs prefs;
    private readonly IPlayerProgressState progress;
    private readonly ITrackingEvents tracking;
    private InternalState state;

    public GameTracker(IPlayerPrefs prefs, IPlayerProgressState progress, ITrackingEvents tracking)
    {
        (this.prefs, this.progress, this.tracking) = (prefs, progress, tracking);
        Load();
    }

    public int AttemptsToWin => state.AttemptsToWin;

    public bool WithBMOnly => state.WithBMOnly;

    public bool WithTimeBMOnly => state.WithTimeBMOnly;

    public void LevelStart(Level level, bool nightmare, bool activeBM, bool activeTimeBM)
    {
        if (nightmare || level != progress.CurrentLevel) return;
        // A count kept for another level doesn't carry over: after 4 tries at level 7, the first
        // start of level 8 stores 1.
        int attempts = state.AttemptsLevel == level ? state.AttemptsToWin : 0;
        bool isFirst = attempts == 0;
        // Only a first attempt can set a flag, and one attempt without that machine clears it for
        // the rest: active, inactive, active gives true, false, false.
        Keep(new InternalState(
            attempts + 1, level, activeBM && (isFirst || state.WithBMOnly), activeTimeBM && (isFirst || state.WithTimeBMOnly)));
    }

    /// <summary>Called before the win counts as progress.</summary>
    public void LevelEnd(LevelEndReason reason, Level level, bool nightmare)
    {
        if (reason != LevelEndReason.Success || nightmare || level != progress.CurrentLevel || progress.IsLevelWon(level)) return;
        // A win with no counted start reports nothing, yet the state below is still reset to this
        // level.
        if (state.AttemptsLevel == level && state.AttemptsToWin > 0)
            tracking.AttemptsToWin(state.AttemptsToWin, level, state.WithBMOnly, state.WithTimeBMOnly, level == progress.LastLevel);
        Keep(new InternalState(0, level, false, false));
    }

    /// <summary>
    /// Keeps the level but drops the count, so its next start is a first attempt and can set the
    /// flags again.
    /// </summary>
    public void Clear() => Keep(new InternalState(0, state.AttemptsLevel, false, false));

    /// <summary>
    /// With nothing stored yet this gives no attempts, level 1 and both flags off.
    /// </summary>
    private void Load() => state = new InternalState(
        prefs.GetInt(AttemptsKey, 0), new Level(prefs.GetInt(LevelKey, 1)), prefs.GetInt(BMKey, 0) == 1, prefs.GetInt(TimeBMKey, 0) == 1);

    private void Keep(in InternalState next)
    {
        state = next;
        prefs.SetInt(AttemptsKey, state.AttemptsToWin);
        prefs.SetInt(LevelKey, state.AttemptsLevel.ToInt());
        prefs.SetInt(BMKey, state.WithBMOnly ? 1 : 0);
        prefs.SetInt(TimeBMKey, state.WithTimeBMOnly ? 1 : 0);
    }

    private readonly record struct InternalState(int AttemptsToWin, Level AttemptsLevel, bool WithBMOnly, bool WithTimeBMOnly);
}
