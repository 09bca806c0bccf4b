namespace Noxa;

/// <summary>The owl explains the switch to nightmares and the boosters when they are first seen; one thing at a time.</summary>
public sealed partial class PlayLevelConfigurator
{
    public PopupLesson? Lesson;

    /// <summary>
    /// The booster that is explained begins switched off, so that the player can try it. Who was led to a nightmare keeps it.
    /// </summary>
    private void ChooseTutorial()
    {
        if (!Lesson.IsAlive()) return;
        SpecialBoostersConfigurator?.OnRunning = () =>
        {
            if (!Lesson.IsActive) Lesson.Begin("LevelStartDrawMachine");
        };
        if (NightmareMode.instance?.IsEnabledForLevel(Level) == true && Lesson.Begin("PopupNightmare")) return;
        if (SpecialBoosters.instance is { } machine && machine.IsActive(Level, popup?.IsNightmare == true))
        {
            if (!machine.CanDrawBoosters() && machine.AvailableToCollectAmount > 0) Lesson.Begin("PopupSpecialBoosters");
        }
        else if (HoldsBooster() && Lesson.Begin("BoosterStellarField"))
        {
            Options.instance!.UseStellarFieldBooster = false;
            ShowMode();
        }
    }

    private bool HoldsBooster() =>
        Booster is { SceneObject.ActiveInHierarchy: true } && PlayerInventory.instance?.GetItemAmount(Booster.Product) > 0;
}
