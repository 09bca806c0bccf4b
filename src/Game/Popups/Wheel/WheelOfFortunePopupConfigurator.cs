using System.Collections;
using Noxa.Assets;
using Noxa.Backend.Events;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Turns the wheel for a free spin, or to show how much gold a package has held. Either way the prize is the player's from the first
/// moment: closing the game while the wheel turns loses nothing.
/// </summary>
public sealed class WheelOfFortunePopupConfigurator : PopupConfigurator
{
    public FortuneWheel Wheel = null!;
    public LocalizedText Description = null!;
    public Button CloseButton = null!;

    /// <summary>Spins the coloured wheel, or buys a turn of the golden one.</summary>
    public Button SpinButton = null!;

    /// <summary>Takes its place when there is no turn left.</summary>
    public SceneObject DoneButton = null!;

    public ParticleSystem Cheer = null!;

    // Only the golden wheel has these.
    public BuyGoldProductButton? BuyButton;
    public Text? CounterText;
    public SceneObject? CounterHolder;
    public TimeCountdown? TimeleftCountdown;

    private RewardItem[] prizes = [];
    private EventHolder? EventHolder;
    private int PlayerGold;

    /// <summary>The map's counters don't show it yet.</summary>
    private RewardItem? heldBack;

    protected override bool CanConfigure => OrvioFortune.instance is not null && PlayerInventory.instance is not null;

    private static IOrvioFortuneState Fortune => OrvioFortune.instance!;

    private SpecialGoldPackageWithTimerEvent? RunningEvent => EventHolder?.Event as SpecialGoldPackageWithTimerEvent;

    private bool IsOnOffer => RunningEvent is { Counter: not 0 }
        && (EventHolder!.IsInfiniteEvent || EventHolder.Expire > Machine.Clock.UtcNow);

    public void Spin()
    {
        if (prizes.Length == 0 || !Fortune.HasFreeSpins) return;
        PlayerInventory.instance!.ConsumeItem(ProductId.FreeSpin, 1, _ => { });
        StartRoutine(Turn(Fortune.PickReward()!));
    }

    public void Buy()
    {
        if (RunningEvent is not { } offer) return;
        PlayerGold = Player.instance!.Gold;
        BuyButton!.OnEnd = PaidOffers.CountDownWhenPaid(offer) + OnBuy;
        BuyButton.OnClick();
    }

    protected override void Configure(object? action)
    {
        bool isGold = BuyButton is not null;
        if (isGold && !TakeOffer())
        {
            Actions.CloseThisPopup();
            return;
        }
        Fortune.SetupRewards(isGold);
        // Fewer prizes than sectors go round again.
        if (Fortune.GetRewards() is { Count: > 0 } pool) prizes = [.. Wheel.Sectors.Select((_, sector) => pool[sector % pool.Count])];
        foreach (var (sector, prize) in prizes.Index()) Wheel.Sectors[sector].Configure(prize);
    }

    /// <summary>The golden wheel goes with its offer, unless it turns or shows what it has brought.</summary>
    protected override void Update()
    {
        if (RunningEvent is { Expired: true } && SpinButton.IsInteractable && Flow.instance?.CurrentAction is ShowWheelOfFortunePopup)
            Actions.CloseThisPopup();
    }

    protected override void OnDestroy()
    {
        if (heldBack is not null) MapUiController.instance?.Release(heldBack);
    }

    private bool TakeOffer()
    {
        EventHolder = Events.instance?.RunningEvents.GetEvent(EventId.SpecialGoldPackageWithTimer);
        if (RunningEvent is not { } offer || GoldProducts.instance?.Get(offer.SpecialGoldProductId) is not { } product)
        {
            Logger.LogError(RunningEvent is null
                ? "No running gold WoF event!"
                : $"Can't show gold WoF for gold product with id {RunningEvent.SpecialGoldProductId}");
            return false;
        }
        Fortune.SetPool(gold: true, [.. product.Amounts.Select(amount => new RewardItem(ProductId.GoldBar, amount))]);
        Description.Say(null, $"{product.Amounts.DefaultIfEmpty().Min()}", $"{product.Amounts.DefaultIfEmpty().Max()}");
        BuyButton!.Product = product.Id;
        BuyButton.Configure();
        TimeleftCountdown!.SceneObject.Active = !EventHolder!.IsInfiniteEvent;
        TimeleftCountdown.EndAt(EventHolder.Expire);
        ShowPurchasesLeft(offer);
        return true;
    }

    private void ShowPurchasesLeft(SpecialGoldPackageWithTimerEvent offer) =>
        (CounterHolder!.Active, CounterText!.Value) = (offer.Counter >= 0, $"x{offer.Counter}");

    /// <summary>The server has drawn the amount and paid it: the wheel only shows it.</summary>
    private void OnBuy(Store.BuyResult result)
    {
        if (!this.IsAlive()) return;
        if (result == Store.BuyResult.Success) StartRoutine(Turn(new RewardItem(ProductId.GoldBar, Player.instance!.Gold - PlayerGold)));
        else Actions.CloseThisPopup();
    }

    private IEnumerator Turn(RewardItem prize)
    {
        SpinButton.Interactable = CloseButton.Interactable = false;
        if (MapUiController.instance is { } hud && hud.HasContainer()) hud.HoldBack(heldBack = prize);
        int sector = Array.IndexOf(prizes, prize);
        if (sector < 0)
        {
            sector = System.Random.Shared.Next(prizes.Length);
            Wheel.Sectors[sector].Configure(prizes[sector] = prize);
        }
        yield return Wheel.SpinTo(sector);
        Cheer.Play();
        SoundController.Say(Sounds.GiftOpen);
        yield return new Pace().Pop(Wheel.Sectors[sector].Transform, from: 1);
        heldBack = null;
        Wheel.Sectors[sector].SendOff(prize);
        if (RunningEvent is { } offer) ShowPurchasesLeft(offer);
        if (Products.instance?.Get(prize.Item) is { } won)
        {
            string amount = ProductHelper.GetProductAmountString(prize.Item, prize.Amount);
            Description.Say("popup.wheel.won", Texts.instance!.Get(ProductHelper.NameKey(won)), amount);
        }
        SpinButton.Interactable = SpinButton.SceneObject.Active = IsOnOffer;
        (DoneButton.Active, CloseButton.Interactable) = (!IsOnOffer, true);
    }
}
