/*
 * Ends the current run when asked; without a run, nothing happens.
 */
namespace Noxa;

public sealed class QuitButtonController : Component
{
    /// <summary>Ends the program.</summary>
    public void Quit() => GameRun.Current?.End();
}
