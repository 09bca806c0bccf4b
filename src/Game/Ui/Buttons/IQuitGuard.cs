namespace Noxa;

/// <summary>What a screen has to say when the player wants to leave it.</summary>
public interface IQuitGuard
{
    bool IsQuitAllowed();

    /// <summary>Lets go of whatever a tutorial wanted the player to do.</summary>
    void ResetTutorialRequirements();
}
