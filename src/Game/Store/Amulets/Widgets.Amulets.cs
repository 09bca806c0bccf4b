/*
 * Hangs a tooltip on an item icon, with an empty text argument that AmuletTooltipController fills
 * in later.
 */
using Noxa.Design;
using Noxa.Design.Tooltip;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

public static partial class Widgets
{
    /// <summary>Says under the pointer how many moves the player's amulet gives.</summary>
    public static ItemSpawner ExplainedAsAmulet(this ItemSpawner icon, TooltipConfigurator.Orientation side)
    {
        var tip = Tip(side, Say("tooltip.amulet", Lettering.Plain with { Size = 26 }, ""));
        // The image is invisible but a raycast target, so the pointer can hit the icon.
        icon.SceneObject.Add<Image>(it => (it.Color, it.RaycastTarget) = (Color.Clear, true));
        return icon.Containing(tip).With(new AmuletTooltipController { TooltipObject = tip.SceneObject });
    }
}
