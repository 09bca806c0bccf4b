using Noxa.GoldMineFeature;

namespace Noxa.StateFlow;

/// <summary>Shows the gold mine to those who have one.</summary>
public sealed class ShowGoldMinePopup : InteractivePopup
{
    public override void Start()
    {
        if (GoldMine.instance?.IsAvailable == true) base.Start();
        else State = ActionState.Ended;
    }
}
