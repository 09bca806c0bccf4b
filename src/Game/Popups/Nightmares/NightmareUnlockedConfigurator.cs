using Noxa.StateFlow;

namespace Noxa;

/// <summary>Tells which levels can be played as nightmares from now on.</summary>
public sealed class NightmareUnlockedConfigurator : PopupConfigurator
{
    /// <summary>"{0}" is the first level, "{1}" the last.</summary>
    public LocalizedText? Description;
    public Level FromLevel;
    public Level ToLevel;
    public LevelPopup? ShowLevelPopup;

    protected override bool CanConfigure => true;

    /// <summary>Leads to a level that can be played so.</summary>
    public void OnButtonAction()
    {
        if (NightmareMode.instance is { } mode) mode.PlayInNightmareMode = true;
        if (ShowLevelPopup is null) return;
        var next = DataAsset.Copy(ShowLevelPopup);
        // Whoever has levels left by day would be sent to the next of these.
        next.Level = PlayerProgress.instance!.FindNightmareToWin() ?? PlayerProgress.instance.GetSuggestedLevel(false);
        Actions.RemoveActionsOfType(typeof(LevelPopup));
        Actions.RemoveActionsOfType(typeof(LevelNightmareUnlocked));
        Actions.QueueAction(next);
    }

    protected override void Configure(object? action)
    {
        if (action is LevelNightmareUnlocked unlocked && unlocked.FromLevel.IsValid() && unlocked.ToLevel.IsValid())
            (FromLevel, ToLevel) = (unlocked.FromLevel, unlocked.ToLevel);
        Description.Say(null, FromLevel.ToString(), ToLevel.ToString());
    }
}
