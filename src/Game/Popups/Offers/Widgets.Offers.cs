using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>What the popups of offers and rewards have in common.</summary>
public static partial class Widgets
{
    /// <summary>Of hours, minutes and seconds at a size of 38. A width that follows the digits would let the line tremble.</summary>
    private const float TimeWidth = 160;

    /// <summary>A window onto a scene, with what plays in it.</summary>
    public static Image Scenery(string scene, float height, params ReadOnlySpan<Node> actors) =>
        RoundWindow(Picture(scene).Fill(1), UiBuilder.Layers(actors)).Color(Palette.Panel).Named("Scene").FillWidth().Height(height);

    public static ParticleSystem Cheer() => PopupEffects.Cheer();

    /// <summary>A product's icon in a holder of a fixed size, so that a copy of it can fly to the map's counters.</summary>
    public static ItemSpawner Prize(float size)
    {
        var holder = Make<RectTransform>("Holder").Size(size, size).At(Corner.Middle);
        var spawner = Make<ItemSpawner>("Prize").Size(size, size).Containing(holder);
        spawner.IconHolder = holder.SceneObject;
        return spawner;
    }

    /// <summary>How much of a prize there is.</summary>
    public static Text PrizeAmount(float size = 72) =>
        Write("", Lettering.OnViolet with { Color = Palette.Gold, Size = size }).Named("Amount");

    /// <summary>A red rosette with the discount on it.</summary>
    public static RectTransform Rosette(Text discount, float size) => Make<RectTransform>("Discount").Size(size, size)
        .Containing(Figure(Pictures.Offers.Rosette, size).At(Corner.Middle))
        .Containing(discount.Size(size * 0.66f, size * 0.4f).At(Corner.Middle).Turn(10));

    /// <summary>A clock and the time until an offer ends.</summary>
    public static Stack EndsIn(out TimeCountdown timer)
    {
        var time = Write("", Lettering.Label with { Size = 38 }).Left().Width(TimeWidth);
        timer = new TimeCountdown { TimeCounter = time };
        return Row(12, Figure(Pictures.Interface.Clock, 52), Say("popup.offer.ends_in", Lettering.Caption), time)
            .Named("Countdown").Align(Align.Center).Height(56).With(timer);
    }

    /// <summary>
    /// A green button with a package's price in money. Its click is the screen's business, which tells the buyer when to buy.
    /// </summary>
    public static Button MoneyButton(out BuyGoldProductButton buyer, float size = 52)
    {
        var price = Write("", Lettering.OnGreen with { Size = size }).Named("Price");
        buyer = new BuyGoldProductButton { OnBuy = ActionTemplates.BuyGold, Price = price };
        return PriceButton(price.With(buyer)).Named("Buy");
    }

    /// <summary>A blue button that offers an ad over whatever is open.</summary>
    public static Button VideoButton(out AdButton ad, float size = 44)
    {
        var words = Say("popup.ad_question.watch", Lettering.OnBlue with { Size = size });
        return BlueButton(Picture(Pictures.Interface.Film, size * 1.4f), words).Named("Watch").Offers(ad = AdOverPopup());
    }

    /// <summary>The popup stays below the ad, so that an ad which brings nothing leaves the player where they were.</summary>
    public static AdButton AdOverPopup(ProductId reward = default) => new()
    {
        WatchAdAction = ActionTemplates.ShowAd, CMPRetriggerAction = ActionTemplates.AskAboutAds, RunImmediately = true, ProductId = reward,
    };

    /// <summary>A line of icons for what a package holds, which breaks after so many.</summary>
    public static ItemController ItemStrip(int perLine, float height, Align align = Align.Start)
    {
        var style = Lettering.Label with { Size = Math.Max(26, height / 2), OutlineColor = Color.White };
        var strip = new ItemController
        {
            PerLine = perLine,
            SmallItemHeight = height,
            BigItemHeight = height * 1.1f,
            LineTemplate = new Template("Line", () => Row(14).Align(align).SceneObject),
            GroupTemplate = new Template("Group", () => Row(3).Hug().SceneObject),
            TextTemplate = new Template("Amount", () => Write("", style).SceneObject),
            HighlightedTextTemplate = new Template("Amount", () => Write("", style with { Color = Palette.Bargain }).SceneObject),
        };
        Column(2).Named("Items").With(strip);
        return strip;
    }
}
