/*
 * Hangs sleeping tooltips on widgets. Explained has Tip build the balloon around a translated
 * text, puts it into the widget and adds the TooltipController that wakes and hides it. Once
 * awake, the TooltipConfigurator places balloon and arrow, taking the sheet's rectangle for the
 * widget's, so the sheet has to fill its parent.
 */
using Noxa.Assets;
using Noxa.Design;
using Noxa.Design.Tooltip;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>Says more about a widget while the pointer is over it.</summary>
    public static T Explained<T>(this T it, string key, TooltipConfigurator.Orientation side = TooltipConfigurator.Orientation.Top)
        where T : Component
    {
        var tip = Tip(side, Say(key, Lettering.Plain with { Size = 26 }));
        if (it is Graphic graphic) graphic.RaycastTarget = true;
        return it.Containing(tip).With(new TooltipController { TooltipObject = tip.SceneObject });
    }

    /// <summary>A balloon over the middle of an edge of the widget that gets it; asleep until somebody wakes it.</summary>
    public static TooltipConfigurator Tip(TooltipConfigurator.Orientation side, params ReadOnlySpan<Node> content)
    {
        var balloon = Make<Stack>("Balloon").With(SoftShadow())
            .With(new Image { Sprite = Sprite(Pictures.Interface.Rounded), Color = Palette.DeepViolet })
            .Padding((24, 16)).Containing(content);
        (balloon.IsColumn, balloon.Gap) = (true, 4);
        // The configurator sets the arrow's centre and turns it towards the widget, which needs
        // the pivot in the middle.
        var arrow = Picture(Pictures.Interface.Tip).Named("Arrow").Color(Palette.DeepViolet).Pivot(Corner.Middle);
        var sheet = Make<Canvas>("Tooltip").Fill().Containing(balloon.Hug().At(Corner.Middle), arrow.At(Corner.Middle)).Asleep();
        (sheet.OverrideSorting, sheet.SortingLayer, sheet.SortingOrder) = (true, Layers.Tips, 1);
        // The sheet sleeps already, so OnEnable, which measures balloon and arrow, finds them set.
        return sheet.SceneObject.Add<TooltipConfigurator>(
            it => (it.Balloon, it.Arrow, it.BalloonPosition) = (balloon.RectTransform, arrow.RectTransform, side));
    }
}
