namespace Noxa;

/// <summary>The owl explains the switch to nightmares and the boosters when they are first seen; one thing at a time.</summary>
public sealed partial class PlayLevelConfigurator
{
    public GameBoardTutorialController? TutorialController;

    private bool isShown;

    protected override void Update()
    {
        // What the owl points at must have come to rest.
        if (isShown) TutorialController?.AdvanceOverPopup(popup is { IsOpen: true });
    }

    /// <summary>What is explained begins switched off, so that the player can try it.</summary>
    private void ChooseTutorial()
    {
        if (!TutorialController.IsAlive()) return;
        if (NightmareMode.instance is { } mode && mode.IsEnabledForLevel(Level) && TutorialController.TutorialExistForName("PopupNightmare"))
        {
            mode.PlayInNightmareMode = false;
            ShowMode();
        }
        else if (SpecialBoosters.instance is { } machine && machine.IsActive(Level, popup?.IsNightmare == true))
        {
            if (!machine.CanDrawBoosters() && machine.AvailableToCollectAmount > 0) TutorialController.TutorialExistForName("PopupSpecialBoosters");
        }
        else if (HoldsBooster() && TutorialController.TutorialExistForName("BoosterStellarField"))
        {
            Options.instance!.UseStellarFieldBooster = false;
            ShowMode();
        }
    }

    private bool HoldsBooster() =>
        Booster is { SceneObject.ActiveInHierarchy: true } && PlayerInventory.instance?.GetItemAmount(Booster.Product) > 0;
}
