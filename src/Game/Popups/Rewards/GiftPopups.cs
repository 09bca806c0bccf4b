/*
 * Builds two popups around a single product. The gift popup keeps the parts of three frames in one
 * scene, for a gift that is given, missed or offered for an ad, and RewardPopupConfigurator gets
 * the customizer that switches them. The amulet popup has one fixed layout, filled by
 * AmuletRewardPopupConfigurator.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>A single product for the player: given, missed, or to be had for an ad.</summary>
public static class GiftPopups
{
    public const string Gift = "PopupGift";
    public const string Amulet = "PopupAmuletReward";

    [Scene(Gift)]
    public static PopupPanel BuildGift()
    {
        var rays = Figure(Pictures.Interface.Burst, 460).At(Corner.Middle, 0, -50);
        var present = Figure(Pictures.Offers.Present, 400).At(Corner.Middle, 8, 52);
        var box = Figure(Pictures.Offers.EmptyBox, 340).At(Corner.Middle, 0, 10).Sounding(Sounds.Sigh);
        var projector = Figure(Pictures.Offers.Projector, 190).At(Corner.Middle, -184, 84).Sounding(Sounds.Projector);
        var prize = Layers(Prize(170).At(Corner.Middle), PrizeAmount().At(Corner.Middle, 146, 26)).Size(200, 200).At(Corner.Middle, 0, -66);
        // Belongs to no frame; it sleeps here and reaches the configurator as its Celebration.
        var cheer = Cheer().Sounding(Sounds.GiftOpen).Asleep();
        var name = Say("gold.name.goldbar", Lettering.Label with { Size = 46 }).Height(56);
        var (description, promise) = (Explain("gold.description.goldbar"), Explain("popup.ad_question.description"));
        var take = MainButton("button.take").Named("Take").Size(448, 120).With(new CloseButtonConfigurator());
        var okay = MainButton("button.ok").Named("OK").Size(320, 112).With(new CloseButtonConfigurator());
        var watch = VideoButton(out var ad).Size(448, 120);

        var panel = Popup("popup.item_gift.header",
            Make<RectTransform>("Scene").FillWidth().Height(340).Containing(rays, present, box, projector, prize, cheer),
            name, description, promise, take, okay, watch).Closable();
        // Each flag stands for one frame, in the order given, missed, ad. The second frame thus
        // has the empty box and OK but no rays, prize or name, and the close button is listed for
        // the third alone. A part missing from these lists, such as the description, isn't
        // switched by the frames.
        var frames = new PopupFrameCustomizer
        {
            TotalFrames = 3,
            Customs =
            [
                .. In([true, false, false], present, take),
                .. In([false, true, false], box, okay),
                .. In([false, false, true], projector, promise, watch, panel.Close!),
                .. In([true, false, true], rays, prize, name),
            ],
        };
        // Hides all listed parts at first, so that pieces of different frames don't show together
        // before one is chosen.
        foreach (var custom in frames.Customs) custom.SceneObjectInstance!.Active = false;
        // The poses stand in the same order as the frames: present, box, projector.
        return panel.With(frames).FilledBy(new RewardPopupConfigurator
        {
            Framer = frames,
            Header = panel.Title,
            ProductName = name.GetComponent<LocalizedText>(),
            Description = description.GetComponent<LocalizedText>()!,
            Icons = [prize.GetComponentInChildren<ItemSpawner>(includeInactive: true)!],
            AmountLabel = prize.SceneObject.Find("Amount")!.GetComponent<Text>()!,
            CharacterPoses = [present.Puppet, box.Puppet, projector.Puppet],
            Celebration = cheer.SceneObject,
            AdButton = ad,
            AdShowConfirmAction = ActionTemplates.AskForAd,
            TryAgainAction = ActionTemplates.AfterLoss,
        });
    }

    [Scene(Amulet)]
    public static PopupPanel BuildAmulet()
    {
        // Shares its position with the burst below, so the rays spread from behind the prize.
        var prize = Prize(200).At(288, 160);
        var amount = PrizeAmount().At(420, 90);
        // The video button hands out its ad part while the panel is being built, in time for the
        // configurator made at the end. That one copies ShowGift for the time after the ad, and
        // queues AfterLoss when the popup closes.
        return Popup("popup.amulet_reward.header",
                Scenery(Pictures.Offers.SceneJewels, 320, Figure(Pictures.Interface.Burst, 380).At(288, 160), prize, amount)
                    .Sounding(Sounds.RewardAppears),
                Explain("popup.amulet_reward.description"),
                VideoButton(out var ad).Size(448, 120))
            .Closable()
            .FilledBy(new AmuletRewardPopupConfigurator
            {
                Icons = [prize],
                AmountLabel = amount,
                AdButton = ad,
                ItemPopupAction = ActionTemplates.ShowGift,
                AdShowConfirmAction = ActionTemplates.AskForAd,
                TryAgainAction = ActionTemplates.AfterLoss,
            });
    }

    /// <summary>
    /// Makes one entry per part, and the parts of a call share the same array of flags, so changing
    /// it through one would change it for the others.
    /// </summary>
    private static IEnumerable<FrameCustoms> In(bool[] frames, params Component[] parts) =>
        parts.Select(part => new FrameCustoms(part.SceneObject, frames));
}
