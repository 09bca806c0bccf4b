using Noxa.Design;

namespace Noxa;

/// <summary>The booster that the player may take into the next level: taken along or left at home, and sold when there is none.</summary>
public sealed class MenuBoosterButton : BuyProductButton
{
    private const string Activate = "popup.level_start.activation", Deactivate = "popup.level_start.deactivation";

    /// <summary>Shown in a browser.</summary>
    public SceneObject? PriceTag;

    /// <summary>The corner that holds the plus, the tick or the amount.</summary>
    public SceneObject? SmallIcon;

    /// <summary>More can be had here.</summary>
    public SceneObject? Plus;

    /// <summary>It comes along.</summary>
    public SceneObject? Tick;

    public SceneObject? Background;

    /// <summary>On the button that starts the level, so that nobody spends it unawares.</summary>
    public SceneObject? Luggage;

    public Text? Amount;

    /// <summary>Holds the amount.</summary>
    public SceneObject? AmountBadge;

    /// <summary>One frame for who has some, another for who has none.</summary>
    public TooltipMultiController? TooltipSwapper;
    public LocalizedText? TooltipActivateBoosterText;
    public BoosterTooltipConfigurator? BoosterTooltip;

    private int Held => PlayerInventory.instance?.GetItemAmount(Product) ?? 0;

    /// <summary>Who has not yet won the booster's level doesn't see it.</summary>
    public void Configure(Level level, string popupName)
    {
        (PopupName, Level) = (popupName, level);
        Nightmare = Game.instance?.IsNightmare == true || Options.instance?.PlayInNightmareMode == true;
        SceneObject.Active = Products.instance?.Get(Product) is { } product && level > product.Level;
        if (!SceneObject.Active) return;
        Configure(external: true);
        if (BoosterTooltip.IsAlive()) BoosterTooltip.BoosterId = Product;
    }

    public override void Configure(bool external)
    {
        base.Configure(external);
        int held = Held;
        if (!CanBeTaken(held) && Options.instance is { IsStellarFieldEnabled: true } options) options.UseStellarFieldBooster = false;
        foreach (var picture in SceneObject.GetComponentsInChildren<MaterialSwapper>()) picture.Swap(held > 0);
        Show(PriceTag, Platform.IsWeb);
        if (Amount.IsAlive()) Amount.Value = $"{held}";
        Show(AmountBadge, held > 0);
        if (TooltipSwapper.IsAlive())
        {
            TooltipSwapper.Current = held < 1 ? 2 : 1;
            TooltipSwapper.UpdateVisibility();
        }
        ShowChoice(held, Options.instance?.IsStellarFieldEnabled == true);
    }

    public override void OnClick()
    {
        int held = Held;
        if (held < 1)
        {
            OnClickBuy();
            return;
        }
        if (Options.instance is not { } options) return;
        options.UseStellarFieldBooster = !options.IsStellarFieldEnabled;
        ShowChoice(held, options.IsStellarFieldEnabled);
    }

    /// <summary>The popup comes back after the purchase, with the booster chosen.</summary>
    public void OnClickBuy()
    {
        if (Options.instance is { } options) options.UseStellarFieldBooster = true;
        Actions.QueueSelf();
        Actions.CloseThisPopup();
        BuyProduct();
    }

    protected override void OnEnable()
    {
        var inventory = PlayerInventory.instance;
        inventory?.OnUpdated += OnInventoryChanged;
        UntilDisabled(() => inventory?.OnUpdated -= OnInventoryChanged);
    }

    private static void Show(SceneObject? part, bool shown)
    {
        if (part.IsAlive()) part.Active = shown;
    }

    private bool CanBeTaken(int held) =>
        held > 0 && (Game.instance is not { } game || Products.instance?.Get(Product) is not { } product
            || game.CurrentLevel > product.Level);

    private void OnInventoryChanged(ProductId product) => Configure(external: true);

    private void ShowChoice(int held, bool isTaken)
    {
        bool isBrowser = Platform.IsWeb;
        Show(SmallIcon, !isBrowser || held > 0 && isTaken);
        Show(Background, isTaken || held == 0);
        Show(Tick, isTaken && held > 0);
        Show(Luggage, isTaken && held > 0);
        Show(Plus, !isBrowser && held == 0);
        TooltipActivateBoosterText.Say(isTaken && held > 0 ? Deactivate : Activate);
    }
}
