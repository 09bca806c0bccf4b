/*
 * Builds the popup's scene and wires it to BuyLivesPopupConfigurator, which fills it at run time.
 * The parts are made first, because the frames, the configurator and the panel refer to the same
 * objects. Frames 1 to 3 stand for some lives, none, and none with an ad on offer; whatever
 * depends on full lives is switched by the configurator instead.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>The player's lives, and what brings more of them.</summary>
public static class MoreLivesPopup
{
    public const string Name = "PopupMoreLives";
    private const int MostHearts = 6;
    private const float ButtonWidth = 480;

    [Scene(Name)]
    public static PopupPanel Build()
    {
        // HeartRow can only switch on hearts that exist: with a maximum of 5 the sixth is hidden,
        // and a maximum above 6 would still show 6.
        var hearts = Enumerable.Range(0, MostHearts).Select(_ => Picture(Pictures.Interface.Heart, 88)).ToArray();
        var row = new HeartRow { Hearts = hearts };
        var (happy, sad) =
            (Figure(Pictures.Elements.HamsterLarge, 220).Named("Happy"), Picture(Pictures.Interface.HeartAsleep, 220).Named("Sad"));
        var video = BlueButton(Picture(Pictures.Interface.Film, 56), Say("popup.more_lives.video", Lettering.OnBlue))
            .Named("Video").Size(ButtonWidth, 88);
        var buy = BuyButton(ActionTemplates.BuyForGold, out var refill, Say("popup.more_lives.refill", Lettering.OnGreen))
            .Size(ButtonWidth, 112);
        // The badge's text starts empty; BuyLivesPopupMaxLivesConf writes the maximum there in
        // Awake, such as "x5" for 5 lives.
        buy.Containing(Picture(Pictures.Interface.Heart, 80).Named("Most").At(Corner.TopLeft, -10, -8).Turn(10)
            .Containing(Write("", Lettering.OnRibbon with { Size = 30 }).With(new BuyLivesPopupMaxLivesConf()).At(Corner.Middle, 0, -2)));
        (refill.Product, refill.PopupName, refill.RunImmediately) = (ProductId.FullLives, Name, true);

        // The flags stand for frames 1, 2 and 3 in this order, and must match the frame constants
        // in BuyLivesPopupConfigurator: the sad heart shows in 2 and 3, the video button in 3
        // alone.
        var frames = new PopupFrameCustomizer
        {
            TotalFrames = 3,
            Customs = [new(happy.SceneObject, true, false, false),
                new(sad.SceneObject, false, true, true), new(video.SceneObject, false, false, true)],
        };
        var next = Row(12, Say("popup.more_lives.next_life", Lettering.Label with { Size = 34 }),
            Write("", Lettering.Label with { Size = 44 }).With(new LifeRegenerationCountdownUpdater())).Align(Align.Center).Height(76);
        // Sleeps until Configure finds lives full; the buy button and the countdown go to sleep at
        // the same moment.
        var full = Column(24, Say("popup.more_lives.full", Lettering.Label with { Size = 34 }).Height(56),
            MainButton("button.continue").Named("Continue").Size(ButtonWidth, 112).With(new CloseButtonConfigurator()))
            .Named("Full").Height(192).Asleep();
        var configurator = new BuyLivesPopupConfigurator
        {
            NextLife = next.SceneObject,
            AllLives = full.SceneObject,
            Framer = frames,
            BuyLivesButton = buy,
            Hearts = row,
            AdButton = AdOverPopup(ProductId.ExtraEnergy),
            SwitchToMapAction = ActionTemplates.ToMap,
            StarterPackageAction = ActionTemplates.ShowStarterPackage,
            ShowSuggestLikeAction = ActionTemplates.SuggestFanpage,
            BuyGoldAction = ActionTemplates.ShowGoldShop,
        };
        var panel = Popup("popup.more_lives.header",
                happy, sad, Row(4, [.. hearts]).Align(Align.Center).With(row), next, buy, full, video.Offers(configurator.AdButton),
                AskFriendsButton().Width(ButtonWidth))
            .Closable().Beside(GoldCounter()).With(frames);
        // The title exists only once the panel is built, so Header is set here, before FilledBy
        // hands the configurator over.
        configurator.Header = panel.Title;
        return panel.FilledBy(configurator);
    }
}
