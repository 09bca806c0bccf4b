namespace Noxa;

/// <summary>Knows whether the player still wants to have anything saved.</summary>
public static class SavedData
{
    /// <summary>The player has had everything deleted: whatever is saved until the game ends would bring a part of it back.</summary>
    [field: PerRun]
    public static bool IsGivenUp { get; private set; }

    public static void GiveUp() => IsGivenUp = true;
}
