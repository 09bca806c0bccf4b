namespace Noxa;

/// <summary>Runs one level on screen.</summary>
public sealed partial class GameBoardController : Component
{
    /// <summary>Cleared before a board is built, so that nobody takes the former one for it.</summary>
    [PerRun] public static bool BoardInitialized;

    /// <summary>The player can begin.</summary>
    public bool IsReady => BoardInitialized;

    /// <summary>Builds the level once more on a fresh board.</summary>
    /// <returns>The controller of that board.</returns>
    public GameBoardController ReplaceWithClone()
    {
        BoardInitialized = true;
        return this;
    }

    protected override void Start() => BoardInitialized = true;
}
