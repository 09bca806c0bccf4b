/*
 * Builds the popup that sells extra moves: the missing goals, up to three offer cards, an ad
 * button, and beside the panel the give-up button with its reminder clouds. Build makes the parts
 * and hands them to OutOfMovesPopupConfigurator, which later decides what is seen. The cards don't
 * exist yet at that point: Offer is only a template, which OutOfMovesButtonSpawner instantiates in
 * each slot when it is enabled. The order in Build matters, since later parts take references to
 * earlier ones.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

/// <summary>Offers extra moves to who was close to the goals.</summary>
public static class OutOfMovesPopup
{
    public const string Name = "PopupOutOfMoves";

    private const float Top = 168, OfferHeight = 272;

    [Scene(Name)]
    public static PopupPanel Build()
    {
        var configurator = new OutOfMovesPopupConfigurator();
        var goals = PopupGoals.Build(areMissing: true, height: 128, out _);
        var (first, second, third) = (Slot(), Slot(), Slot().Asleep());
        // The slots go from left to right, and the configurator relies on that order when it gives
        // product i to button i.
        configurator.Offers = new OutOfMovesButtonSpawner
        {
            ButtonTemplate = new Template("Offer", () => Offer().SceneObject),
            Slots = [first.SceneObject, second.SceneObject, third.SceneObject],
        };
        first.Containing(Layers(Make<RectTransform>("Ribbon").Size(0, 0).At(26, 26).With(new EndswipeRibbonSpawner())).Fill());
        var offers = Row(16, first, second, third).Named("Offers").Height(OfferHeight).With(configurator.Offers);
        // Must run before the reminders are made: Video sets AdsTutorial, which they list among
        // the things in the way.
        var video = Video(configurator);
        // The three flags stand for one, two and three cards: the second slot shows from two cards
        // on, the third only with three.
        configurator.Frames = new PopupFrameCustomizer
        {
            TotalFrames = 3,
            Customs = [new(second.SceneObject, false, true, true), new(third.SceneObject, false, false, true)],
        };
        // The clouds lie 174 to either side of the starter package at 360, at the same height,
        // which is why it has to make way for them.
        var (left, right) = (Cloud(flips: true).At(186, 998), Cloud(flips: false).At(534, 998));
        var starter = StarterPackagePopup.Element(Backend.Events.LongEvent.Visibility.EndSwipe).At(360, 998);
        configurator.Reminders = new OutOfMovesReminders
        {
            InTheWay = [starter.SceneObject, configurator.AdsTutorial!],
            Reminders = [left.GetComponent<OutOfMovesCloudConfigurator>()!, right.GetComponent<OutOfMovesCloudConfigurator>()!],
        };
        var caption = Say("popup.out_of_moves.still_to_collect", Lettering.Caption with { Size = 30 }).Height(36);
        configurator.Caption = caption.GetComponent<LocalizedText>();
        // The give-up button stands beside the panel and gets the same reminders object as the
        // configurator, so that CanShowReminder, set from the offer, governs its presses.
        var panel = Popup("popup.out_of_moves.header",
                Column(16, caption, goals, offers),
                video)
            .Padding(top: 76)
            .With(configurator.Frames)
            .With(configurator.Reminders)
            .Beside(GoldCounter(), starter, left, right,
                PlainButton("popup.out_of_moves.give_up", 40).Named("GiveUp").Size(288, 96).Key(KeyCode.Escape)
                .At(360, 1184).With(new OutOfMovesCloseButton { Reminders = configurator.Reminders })
                .With(new TakesPlace { Place = SharedPlace.Bottom }))
            .FilledBy(configurator);
        return panel.HangingAt(Top);
    }

    private static RectTransform Slot() => Layers().Named("Slot").Height(OfferHeight);

    /// <summary>
    /// One card. Its title and product are provisional: EndSwipeButtonConfigurator.Configure sets
    /// them once the configurator has assigned a package.
    /// </summary>
    private static Image Offer()
    {
        // The more there is, the smaller it gets.
        ProductIconHolderFrameConfigurator[] things = [Things(1, 84), Things(2, 56), Things(3, 40)];
        var name = Say("popup.out_of_moves.moves", Lettering.Plain with { Size = 28 });
        var buy = BuyButton(ActionTemplates.BuyForGold, out var button).Size(232, 80);
        // The margin keeps it easy to hit on a narrow card.
        (button.RunImmediately, buy.TouchMargin) = (true, 14);
        var moves = Write($"+{GameBoardController.EndSwipeExtraMoves}", Lettering.OnViolet with { Size = 96, Color = Palette.Gold });
        // The moves and all three frames share one row; the frames start asleep, and Configure
        // later hands each the same products and items.
        var goods = Row(8, [moves, .. things]).Align(Align.Center).Height(96);
        var content = Column(goods, name, Space(10), buy).Size(264, 232).At(Corner.Middle);
        return Card(content)
            .Named("Offer").Fill().Explained("item.description.endswipeextra")
            .With(new EndSwipeButtonConfigurator
            {
                Things = things, Title = name.GetComponent<LocalizedText>(), Button = button, Content = content, Goods = goods,
            });
    }

    /// <summary>
    /// A row for exactly so many things, each with its own icon spawner.
    /// </summary>
    private static ProductIconHolderFrameConfigurator Things(int count, float size)
    {
        // ToArray is needed because the holders are used twice, in the row and in IconHolders; a
        // lazy query would build a second set of icons that is not in the row.
        var holders = Enumerable.Range(0, count).Select(_ => Prize(size))
            .Select(icon => icon.SceneObject.Add<ProductIconHolderConfigurator>(it => it.Icon = icon)).ToArray();
        return Row([.. holders]).Named("Things").Hug().Asleep()
            .SceneObject.Add<ProductIconHolderFrameConfigurator>(it => it.IconHolders = holders);
    }

    /// <summary>
    /// Besides building the button, this fills in AdButton and AdsTutorial on the configurator,
    /// which switches both on or off in ShowAd.
    /// </summary>
    private static Button Video(OutOfMovesPopupConfigurator configurator)
    {
        var hint = Picture(Pictures.Interface.Hand, 96).Named("Hint").At(Corner.Right, -20, 30);
        configurator.AdsTutorial = hint.SceneObject;
        // The ad opens over this popup; the configurator's Awake makes a successful one close it.
        configurator.AdButton = AdOverPopup(ProductId.EndSwipePackageAd);
        return BlueButton(Picture(Pictures.Interface.Film, 56),
            Say("popup.out_of_moves.video", Lettering.OnBlue, $"{GameBoardController.EndSwipeExtraMoves}"))
            .Named("Video").Height(88)
            .Offers(configurator.AdButton)
            .Containing(hint);
    }

    /// <summary>
    /// The empty parameter and the blank count are filled by OutOfMovesCloudConfigurator.Configure,
    /// which shows the count only for the event's items.
    /// </summary>
    private static Image Cloud(bool flips)
    {
        var text = Say("popup.out_of_moves.reminder_param", Lettering.Label with { Size = 24 }, "").Wrap();
        var icon = Make<ItemSpawner>("Icon").Size(104, 70);
        var count = Write("", Lettering.Label with { Size = 34 });
        return Picture(Pictures.Map.Cloud).Named("Cloud").Size(340, 221).Flip(flips)
            .Containing(text.Size(264, 64).At(Corner.Middle, 0, -38),
                Row(8, icon, count).Align(Align.Center).Size(200, 70).At(Corner.Middle, 0, 30))
            .With(new OutOfMovesCloudConfigurator
            {
                Counter = count,
                CloudText = text.GetComponent<LocalizedText>(),
                LoosableElement = icon,
            });
    }
}
