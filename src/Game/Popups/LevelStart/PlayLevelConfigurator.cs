using Noxa.Design;
using Noxa.StateFlow;
using Noxa.Tracking;

namespace Noxa;

/// <summary>Shows a level before it is played: what was won there, what it wants, and what can be taken along.</summary>
public sealed partial class PlayLevelConfigurator : PopupConfigurator
{
    private const int OnlyNormal = 1, NormalChosen = 2, NightmareChosen = 3, WithAmulet = 4;
    private const int AllStars = 3;

    /// <summary>One of the frames above.</summary>
    public PopupFrameCustomizer? FrameChanger;
    public SwitchToMap? SwitchToMapAction;

    /// <summary>"{0}" is the level.</summary>
    public LocalizedText? Header;

    /// <summary>Shown when there is no booster to choose.</summary>
    public SceneObject? Arrow;

    /// <summary>Holds the boosters.</summary>
    public SceneObject? BoosterCase;
    public MenuBoosterButton? Booster;
    public StarsConfigurator? Stars;
    public SceneObject? NightmareHat;

    /// <summary>Frame 1 while nightmares are chosen.</summary>
    public PopupFrameCustomizer? SwitchButton;
    public ItemSpawner? Amulet;

    /// <summary>On the button that starts the level, while the booster case has no room for the amulet.</summary>
    public ItemSpawner? AmuletLuggage;
    public LevelGoalsPreview? Goals;
    public ToplistConfigurator? Toplist;

    /// <summary>Takes the place of the booster case wherever the machine helps.</summary>
    public SpecialBoostersPopupConfigurator? SpecialBoostersConfigurator;

    /// <summary>By the stars that are won.</summary>
    private static readonly string[] StarTexts =
        ["popup.level_start.next_star1", "popup.level_start.next_star2", "popup.level_start.next_star3", "popup.level_start.all_stars"];

    private LevelPopup? popup;
    private Level Level;

    protected override bool CanConfigure =>
        PlayerProgress.instance is not null && Universe.instance is not null && Options.instance is not null
        && Products.instance is not null
        && Tutorials.instance is not null;

    /// <summary>Plays the level in the other mode.</summary>
    public void Toggle()
    {
        if (NightmareMode.instance is not { } mode) return;
        mode.PlayInNightmareMode = !mode.PlayInNightmareMode;
        ShowMode();
    }

    public override void OnPopupShowed()
    {
        SpecialBoostersConfigurator?.OnPopupShowed();
        Toplist?.Show();
    }

    public void OnPopupClose()
    {
        Actions.CloseThisPopup();
        if (SwitchToMapAction is not null) Actions.QueueAction(SwitchToMapAction);
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(OnPopupClose, includeInactive: false);
        Options.instance!.ShowPlayLevelOnMapEnter = false;
        popup = action as LevelPopup;
        if (popup is not null && popup.Level.IsValid()) Level = popup.Level;
        Header.Say(null, Level.ToString());
        ShowMode();
        if (Goals.IsAlive()) Goals.Show(Level);
        ChooseTutorial();
        InitialTutorialController.ReportLoading(Level, "LevelStart Configured", 0);
    }

    private void ShowMode()
    {
        var mode = NightmareMode.instance;
        bool isAvailable = mode?.IsEnabledForLevel(Level) == true;
        if (!isAvailable && mode is { PlayInNightmareMode: true }) mode.PlayInNightmareMode = false;
        bool isNightmare = isAvailable && mode!.PlayInNightmareMode;
        if (popup is not null) popup.IsNightmare = isNightmare;

        int amulets = AmuletBoosterManager.Instance?.GetAmount(ProductId.Amulet) ?? 0;
        bool wearsAmulet = amulets > 0 && !isNightmare && AmuletBoosterManager.Instance!.IsActiveOn(Level);
        bool hasAmulet = wearsAmulet && !isAvailable;
        Show(FrameChanger, isNightmare ? NightmareChosen : isAvailable ? NormalChosen : hasAmulet ? WithAmulet : OnlyNormal);
        if (isAvailable) Show(SwitchButton, isNightmare ? 1 : 2);
        if (hasAmulet && Amulet.IsAlive()) Amulet.SpawnIconByProductId(ProductId.Amulet, amulets);

        if (isNightmare) NightmareHat?.Active = PlayerProgress.instance!.IsLevelWonOnNightmare(Level);
        else ShowStars();
        Toplist?.Configure(Level, isNightmare ? ToplistType.Hats : ToplistType.Score);
        // The machine leaves the star at home.
        bool hasMachine = SpecialBoostersConfigurator?.Configure(Level, isNightmare) == true;
        if (Booster.IsAlive()) Booster.Configure(Level, popup?.SceneName ?? "");
        bool hasBoosters = hasAmulet || Booster is { SceneObject.Active: true };
        if (Arrow.IsAlive()) Arrow.Active = !hasBoosters && !hasMachine;
        if (BoosterCase.IsAlive()) BoosterCase.Active = hasBoosters && !hasMachine;
        if (!AmuletLuggage.IsAlive()) return;
        AmuletLuggage.SceneObject.Active = wearsAmulet && (!hasAmulet || hasMachine);
        if (AmuletLuggage.SceneObject.Active) AmuletLuggage.SpawnIconByProductId(ProductId.Amulet, amulets);
    }

    private void ShowStars()
    {
        if (!Stars.IsAlive()) return;
        var progress = PlayerProgress.instance!;
        int stars = progress.GetStarsForLevel(Level);
        bool hasAll = stars >= AllStars;
        // A shut gate leads back to levels that are won, and the player wants to know why.
        bool isMeanwhile = stars > 0 && !hasAll && progress.GetSecondsToUnlockNextLevel(progress.CurrentLevel) > 0;
        Stars.ScoreTargetText.Say(isMeanwhile ? "popup.level_start.meanwhile" : StarTexts[Math.Min(stars, AllStars)]);
        Stars.Configure(stars, hasAll
            ? progress.GetScoreForLevel(Level)
            : Universe.instance!.GetLevel(Level)?.GetScoreForStars(stars + 1) ?? 0);
    }

    private static void Show(PopupFrameCustomizer? frames, int frame)
    {
        if (!frames.IsAlive()) return;
        frames.Current = frame;
        frames.UpdateVisibility();
    }
}
