/*
 * Builds one panel that shows the game's buttons, switches, counters, tags, fields, cards and
 * scrolling list in rows, for judging the style by eye. Build first makes the widgets that need a
 * setting after they are created and then places them among the others. Nothing here is wired to
 * an action.
 */
using Noxa.Assets;
using Noxa.Engine;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa.Gallery;

/// <summary>All that the game's style offers, on one sheet.</summary>
public static class StyleSheet
{
    [Template("StyleSheet")]
    public static Component Build()
    {
        // Kept in a variable so that it can be disabled; it stands beside a working PlainButton
        // for comparison.
        var off = PlainButton("button.later");
        off.Interactable = false;
        // Set to 0.4 so that both the filled and the empty part of the bar can be seen.
        var bar = Bar();
        bar.Value = 0.4f;
        // Sets the outline and glint on the component itself, because a Lettering style alone does
        // not show them here.
        var outlined = Write("Outline", Lettering.Label)
            .With(new FontOutline { EffectColor = Palette.Gold, GlintEffect = true, GlintVertex = 2, GlintColor = Palette.Score });
        return Area(Palette.Panel).Containing(Column(20,
            Row(16, MainButton("button.play"), BlueButton(Say("button.ok", Lettering.OnBlue))),
            Row(16, PlainButton("button.yes"), off, PriceButton(Picture(Pictures.Interface.GoldBar, 56), Write("90", Lettering.OnGreen))),
            Row(24, Switch(isOn: true), Switch(), RoundButton(Picture(Pictures.Interface.Gear, 58)),
                CloseButton(), Badge(Write("3", Lettering.Plain with { Size = 26 }))),
            Row(48, Counter(Pictures.Interface.GoldBar, Write("1 250", Lettering.Plain), Plus()),
                Counter(Pictures.Interface.Nightcap, Write("37", Lettering.Plain))),
            Row(24, Tag(Write("Best value", Lettering.Plain with { Size = 26 }), Palette.Alarm).Width(180),
                Tag(Write("+6 %", Lettering.Plain with { Size = 26 }), Palette.Caption).Width(100), outlined),
            bar,
            Row(16, Field("popup.my_profile.enter_name1", 16), Choice("Blue", "Green", "Orange", "Purple", "Red", "Pink", "White")),
            Row(16, Inset(Write("Inset", Lettering.Label)).Height(140),
                Card(Write("Card", Lettering.OnViolet with { Size = 38 })).Height(140),
                GoldCard(Write("Gold", Lettering.Label)).Height(140)),
            Scrolling(8, [.. Enumerable.Range(1, 20).Select(i => Write($"Line {i} of a longer list", Lettering.Label))]).Height(260)
        ).Padding(32).Fill());
    }
}
