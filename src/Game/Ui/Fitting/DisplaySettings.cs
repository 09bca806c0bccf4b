namespace Noxa.Ui;

/// <summary>How the player wants to see the game, kept from run to run. It belongs to the computer, not to the player's progress.</summary>
public sealed class DisplaySettings : Component
{
    private const string FullScreenKey = "Noxa.FullScreen";
    private const string CalmKey = "Noxa.CalmMotion";

    private bool wasFullScreen;

    public static bool IsFullScreen
    {
        get => GameRun.Current?.Window?.IsFullScreen == true;
        set => GameRun.Current?.Window?.IsFullScreen = value;
    }

    /// <summary>Things fade in place of moving.</summary>
    public static bool IsCalm
    {
        get => PressMotion.IsCalm;
        set => Machine.Preferences.SetInt(CalmKey, (PressMotion.IsCalm = value) ? 1 : 0);
    }

    protected override void Awake()
    {
        SceneObject.KeepAcrossScenes();
        PressMotion.IsCalm = Machine.Preferences.GetInt(CalmKey) == 1;
        if (Machine.Preferences.GetInt(FullScreenKey) == 1) IsFullScreen = true;
    }

    /// <summary>The window also changes by its own key and by the system's means.</summary>
    protected override void Update()
    {
        if (IsFullScreen == wasFullScreen) return;
        wasFullScreen = !wasFullScreen;
        Machine.Preferences.SetInt(FullScreenKey, wasFullScreen ? 1 : 0);
    }
}
