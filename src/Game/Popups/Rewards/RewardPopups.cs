/*
 * Builds two popups out of widgets and hands those same widgets to the configurators that fill
 * them. BuildItemUnlocked is registered as a scene under its name, while GoldReward is called
 * directly with the texts and an optional story toggle. Both put their picture into Shine, which
 * lays rays behind whatever it is given.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>What the player has won or may use from now on.</summary>
public static class RewardPopups
{
    public const string ItemUnlocked = "PopupItemUnlocked";

    [Scene(ItemUnlocked)]
    public static PopupPanel BuildItemUnlocked()
    {
        var icon = Make<ProductIcon>("Icon").Size(180, 180).At(Corner.Middle);
        var name = Say("item.name.magicwand", Lettering.Label with { Size = 46 }).Height(56);
        var description = Explain("item.description.magicwand");
        return Popup("popup.item_unlocked.header", Shine(icon).Sounding(Sounds.FeatureNew), name, description,
            Onwards())
            .FilledBy(new ItemUnlockedConfigurator
            {
                ItemFrame = icon.SceneObject.Add<ItemFrameConfigurator>(it =>
                    (it.ItemIcon, it.ItemName, it.Description) =
                        (icon, name.GetComponent<LocalizedText>(), description.GetComponent<LocalizedText>())),
            });
    }

    /// <summary>Gold that flies to the player's own when the popup is closed.</summary>
    public static PopupPanel GoldReward(string header, string description, StoryTick? story = null)
    {
        var icon = Picture(Pictures.Interface.GoldStack, 260).At(Corner.Middle, -20, 0);
        var amount = Write("", Lettering.OnViolet with { Color = Palette.Gold, Size = 72 }).At(Corner.Middle, 150, 70);
        var take = MainButton("button.take").Named("Take").Size(448, 120).With(new CloseButtonConfigurator());
        // The counter begins without text and goes to the configurator as GoldCounter. The story
        // toggle goes both into the row and to the configurator, so that the one on screen is the
        // one that is read; without a story both get null.
        return Popup(header, Shine(icon, amount).Sounding(Sounds.CoinsPour), Explain(description), Row(16, take, story).Align(Align.Center))
            .FilledBy(new NightmareRewardReceivedConfigurator { Icon = icon.SceneObject, GoldCounter = amount, ShareStoryToggle = story });
    }

    /// <summary>Rays behind something to be proud of.</summary>
    public static RectTransform Shine(params ReadOnlySpan<Node> things) => Make<RectTransform>("Shine").FillWidth().Height(260)
        .Containing(Picture(Pictures.Effects.Rays, 400).Color(Palette.Gold.WithAlpha(0.55f)).At(Corner.Middle)).Containing(things);
}
