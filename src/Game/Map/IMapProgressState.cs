namespace Noxa;

/// <summary>Where the player stands on the way to the next feature that is still closed.</summary>
public interface IMapProgressState
{
    ProgressContainer Container { get; }

    /// <summary>The way has just begun.</summary>
    bool IsOnStart { get; }

    /// <summary>The feature has just opened.</summary>
    bool IsOnEnd { get; }

    bool LeadsToTeam { get; }
}

/// <summary>Holds the way of the run. A game whose features need no announcing has none.</summary>
public static class MapProgressState
{
    [PerRun] public static IMapProgressState? instance;
}
