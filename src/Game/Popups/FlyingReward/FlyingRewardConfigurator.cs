using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa;

/// <summary>Draws three boosters, of which the player may have one for watching an ad.</summary>
public sealed class FlyingRewardConfigurator : PopupConfigurator
{
    public const string AdPlaceName = "flyingBM";

    private static readonly SpecialBoosterDefinition[][] DefaultDrawSetup =
    [
        [new(SpecialBoosterType.StellarCircle, 1), new(SpecialBoosterType.TrippleWand, 1)],
        [new(SpecialBoosterType.MeteorCircle, 1), new(SpecialBoosterType.MagicTornado, 1)],
        [new(SpecialBoosterType.Bomb, 2), new(SpecialBoosterType.GoldMixture, 1)],
    ];

    private readonly Random random = new();

    public static int SlotCount => DefaultDrawSetup.Length;

    public Image[] Icons = [];
    public Text[] Amounts = [];
    public AdButton[] Buttons = [];

    protected override bool CanConfigure => Ads.instance is not null;

    protected override void Configure(object? action)
    {
        if (action is not ShowFlyingRewardPopup { IsBM: true }) return;
        var ads = Ads.instance!;
        if (ads.GetAdDisplayer(AdPlaceName, ignoreMaxOffers: false, ignoreMaxStarts: true) is null && !ads.CanRetriggerCMP(AdPlaceName))
        {
            Actions.CloseThisPopup();
            return;
        }
        for (int i = 0; i < SlotCount; i++) Fill(i, DefaultDrawSetup[i][random.Next(DefaultDrawSetup[i].Length)]);
    }

    private void Fill(int slot, SpecialBoosterDefinition booster)
    {
        (Icons[slot].PreserveAspect, Icons[slot].Sprite) = (true, IconData.SpecialBoosters.GetSprite(booster.Type));
        Amounts[slot].Value = $"x{booster.Amount}";
        var button = Buttons[slot];
        (button.ProductId, button.Amount) = (SpecialBoostersMap.GetIdFromType(booster.Type), booster.Amount);
        button.OnSuccess = () =>
        {
            Actions.CloseThisPopup();
            Game.instance?.FlyingBMRewardReceived(booster);
        };
        button.GetComponent<Button>()!.OnClick += TakeOnlyOne;
    }

    /// <summary>The question about consent is no ad yet.</summary>
    private void TakeOnlyOne()
    {
        if (Ads.instance!.CanRetriggerCMP(AdPlaceName)) return;
        foreach (var button in Buttons) button.Disable();
    }
}
