/*
 * Fills the shared empty sheet with a header and the sections that DebugPanels gives for Title. Of
 * creates the popup and BuildSheet the scene it loads; the content is added once that scene is
 * there, so Title must be set before.
 */
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Shows the debug menu or one of its panels. All share one scene, an empty sheet.</summary>
public sealed class DebugPopup : InteractivePopup
{
    public const string Sheet = "DebugSheet";

    public string Title = "";

    public override string Description => $"({Title})";

    public static DebugPopup Of(string title) => new() { Popup = Sheet, Title = title };

    public static SceneObject BuildSheet() => Make<PopupIdentifier>(Sheet).Fill().With(new OffLimitsToMonkeys()).SceneObject;

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
        // Covers the sheet behind the panel and takes the clicks that miss it.
        var veil = Area(Palette.Veil).With(new WindowCover());
        veil.RaycastTarget = true;
        // The menu itself gets no way back; elsewhere this closes the panel and queues the menu.
        var back = Title == DebugPanels.Menu ? null : Deed("Menu", () => identifier.ClosePanel(Of(DebugPanels.Menu))).Width(130);
        var head = Row(16, back, Write(Title, Lettering.Label).FillWidth(), Widgets.CloseButton().Does(Close)).Height(88);
        // DebugTour finds the controls through the name "Tools".
        var body = Widgets.Scrolling(32, DebugPanels.Furnish(Title)).Named("Tools").Fill();
        identifier.Containing(veil, Plate(Palette.Panel).Fill(new Padding(12, 44, 12, 28)).Containing(Column(8, head, body).Fill(12)));
    }
}
