using Noxa.Switcher;

namespace Noxa;

/// <summary>Coins and items of the running events, with the number collected in this level. The board doesn't wait for them.</summary>
public sealed class LevelCollectiblesConfigurator : Component
{
    public bool UsedOnPopup;
    public GameBoardController? GameBoardController;

    /// <summary>A flight has landed.</summary>
    public event MovementUpdate? ElementIsOnHud;

    public void Configure(bool hasCoins, bool hasSpecialItems, SpecialItems.ItemIcon icon)
    {
    }

    public void CollectElement(ElementData element, SceneObject pillow, GameBoardStepData stepData, float delay) =>
        ElementIsOnHud?.Invoke(new MoveData { MovingObject = pillow, Type = element.Type });

    protected override void Start()
    {
        if (UsedOnPopup) return;
        if (GameBoardController.IsAlive()) GameBoardController.RegisterCollectiblesHud(this);
        else Logger.LogWarning("LevelCollectiblesConfigurator starting without a GameBoardController reference.", this);
    }
}
