/*
 * Adds two levels, FromLevel and ToLevel, to an interactive popup.
 */
namespace Noxa.StateFlow;

public sealed class LevelNightmareUnlocked : InteractivePopup
{
    public Level FromLevel;
    public Level ToLevel;
}
