namespace Noxa;

/// <summary>Shows the first screen's background as the season wants it.</summary>
public sealed class PreloaderSwapper : Component
{
    /// <summary>Set at start-up, from what the map has written in the run before.</summary>
    [PerRun] public static bool AllowChange;

    public Image? Background;
    public Sprite? InitialBackground;
    public Sprite? SeasonalBackground;

    protected override void Start()
    {
        if (Background.IsAlive()) Background.Sprite = AllowChange ? SeasonalBackground : InitialBackground;
    }
}
