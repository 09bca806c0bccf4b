using System.Collections;
using Noxa.Assets;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Turns the wheel once for a free spin, and shows what it has brought.</summary>
public sealed class WheelOfFortunePopupConfigurator : PopupConfigurator
{
    private const float RestSeconds = 0.4f;
    private const int Pegs = 32;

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

    protected override void Configure(object? action)
    {
        OrvioFortune.instance!.SetupRewards(gold: false);
        SpinButton.Interactable = OrvioFortune.instance.HasFreeSpins;
    }

    private IEnumerator Turn(RewardItem? reward)
    {
        var turning = Wheel.Play("active");
        for (int passed = 0; turning is { IsPlaying: true, IsCompleted: false };)
        {
            int peg = (int)(Pegs * TweenHelper.EaseOutCubic(turning.Time / turning.Duration));
            if (peg > passed) SoundController.Say(Sounds.WheelTick);
            passed = peg;
            yield return null;
        }
        SoundController.Say(Sounds.WheelStop);
        yield return Wait.Seconds(RestSeconds);
        Actions.CloseThisPopup();
        if (reward is null) yield break;
        var news = DataAsset.Copy(RewardAction);
        (news.Product, news.Amount) = (reward.Item, reward.Amount);
        Actions.QueueAction(news);
    }
}
