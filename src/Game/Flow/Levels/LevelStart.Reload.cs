/*
 * Builds the board anew inside the scene that is already shown. GameStarted hosts ReloadGameScene,
 * which lets the interstitial ad finish, replaces the board with a clone and waits until that is
 * ready. Only then does the popup close and a copy of ReloadAction enter the queue.
 */
using System.Collections;

namespace Noxa.StateFlow;

public sealed partial class LevelStart
{
    private const string AdPlace = "afterGame";

    private IEnumerator StartInterstitialAdAction()
    {
        Ads.instance?.Countdown(AdPlace);
        if (InterstitialAd is null) yield break;
        var ad = Copy(InterstitialAd);
        ad.AdPlace = AdPlace;
        // Started above this popup, not queued: a queued ad would wait for the popup to end, while
        // the popup waits here for the ad.
        Flow.StartAction(ad);
        while (!ad.IsDone) yield return null;
    }

    /// <summary>The popup stays until the new board can be played.</summary>
    private IEnumerator ReloadGameScene()
    {
        yield return StartInterstitialAdAction();
        GameBoardController.BoardInitialized = false;
        var scene = World.Current.Scenes.Active;
        var timer = new Profiler();
        timer.Start();
        PerformanceUtil.RecordMemory();
        if (SceneObjectUtil.FindRecursiveInScene<GameBoardController>(scene) is { } former)
        {
            // The scene's music goes on, so nothing else tells the last try's tune to end.
            AudioMixer.Running?.EndJingles();
            var board = former.ReplaceWithClone();
            SceneObjectUtil.FindRecursiveInScene<GameCameraProjectionController>(scene)?.SetGameController(board);
            while (!board.IsReady) yield return null;
        }
        else Logger.LogError($"{scene.Name} has no board to build anew.");

        // Reached without a board too, so the popup cannot stay open for ever.
        Close();
        PerformanceUtil.AddSyncSceneLoadingTime(timer.End(Logger.Category.SceneLoading, "Reloading " + scene.Name));
        PerformanceUtil.RecordMemory();
        PerformanceUtil.SceneChangedFromLastReport = true;
        if (ReloadAction is not null) Flow.QueueAction(Copy(ReloadAction));
    }
}
