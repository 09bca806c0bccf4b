/*
 * Builds the scene graph for the tips of a level and wires it to a GameTipsController. A sheet
 * holds the veil and the balloon with the words; beside it stands the controller, with one Puppet
 * per scene hung below it by the local AddScene. Sheet and scenes share the Mask layer, where the
 * scenes take order 1.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Design;
using Noxa.Switcher;
using Noxa.Switcher.View;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>What the tips of a level look like: scenes that stand beside the elements, and a sheet that darkens everything else.</summary>
internal static class ElementTips
{
    private const float QuestionMarkSize = 0.36f;
    private const float VeilSeconds = 0.2f;

    /// <summary>
    /// Measured from the controller, which ShowOn moves onto the element, so the mark sits at the
    /// element's upper right.
    /// </summary>
    private static readonly Vector3 UpperRight = new(0.27f, 0.27f, 0);

    public static SceneObject Build()
    {
        var words = Tip(TooltipConfigurator.Orientation.Top, Say("game.tooltip.element", Lettering.Plain with { Size = 26 }));
        // The words stay active themselves; what the tooltip controller gets to switch is the
        // balloon around them.
        words.SceneObject.Active = true;
        words.GetComponent<Canvas>()!.SortingLayer = Layers.Mask;
        var balloon = Make<RectTransform>("Words").Size(1, 1).Containing(words);
        // The fade is put on the veil's parent, and that same parent becomes BgObject below, so
        // switching the background concerns the object that carries the fade.
        var veil = Veil().Transform.Parent!.SceneObject.With<ShadowFade>(it => it.FadeTime = VeilSeconds);
        var sheet = Canvas("Sheet", veil, balloon);
        sheet.SortingLayer = Layers.Mask;

        // Must exist before the first AddScene, which hangs its scene below it. That way the
        // scenes follow when the controller moves to an element or grows.
        var tips = new SceneObject("Scenes").Add<GameTipsController>();
        tips.TipQuestionMark = AddScene(Pictures.Interface.TipQuestion, QuestionMarkSize);
        tips.TipQuestionMark.Transform.LocalPosition = UpperRight;
        tips.TipWipingElementsSmall = AddScene(Pictures.Interface.TipWiping);
        tips.TipWipingElementsBig = AddScene(Pictures.Interface.TipWipingBig);
        tips.TipGoldTileElementsSmall = AddScene(Pictures.Interface.TipGold);
        tips.TipGoldTileElements2x1 = AddScene(Pictures.Interface.TipGoldWide);
        tips.TipGoldTileElements1x2 = AddScene(Pictures.Interface.TipGoldTall);
        tips.TipGoldTileElements2x2 = AddScene(Pictures.Interface.TipGoldBig);
        tips.TipGoldTileElementsRising = AddScene(Pictures.Interface.TipGoldUp);
        tips.TipGoldTileElementsSinking = AddScene(Pictures.Interface.TipGoldDown);
        tips.TipCollectingElementsSmall = AddScene(Pictures.Interface.TipCollecting);
        tips.TipCollectingElementsBig = AddScene(Pictures.Interface.TipCollectingBig);
        tips.TipTiles = AddScene(Pictures.Interface.TipTiles);
        tips.TipOverlayElements = AddScene(Pictures.Interface.TipOverlay);
        tips.TipFallingElements = AddScene(Pictures.Interface.TipFalling);
        tips.TooltipControllers =
            [sheet.SceneObject.Add<ToggleableTooltipController>(it => (it.TooltipObject, it.BgObject) = (balloon.SceneObject, veil))];
        // The sheet is a sibling of the controller, not a child, so it keeps its place and size
        // while the scenes move and grow.
        return Group("Tips", sheet, tips);

        Puppet AddScene(string drawing, float scale = ElementLook.Scale)
        {
            var scene = new SceneObject(drawing);
            scene.Transform.LocalScale = new Vector3(scale, scale, 1);
            tips.SceneObject.Containing(scene);
            // Above the sheet, but under any popup.
            return scene.Add<Puppet>(
                it => (it.Drawing, it.SortingLayer, it.SortingOrder, it.IsLively) = (drawing, Noxa.Layers.Mask, 1, false));
        }
    }
}
