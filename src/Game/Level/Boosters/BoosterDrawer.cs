/*
 * Lays out the drawer: a row with one button for each entry of the booster data, on a panel that
 * reaches below the stage. Build makes the panel and Button turns an entry into a slot with
 * figure, glow and badges. The parts are then handed to an InGameBoosterButton, which switches
 * them on and off while the level runs. A BoosterUIActivator on the drawer can hide it as a whole.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using Noxa.Switcher;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The drawer below the board, with the boosters of content/data/boosters.json.</summary>
public static class BoosterDrawer
{
    private const float Gap = 28, Slot = 132, Height = 224;

    /// <summary>It goes on below the stage: a window may be higher than that.</summary>
    private const float Depth = 800;

    private static readonly JsonNode Data = DataFile.Read("boosters");

    public static Image Build(GameBoardController? board)
    {
        // A new player has only one or two of them.
        var buttons = Row(Gap, [.. Data.Select(booster => (Node)Button(booster, board))]).Hug().Named("Tray").At(Corner.Top, 0, 112)
            .With(new GivesWay { Place = SharedPlace.Bottom });
        // The panel is 224 + 800 = 1024 high and its centre lies (800 - 224) / 2 = 288 below the
        // bottom edge, so its top is 512 - 288 = 224 above it. The tray's offset of 112 is half of
        // that visible part.
        return Area(Art.Find(Pictures.Interface.Drawer), Color.White).Named("Drawer")
            .Size(720, Height + Depth).At(Corner.Bottom, 0, (Depth - Height) / 2)
            .With(new Seam
            {
                Sprite = Art.Find(Pictures.Interface.Dash), Inset = new Padding(12, 18, 12, -40), Radius = 40,
                Color = Color.White.WithAlpha(0.43f),
            })
            .Containing(buttons)
            .With(new BoosterUIActivator());
    }

    private static Component Button(JsonNode data, GameBoardController? board)
    {
        var product = new ProductId(data["product"].AsInt);
        // Enum.Parse throws for a name that is no BoosterType, so a misspelt entry stops the
        // building of the drawer.
        var type = Enum.Parse<BoosterType>(data["booster"].AsText);
        var figure = Figure(data["picture"].AsText, 92).At(Corner.Middle, 0, -2);
        var mark = new BoosterUISelector { Type = type, Bones = figure.Puppet };
        var glow = Picture(Pictures.Effects.Glow, 190).Color(Palette.Gold).Named("Glow").At(Corner.Middle).Asleep();
        var amount = Write("", Lettering.Plain with { Size = 27 });
        var held = Badge(amount).Named("Held");
        var plus = Badge(Write("+", Lettering.Plain with { Size = 34 }), Pictures.Interface.BadgeGreen).Named("Plus");
        // The two badges share one place. Once the button is configured they don't overlap: the
        // amount needs at least one booster held, the plus needs none.
        var slot = Picture(Pictures.Interface.Slot, Slot).Named(data["booster"].AsText)
            .Containing(glow, figure.With(mark), held.At(Corner.Middle, 44, 49), plus.At(Corner.Middle, 44, 49));

        // The tooltip's configurator and price text come out of this call and go into the button,
        // which names the product to the configurator once the level is known.
        return Touchable(slot).ExplainedAsBooster(out var explains, out var price)
            .With(new InGameBoosterButton
            {
                Booster = new BoosterHolder { BoosterType = type, Product = product, IsSelectable = data["aimed"].AsBool },
                Product = product,
                OnBuy = ActionTemplates.OfferProduct,
                Price = price,
                GameBoard = board,
                AmountBadge = held.SceneObject,
                Amount = amount,
                Plus = plus.SceneObject,
                TooltipContent = explains,
                ActiveAnimation = mark,
                ActiveBackground = glow.SceneObject,
            });
    }
}
