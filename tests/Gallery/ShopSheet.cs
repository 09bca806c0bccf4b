/*
 * Shows shop buttons that have no screen yet, in five cells of two columns. Build first sets up
 * Events with a running package, then makes the cells: Remover and Buyer react to clicks and write
 * the outcome beside or below the button, while Sale shows three kinds of sale button with a
 * countdown. The private classes at the end stand in for a purchase and drive the Flow that the
 * purchase needs.
 */
using Noxa.Assets;
using Noxa.Backend.Events;
using Noxa.Design;
using Noxa.Engine;
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Gallery;

/// <summary>Buttons for offers and goods that wait for a screen of their own.</summary>
public static class ShopSheet
{
    /// <summary>
    /// Serves as the package's SaleType and as the name of the snowman picture in Sale, so the two
    /// must stay the same text.
    /// </summary>
    private const string Winter = "Winter";
    /// <summary>
    /// One hour and a half.
    /// </summary>
    private const int SaleSeconds = 5400;

    private static TextStyle Small => Lettering.Label with { Size = 26 };

    [Template("ShopButtons")]
    public static Component Build()
    {
        // Replaces the global Events before any cell is made. Its state is kept in memory, so the
        // sheet starts with no events but the one added below.
        Noxa.Events.instance = new Events(new InMemoryStatePersistence());
        var package = new SpecialGoldPackageWithTimerEvent(EventId.SpecialGoldPackageWithTimer, visibility: null) { SaleType = Winter };
        Noxa.Events.instance.RunningEvents.AddEvent(package);
        return Sheet.Of(2, 240,
        [
            ("RemoveItemButton: click", Remover(ProductId.Shuffle)),
            ("GoldProductButtonController: click", Buyer(Visitor.Packages[2].Id)),
            ("Gold wheel", Sale(new ConfigureGoldWoFSaleButton(), Pictures.Interface.Wheel, default)),
            ("Special sale: usual look", Sale(new ConfigureSpecialSaleButton(), Pictures.Interface.Gift, default)),
            ("Gold package: the offer's look", Sale(new ConfigureSpecialGoldPackageButton(), Pictures.Interface.GoldBar, package.Id)),
        ]);
    }

    /// <summary>
    /// The count is read from PlayerInventory and not kept here. It is written once when the label
    /// starts and again after each click.
    /// </summary>
    private static Stack Remover(ProductId product)
    {
        var (remover, amount) = (new RemoveItemButton { Item = product }, Write("", Small).Named("Held"));
        var icon = Make<ProductIcon>("Icon").Size(72, 72).Then(it => it.SetIcon(product, 0));
        // RemoveItem is added before Count, so that the label shows what is left after the
        // removal.
        var button = RoundButton(Picture(Pictures.Interface.Close, 48), 88).Named("Remove").With(remover)
            .Does(remover.RemoveItem).Does(Count);
        return Row(12, icon, amount.Then(_ => Count()), button).Align(Align.Center);

        void Count() => amount.Value = $"x{PlayerInventory.instance!.GetItemAmount(product)}";
    }

    /// <summary>
    /// A click makes the controller use the order as its purchase; once Flow starts that action,
    /// Placed writes the price into the receipt. The text therefore changes only if the whole path
    /// from button to flow has worked.
    /// </summary>
    private static Stack Buyer(GoldProductId package)
    {
        var receipt = Write("Nothing ordered", Small).Named("Receipt");
        var order = new Order { Placed = id => receipt.Value = $"Ordered: {GoldProducts.instance!.Get(id)!.Price}" };
        var button = BlueButton(Picture(Pictures.Interface.GoldBar, 56)).Named("Order").Size(190, 88)
            .With(new GoldProductButtonController { Product = package, OnPurchase = order });
        return Column(12, button, receipt).Align(Align.Center).With(new FlowRunner());
    }

    /// <summary>
    /// Both pictures lie in the same place under the names "Default" and Winter, and FrameSwitcher
    /// gets their common holder to choose between them. Only the gold package cell passes an
    /// event's id; the other two pass the default.
    /// </summary>
    private static Node Sale(SaleButton sale, string picture, EventId id)
    {
        var time = Write("", Lettering.Plain with { Size = 24 });
        var looks = UiBuilder.Layers(Picture(picture, 72).Named("Default").At(Corner.Middle),
            Picture(Pictures.Elements.SnowMan, 72).Named(Winter).At(Corner.Middle));
        // Configure waits for Then, since it should find the countdown and the frame switcher
        // attached and alive.
        return Touchable(Picture(Pictures.Interface.Slot, 104)).At(Corner.Middle, 0, -14)
            .Containing(looks, Tag(time, Palette.DeepViolet).At(Corner.Bottom, 0, 4).With(new TimeCountdown { TimeCounter = time }))
            .With(new FrameSwitcher { FrameHolder = looks.SceneObject }).With(sale)
            .Then(_ => sale.Configure(SaleSeconds, id, isInfinite: false));
    }

    /// <summary>In place of a store: it only tells what it was asked for.</summary>
    private sealed class Order : StateFlow.Action, IGoldPurchase
    {
        /// <summary>
        /// Has to be set when the order is made, as Start calls it without a check.
        /// </summary>
        public Action<GoldProductId> Placed = null!;

        public GoldProductId Product { get; set; }

        public ProductId WantedProduct { get; set; }

        public bool SkipOnSuccessAction { get; set; }

        public Action<Store.BuyResult>? OnEnd { get; set; }

        /// <summary>
        /// The order has nothing to wait for, so it counts as done at once and does not hold up the
        /// flow.
        /// </summary>
        public override bool IsDone => true;

        public override void Start() => Placed(Product);
    }

    /// <summary>
    /// Sets up the global Flow when the sheet starts and moves it on with each frame; without these
    /// updates a queued order would not be carried out.
    /// </summary>
    private sealed class FlowRunner : Component
    {
        protected override void Start() => Flow.instance = new Flow(RoutineHost.instance!);

        protected override void Update() => Flow.instance!.Update();
    }
}
