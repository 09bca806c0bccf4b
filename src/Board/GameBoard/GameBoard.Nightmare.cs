/*
 * Declares the nightmare's setup, the preparation of its next spawn and a spawn update that
 * answers with a bool.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void SetupNightmare(bool nightmare, bool tutorial) => throw new NotImplementedException();

    public void PrepareNextNightmareSpawn() => throw new NotImplementedException();

    public bool UpdateNightmareSpawn() => throw new NotImplementedException();
}
