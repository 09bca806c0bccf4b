/*
 * Builds the canvas of the tutorial scene asleep and wires its parts to each other. The shadow's
 * one filter serves both window cutters; the board's masks work with the cells and arrows, and
 * TutorialUISetter gets the frames and the cutter for things.
 */
using Noxa.Assets;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>The scene that tutorials speak through. It sleeps until a script has said what it looks like.</summary>
public static class TutorialOverlay
{
    public const string Name = "DynamicInGameTutorial";

    [Scene(Name)]
    public static SceneObject Build()
    {
        var shadow = Make<VeilGraphic>("Shadow").With(new WindowCover()).Color(Palette.Veil)
            .With(new CanvasRaycastFilter()).With(new ShadowFade()).Asleep();
        (shadow.Corners, shadow.MostRounding, shadow.RaycastTarget) = (Art.Find(Pictures.Interface.Window), 0.2f, true);
        var filter = shadow.GetComponent<CanvasRaycastFilter>();
        // The two cutters are emptied at different times: GameBoardTutorialMasks clears Cells
        // whenever it draws a step anew, TutorialWindows clears Things when its frame goes to
        // sleep. With a single cutter, redrawing the board would also take the windows of things.
        var cells = Make<PopupMasks>("Cells").Fill();
        var things = Make<PopupMasks>("Things").Fill();
        (cells.ShadowFilter, things.ShadowFilter) = (filter, filter);
        var arrows = Make<GameBoardTutorialArrow>("Arrows").Fill();
        var masks = Make<GameBoardTutorialMasks>("Masks").Fill();
        (masks.Windows, masks.Arrow) = (cells, arrows);
        var frames = Make<TutorialFrameSwitcher>(TutorialDesign.Frames).Fill();
        (frames.Shadow, frames.TileMasks) = (shadow.SceneObject, masks);

        var sheet = Canvas("MobileCanvas", shadow, cells, things, masks, arrows, frames).Asleep();
        sheet.SortingLayer = Layers.Mask;
        return sheet.With(new TutorialUISetter { FrameSwitcher = frames, Windows = things }).With(new TutorialController()).SceneObject;
    }
}
