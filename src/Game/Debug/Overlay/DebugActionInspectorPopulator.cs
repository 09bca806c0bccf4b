/*
 * Keeps a list of rows in step with the flow while the inspector is shown. Build makes it hidden
 * and Toggle shows or hides it. Update refreshes it at intervals, reusing rows by position, adding
 * those that are lacking and destroying the surplus.
 */
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Lists what the flow is doing and what waits in it.</summary>
public sealed class DebugActionInspectorPopulator : Component
{
    private const float UpdateIntervalSeconds = 0.666f;

    private readonly Stack rows = Column(8);
    private double NextUpdateTime;

    public Image Build() =>
        Plate(Palette.Panel).Named("Inspector").Size(700, 420).At(Corner.Bottom, 0, -220)
            .Containing(Scroll(8, Heading("Flow: current, then queued (F4)"), rows).Fill(16)).With(this).Asleep();

    /// <summary>
    /// Setting the time to 0 makes the list refresh at the next Update instead of waiting out the
    /// interval.
    /// </summary>
    public void Toggle() => (SceneObject.Active, NextUpdateTime) = (!SceneObject.Active, 0);

    protected override void Update()
    {
        if (Time.UnscaledNow <= NextUpdateTime || Flow.instance is not { } flow) return;
        NextUpdateTime = Time.UnscaledNow + UpdateIntervalSeconds;
        int count = 0;
        foreach (var action in flow.ActiveActions.Concat(flow.QueuedActions))
        {
            // Rows are added one at a time, just before GetChild needs them.
            if (count == rows.Transform.ChildCount) rows.Containing(DebugActionInspectorController.Build());
            rows.Transform.GetChild(count++).GetComponent<DebugActionInspectorController>()!.UpdateForAction(action);
        }
        // With five rows and three actions, the rows at index 3 and 4 go.
        foreach (var spare in rows.Transform.Children.Skip(count).ToArray()) spare.SceneObject.Destroy();
    }
}
