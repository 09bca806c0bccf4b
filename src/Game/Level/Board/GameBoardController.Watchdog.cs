using System.Collections;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Notices that the level seems stuck, and says who holds it.</summary>
public sealed partial class GameBoardController
{
    /// <summary>Longer than any single show; pieces that arrive one by one begin it anew.</summary>
    private const double PatienceWithViews = 15;

    private double waitsSince;
    private bool hasExcused;
    private bool PauseGameHangTracking;
    private bool isAway;

    /// <summary>Everything that keeps the board from its next step, by name.</summary>
    public string DescribeWhatHoldsTheBoard()
    {
        List<string> reasons = [$"state {State}", .. Elements.DescribeBusyQueues()];
        if (TilesElements.ShouldUpdate) reasons.Add("gold tiles come or go");
        if (TilesElements.HasSomethingToGenerate) reasons.Add("tiles are generated");
        if (Hud.IsRemoving) reasons.Add("pieces fly to the goals");
        if (BoosterUIController.IsBusy) reasons.Add($"the booster {BoosterUIController.CurrentActiveBooster} is shown");
        return string.Join("; ", reasons);
    }

    protected override void OnPause(bool paused) => isAway = paused;

    protected override void OnFocus(bool focused) => isAway = !focused;

    private void CreateHangCheck()
    {
        hangCheck = new GameBoardHangCheck();
        hangCheck.OnTrackLock += OnTrackLock;
    }

    private IEnumerator HangCheckUpdate()
    {
        while (hangCheck is not null)
        {
            // Whoever taps and then opens a popup, or goes away, has not waited for the board meanwhile.
            if (PauseGameHangTracking || isAway) hangCheck.ProgressTrigger();
            else
                hangCheck.Update(
                    State, Time.RealtimeSinceStartup, Time.UnscaledDeltaTime, Input.IsPointerOverUI(),
                    Input.GetMouseButtonDown(0) || Input.GetMouseButtonUp(0));
            yield return null;
        }
    }

    private void TellOfProgress(MoveData flight) => TellOfProgress();

    private void TellOfProgress()
    {
        waitsSince = Time.UnscaledNow;
        hangCheck?.ProgressTrigger();
    }

    /// <summary>Once a frame. Nothing that a view waits for can come any more: it must not take the level with it.</summary>
    private void LoseNoLevelToAView()
    {
        if (PauseGameHangTracking || isAway || wasPlayersTurn || IsGameEnding) waitsSince = Time.UnscaledNow;
        if (Time.UnscaledNow - waitsSince < PatienceWithViews) return;
        waitsSince = Time.UnscaledNow;
        Logger.LogError($"Level {Game.CurrentLevel} with seed {Game.RandomSeed} goes on without: {DescribeWhatHoldsTheBoard()}", this);
        Excuse(true);
    }

    private void Excuse(bool isExcused)
    {
        hasExcused = isExcused;
        foreach (var view in Elements.GetElementViews().Values) view.IsExcused = isExcused;
    }

    private void OnTrackLock()
    {
        Logger.LogError($"Level {Game.CurrentLevel} with seed {Game.RandomSeed} seems stuck: {DescribeWhatHoldsTheBoard()}", this);
        Game.TrackGamePlayLock(PlayerActivity, State.ToString(), StellarFieldUsed);
        Crashlytics.Instance?.GetLevelTracker().ReportLock();
    }
}
