/*
 * Declares the calls for the opening board. Stabilize takes two bool grids side by side, so
 * swapped arguments would still compile.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void UpdateEmptyCages() => throw new NotImplementedException();

    public void Stabilize(bool[,] isPreset, bool[,] isPresetCage) => throw new NotImplementedException();

    public void UpdateViewOnStart() => throw new NotImplementedException();
}
