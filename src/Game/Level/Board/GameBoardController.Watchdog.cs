using System.Collections;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Notices that the level seems stuck, and says who holds it.</summary>
public sealed partial class GameBoardController
{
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

    private void TellOfProgress(MoveData flight) => hangCheck?.ProgressTrigger();

    private void OnTrackLock()
    {
        Logger.LogError($"Level {Game.CurrentLevel} with seed {Game.RandomSeed} seems stuck: {DescribeWhatHoldsTheBoard()}", this);
        Game.TrackGamePlayLock(PlayerActivity, State.ToString(), StellarFieldUsed);
        Crashlytics.Instance?.GetLevelTracker().ReportLock();
    }
}
