/*
 * Shows one flow action as a row with name, description and a hidden trace. Build makes the row as
 * a toggle whose state shows or hides the trace, and UpdateForAction refills the texts.
 */
using Noxa.StateFlow;
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>One action in the inspector. A click shows who has queued it.</summary>
public sealed class DebugActionInspectorController : Component
{
    private readonly Text title = Heading(""), Description = Note(), StackTrace = Note().Asleep();

    public static Toggle Build()
    {
        var row = new DebugActionInspectorController();
        return Column(0, row.title, row.Description, row.StackTrace)
            .With(row).SceneObject.Add<Toggle>(it => it.OnValueChanged = row.ShowDetails);
    }

    /// <summary>
    /// Leaves the trace open or shut, so an opened row stays open even when another action moves
    /// into its place.
    /// </summary>
    public void UpdateForAction(IAction action) =>
        (title.Value, Description.Value, StackTrace.Value) = (action.Name, action.Description, action.QueuedFrom);

    public void ShowDetails(bool visible) => StackTrace.SceneObject.Active = visible;
}
