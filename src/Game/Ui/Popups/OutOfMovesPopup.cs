/*
 * Lays out a popup with what is still to collect, two offers for gold and one for a video, and
 * puts a gold counter, two clouds and the button for giving up around the panel. One
 * OutOfMovesReminders holds the configurators of both clouds; it sits on the panel and is also
 * handed to the component of the button for giving up. That is why the clouds are built first,
 * though Beside places them last.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Ui;

public static class OutOfMovesPopup
{
    [Scene("PopupOutOfMoves")]
    public static PopupPanel Build()
    {
        var (left, right) = (Cloud(flips: true).At(186, 998), Cloud(flips: false).At(534, 998));
        var reminders = new OutOfMovesReminders { Reminders = [left.GetComponent<OutOfMovesCloudConfigurator>()!, right.GetComponent<OutOfMovesCloudConfigurator>()!] };
        // Popup starts its column with 96 of padding at the top; here that becomes 76, and a fixed
        // height replaces the one that follows the content.
        return Popup("popup.out_of_moves.header",
            Column(16,
                Say("popup.out_of_moves.still_to_collect", Lettering.Caption with { Size = 30 }).Height(36),
                Inset(Row(
                    Goal(Pictures.Board.PillowRed, 3),
                    Goal(Pictures.Board.TileGold, 0),
                    Goal(Pictures.Elements.Hamster, 1))).Height(128),
                Row(16,
                    Offer("popup.out_of_moves.moves", price: 90),
                    Offer("popup.out_of_moves.moves_and_bonus", price: 150, Picture(Pictures.Board.StellarField, 96)))),
            BlueButton(Picture(Pictures.Interface.Film, 56), Say("popup.out_of_moves.video", Lettering.OnBlue, "2")).Height(88))
        .At(360, 516).Height(696).Padding(top: 76)
        .Beside(
            Counter(Pictures.Interface.GoldBar, Write("1 250", Lettering.Plain), Plus()).At(360, 48),
            left,
            right,
            PlainButton("popup.out_of_moves.give_up", 40).Named("GiveUp").Size(288, 96).At(360, 1184).With(new OutOfMovesCloseButton { Reminders = reminders }))
        .With(reminders);
    }

    /// <summary>
    /// A number above 0 is written in the alarm colour, anything else becomes a tick: the red
    /// pillow shows 3, the golden tile a tick.
    /// </summary>
    private static Stack Goal(string picture, int left) => Row(
            Picture(picture, 96),
            Layers(left > 0 ? Write($"{left}", Lettering.Label with { Size = 52, Color = Palette.Alarm }) : Picture(Pictures.Interface.Check, 52)).Width(72))
        .Align(Align.Start).Padding((8, 0));

    /// <summary>
    /// Without a bonus, null goes into the row beside the "+5", as in the first offer, so Row has
    /// to accept an empty place.
    /// </summary>
    private static Image Offer(string name, int price, Image? bonus = null) => Card(
            Column(
                Row(8, Write("+5", Lettering.OnViolet with { Size = 96, Color = Palette.Gold }), bonus).Height(96),
                Say(name, Lettering.Plain with { Size = 28 }),
                Space(10),
                PriceButton(Picture(Pictures.Interface.GoldBar, 56), Write($"{price}", Lettering.OnGreen)).Size(232, 80)))
        .Height(272);

    /// <summary>
    /// The configurator sits on the picture itself, because Build looks for it there with
    /// GetComponent. It is given the text, the icon and the count, and the last starts out empty.
    /// </summary>
    private static Image Cloud(bool flips)
    {
        var text = Say("popup.out_of_moves.reminder_param", Lettering.Label with { Size = 24 }, "").Wrap();
        var icon = Make<ItemSpawner>("Icon").Size(104, 70);
        var count = Write("", Lettering.Label with { Size = 34 });
        return Picture(Pictures.Map.Cloud).Named("Cloud").Size(340, 221).Flip(flips)
            .Containing(text.Size(224, 64).At(Corner.Middle, 0, -38), Row(8, icon, count).Align(Align.Center).Size(200, 70).At(Corner.Middle, 0, 30))
            .With(new OutOfMovesCloudConfigurator { Counter = count, CloudText = text.GetComponent<LocalizedText>(), LoosableElement = icon });
    }
}
