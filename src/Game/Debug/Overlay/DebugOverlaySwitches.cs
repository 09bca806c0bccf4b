/*
 * Furnishes a debug section that shows or hides the memory and frame rate overlay, logs the
 * serialized scene and triggers the level background; it needs DebugViewRoot.instance, so SwitchOn
 * must have run.
 */
using Noxa.Ui;
using static Noxa.DebugWidgets;

namespace Noxa;

public sealed class DebugOverlaySwitches : Component, IDebugSection
{
    public Node[] Furnish()
    {
        var view = DebugViewRoot.instance!;
        return
        [
            Flag("Memory and frame rate", Widgets.Switch(view.Overlay.IsShown), view.Overlay.Show),
            Deeds(
                Deed("Log the scene", () => Logger.Log(TestTool.Helper.Serializer.SerializeScene(TestTool.UpdatePrecision.Full))),
                Deed("Level background", view.GetComponent<DebugGameBackground>()!.OnClick)),
        ];
    }
}
