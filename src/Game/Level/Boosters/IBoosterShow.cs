using Noxa.Switcher;

namespace Noxa;

/// <summary>Shows large which booster the player has chosen.</summary>
public interface IBoosterShow
{
    void Activate(BoosterType type);

    void Deactivate();
}
