/*
 * Takes the next script from the queue, finds or loads its overlay scene, wakes it and hands its
 * frames to the script; later it closes that scene. The stage goes from Loading to Running and
 * then Unloading, and ends at Available if more scripts wait, else at Done. Tutorial stays set
 * until the scene is gone, because its overlay name is needed to find it.
 */
using System.Collections;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Brings the scene that a script speaks through, and takes it away.</summary>
public sealed partial class GameBoardTutorialController
{
    /// <summary>What is explained stands on a popup.</summary>
    public bool SpeaksOverPopups;

    /// <summary>The player didn't wait for the overlay.</summary>
    private bool isGivenUp;

    /// <summary>One frame of a popup's script. The key that would leave the popup leaves the script instead.</summary>
    public void AdvanceOverPopup(bool isPopupOpen)
    {
        if (!IsActive) return;
        // While the overlay still loads, ForceFinish only sets isGivenUp, and LoadOverlay ends the
        // script once it gets there.
        if (isPopupOpen && !Input.GetKeyUp(KeyCode.Escape)) UpdateState();
        else ForceFinish();
    }

    private void StartTutorial()
    {
        CurrentStage = Stage.Loading;
        // A flag left from an earlier script would end this one as soon as its overlay had loaded.
        isGivenUp = false;
        (Tutorial, TutorialName) = TutorialQueue.Dequeue();
        StartRoutine(LoadOverlay(Tutorial));
    }

    private IEnumerator LoadOverlay(Tutorial script)
    {
        var timer = new Profiler();
        timer.Start();
        var scenes = World.Current.Scenes;
        var overlay = scenes.Find(script.OverlaySceneName ?? "");
        if (overlay is null)
        {
            var load = scenes.Load(script.OverlaySceneName ?? "", SceneLoadMode.Additive);
            yield return load;
            overlay = load.Scene;
        }
        var frames = overlay is null ? null : WakeOverlay(overlay, script);
        script.FrameSwitcher = frames;
        timer.End(Logger.Category.SceneLoading, "Tutorial loading");
        PerformanceUtil.AddAsyncSceneLoadingTime(timer.TotalSeconds);
        PerformanceUtil.RecordMemory();

        // Comes after the script has its frames, since UpdateState leaves the script's steps alone
        // until the stage is Running.
        CurrentStage = Stage.Running;
        // Without an overlay or switcher, frames is null and the comparison holds, so one step
        // that shows a frame is enough to give up. A script without such steps runs on.
        if (script.Steps.Any(step => step.Type == TutorialStepType.ShowTutorialFrame && frames?.HasFrame(step.FrameIndex) != true))
        {
            Logger.LogError($"The tutorial's overlay \"{script.OverlaySceneName}\" lacks frames that it wants to show.", this);
            isGivenUp = true;
        }
        if (isGivenUp) Finish(TutorialName);
    }

    private TutorialFrameSwitcher? WakeOverlay(Scene overlay, Tutorial script)
    {
        if (script is { OverlaySceneName: TutorialOverlay.Name, SerializedUIData.Length: > 0 })
            foreach (var root in overlay.Roots)
                root.SceneObject.GetComponent<TutorialUISetter>()?
                    .SetDesignData(TutorialUIData.FromJson(JsonNode.Parse(script.SerializedUIData)));
        // The design data is in place before the roots become active.
        foreach (var root in overlay.Roots)
        {
            if (SpeaksOverPopups) root.SceneObject.GetComponent<Canvas>()?.SortingLayer = Layers.Tips;
            root.SceneObject.Active = true;
        }
        return SceneObjectUtil.FindRecursiveInScene<TutorialFrameSwitcher>(overlay);
    }

    private IEnumerator UnloadOverlay()
    {
        CurrentStage = Stage.Unloading;
        var timer = new Profiler();
        timer.Start();
        var overlay = World.Current.Scenes.Find(Tutorial!.OverlaySceneName ?? "");
        // A scene with a TutorialController is closed through it; another is unloaded here.
        if (SceneObjectUtil.FindRecursiveInScene<TutorialController>(overlay) is { } closer) yield return closer.Close();
        else if (overlay is not null) yield return World.Current.Scenes.Unload(overlay);
        (Tutorial, TutorialName) = (null, null);
        timer.End(Logger.Category.SceneLoading, "Tutorial unloading");
        CurrentStage = TutorialQueue.Count > 0 ? Stage.Available : Stage.Done;
    }
}
