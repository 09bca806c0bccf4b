/*
 * Build makes the texts and the bar first, then the plate that holds them, and last the button
 * around it all. The caller's countdown is given its texts and joined to the clock. The caller
 * gets back the MapEventConfigurator, which sits on the button and holds the pieces that change.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>A round cushion at the map's edge with an event's picture on it and a plate below.</summary>
internal static class MapEventBox
{
    public const float IconSize = 80;

    private const float Width = 116, Height = 124, PlateHeight = 36;

    /// <param name="countdown">Gets the texts that it writes on.</param>
    public static MapEventConfigurator Build(TimeCountdown countdown)
    {
        var style = Lettering.OnViolet with { Size = 24 };
        var (time, progress, plain, days) =
            (Write("", style), Write("", style), Say("", style), Write("", Lettering.Plain with { Size = 24 }));
        var bar = Bar(26).Width(Width - 12).At(Corner.Middle);
        // Starts asleep and is handed to the countdown as DaysHolder, together with
        // ShowDaysOnlyIfGreaterThan0.
        var dayTag = Tag(days, Palette.DeepViolet).Height(32).At(Corner.TopLeft, 28, -18).Asleep();
        (countdown.TimeCounter, countdown.DaysCounter, countdown.DaysHolder) = (time, days, dayTag.SceneObject);
        (countdown.DaysSuffix, countdown.ShowDaysOnlyIfGreaterThan0) = (true, true);
        var clock = Layers(time.Fill((6, 0)), dayTag).Named("Countdown").With(countdown);

        // The four contents share the same room on the plate, three filling it and the bar in its
        // middle, so Frames below has to tell them apart.
        var plate = Area(Art.Find(Pictures.Interface.EventPlate), Color.White).Size(Width, PlateHeight)
            .At(Corner.Bottom, 0, -PlateHeight / 2)
            .Containing(clock, progress.Fill((6, 0)), plain.Fill((6, 0)), bar);
        var icon = Make<RectTransform>("Icon").Size(IconSize, IconSize).At(Corner.Top, 0, 46);
        var ribbon = Badge(Write("!", Lettering.Plain)).Named("Ribbon").At(Corner.TopRight, -20, 18);
        // In Customs the place of true differs for each piece: clock first, progress second, plain
        // text third, bar fourth, which makes the four of TotalFrames. Another piece on the plate
        // needs a row and a place of its own.
        var box = new MapEventConfigurator
        {
            Frames = new PopupFrameCustomizer
            {
                TotalFrames = 4,
                Customs =
                [
                    new(clock.SceneObject, true), new(progress.SceneObject, false, true),
                    new(plain.SceneObject, false, false, true), new(bar.SceneObject, false, false, false, true),
                ],
            },
            IconSlot = icon.SceneObject,
            BottomImage = plate,
            SpriteNormal = plate.Sprite,
            SpriteActive = Art.Find(Pictures.Interface.EventPlateLit),
            Ribbon = ribbon.SceneObject,
            PlainText = plain.GetComponent<LocalizedText>(),
            ProgressText = progress,
            ProgressBar = bar,
        };
        // The configurator and its Frames are attached to the button here, so both must exist
        // before it. A press is bound to UIClick and to RunAction.
        Make<Button>("EventBox").Size(Width, Height).With(new PressMotion()).With(box.Frames).With(box)
            .Containing(Picture(Pictures.Interface.Slot, 96).At(Corner.Top, 0, 50), icon, plate, ribbon)
            .Does(box.UIClick).Does(box.RunAction);
        return box;
    }

    /// <summary>Boxes stand below each other at an edge, and close up when one goes.</summary>
    public static Stack Side(string name) => Column(8).Named(name).Width(Width).Pivot(Corner.Top);
}
