using Noxa.Ui;

namespace Noxa;

/// <summary>Shows the first screen's background as the season wants it.</summary>
public sealed class PreloaderSwapper : Component
{
    /// <summary>Set at start-up, from what the map has written in the run before.</summary>
    [PerRun] public static bool AllowChange;

    public Backdrop? Background;

    // Pictures by their names: only the one that is shown is worth its time at the game's start.
    public string InitialBackground = "";
    public string SeasonalBackground = "";

    /// <summary>Seen beside the seasonal one.</summary>
    public string SeasonalSide = "";

    protected override void Start()
    {
        if (!Background.IsAlive()) return;
        Background.Sprite = Art.Find(AllowChange ? SeasonalBackground : InitialBackground);
        if (AllowChange && SeasonalSide != "") Background.Side = new(() => Art.Find(SeasonalSide));
    }
}
