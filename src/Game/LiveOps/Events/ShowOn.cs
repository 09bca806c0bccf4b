namespace Noxa.Backend.Events;

/// <summary>Where something is shown: on the map itself, in a popup, in both or nowhere.</summary>
public enum ShowOn
{
    Map = 0,
    Popup = 1,
    All = 2,
    None = 3,
}

public static class ShowUtil
{
    public static bool ShowsPopup(ShowOn show) => show is ShowOn.Popup or ShowOn.All;
}
