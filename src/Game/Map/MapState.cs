namespace Noxa;

/// <summary>What others ask about the map.</summary>
public static class MapState
{
    /// <summary>The episode in the middle of the view.</summary>
    [PerRun] public static int CurrentEpisodeId;
}
