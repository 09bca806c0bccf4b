/*
 * Builds the two tooltips of the life counter, one with a row of hearts and one with a clock for
 * unlimited lives. Both set a header above their content and pass these parts to a configurator
 * component on the tip. MapHud makes one of each and puts them under the same counter.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>What the life counter says to a pointer that rests on it.</summary>
internal static class LifeTips
{
    private const int HeartSize = 44;

    private static readonly TextStyle Lines = Lettering.Plain with { Size = 26 };

    private static readonly Template Heart = new("Heart", () => Make<Button>("Heart").Size(HeartSize, HeartSize)
        .With(new Image { Sprite = Art.Find(Pictures.Interface.Heart) }).SceneObject);

    /// <summary>The player's hearts, and those that are missing.</summary>
    public static TooltipConfigurator Hearts()
    {
        // The row starts without hearts; the configurator gets it together with the template and
        // the picture for a lost one.
        var (header, hearts) = (Say("map.lives", Lines), Row(4).Hug().Height(HeartSize));
        return Tip(TooltipConfigurator.Orientation.Bottom, header, hearts).With(new TooltipContentLifeConfigurator
        {
            Header = header.GetComponent<LocalizedText>(), HeartHolder = hearts.SceneObject, Heart = Heart,
            LostHeart = Art.Find(Pictures.Interface.HeartEmpty),
        });
    }

    /// <summary>How long lives stay unlimited.</summary>
    public static TooltipConfigurator Endless(out TooltipContentTimerConfigurator timer)
    {
        // The configurator is also handed out, because the life counter needs it as its
        // TimerTooltip.
        var (header, clock) = (Say("map.endless_lives", Lines), Write("00:00:00", Lines with { Size = 34 }));
        timer = new TooltipContentTimerConfigurator { Header = header.GetComponent<LocalizedText>(), TimeCounter = clock };
        return Tip(TooltipConfigurator.Orientation.Bottom, header, clock).With(timer);
    }
}
