using Noxa.StateFlow;

namespace Noxa;

/// <summary>How the map shows the player's way to a feature that is still closed.</summary>
public sealed class ProgressContainer : DataAsset
{
    public Sprite? EventImage;

    /// <summary>What flies to the plate in place of the feather.</summary>
    public Template? Template;

    /// <summary>The setting that says from which level the feature is open.</summary>
    public string UnlockLevelConfigKey = "";

    public int ProgressBarAppearLevel;
    public int OffsetLevel;
    public bool HideWhenCompleted;
    public bool HasCustomProgressAnimation;
    public TranslationKey? DescriptionKey;

    // The tutorial moves the bar itself.
    public MapTutorial? TutorialAction;
    public int TutorialLevel;
    public int TutorialInitValue;
    public int TutorialValue;
    public int TutorialEndValue;
    public string StartTutorial = "";
    public string CompleteTutorial = "";

    public FlowAction? OnStart;
    public FlowAction? OnPressed;
    public FlowAction? OnComplete;

    public int UnlockFeatureLevel => Config.instance?.GetInt(UnlockLevelConfigKey) ?? 0;

    /// <summary>The player is where the tutorial wants them, and has not seen it.</summary>
    public bool HasTutorial() => TutorialAction is not null && Tutorials.instance?.IsDone(TutorialAction.TutorialName) == false
        && PlayerProgress.instance?.CurrentLevel.ToInt() == TutorialLevel;
}
