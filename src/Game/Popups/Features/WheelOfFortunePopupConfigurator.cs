using System.Collections;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Turns the wheel once for a free spin, and shows what it has brought.</summary>
public sealed class WheelOfFortunePopupConfigurator : PopupConfigurator
{
    private const float SpinSeconds = 3;

    public Puppet Wheel = null!;
    public Button SpinButton = null!;
    public Button CloseButton = null!;
    public ItemPopup RewardAction = null!;

    protected override bool CanConfigure => OrvioFortune.instance is not null && PlayerInventory.instance is not null;

    /// <summary>The reward is the player's from the first moment: closing the game while the wheel turns loses nothing.</summary>
    public void Spin()
    {
        SpinButton.Interactable = CloseButton.Interactable = false;
        PlayerInventory.instance!.ConsumeItem(ProductId.FreeSpin, 1, _ => { });
        StartRoutine(Turn(OrvioFortune.instance!.PickReward()));
    }

    protected override void Configure(object? action) => SpinButton.Interactable = OrvioFortune.instance!.HasFreeSpins;

    private IEnumerator Turn(RewardItem reward)
    {
        Wheel.Play("active");
        yield return Wait.Seconds(SpinSeconds);
        var news = DataAsset.Copy(RewardAction);
        (news.Product, news.Amount) = (reward.Item, reward.Amount);
        Actions.CloseThisPopupAndQueueAction(news);
    }
}
