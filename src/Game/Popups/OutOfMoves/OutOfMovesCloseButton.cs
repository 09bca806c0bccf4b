/*
 * Handles presses on the button that gives up: Close either brings up the next reminders or, when
 * none may be shown, closes the popup. Awake ties it to the Button on the same object.
 */
using Noxa.Animation;

namespace Noxa;

/// <summary>Gives up a level, but first reminds the player of what that costs: each press says the next thing.</summary>
public sealed class OutOfMovesCloseButton : Component
{
    private const float GrowTime = 0.3f, MakeWayTime = 0.5f;

    public OutOfMovesReminders? Reminders;

    private readonly DoublePress presses = new();

    public void Close()
    {
        if (presses.IsSecondHalf()) return;
        // With two stakes to tell of, the first press fills both clouds and the second closes,
        // because SetupReminders marks what it shows as told.
        if (Reminders is not { CanShowReminder: true, HaveReminderToShow: true } reminders)
        {
            (GetComponent<ActionHandler>() ?? SceneObject.Add<ActionHandler>()).CloseThisPopup();
            return;
        }
        reminders.SetupReminders(visible: true);
        // Clouds without news were switched off by SetupReminders, so they don't grow.
        foreach (var cloud in reminders.Reminders)
            if (cloud.SceneObject.Active) Scaler.Assign(cloud.SceneObject).Setup(cloud.SceneObject, 1, 0).SetEase(TweenHelper.Ease.OutCubic)
                .Time(GrowTime).StartAnimation();
        foreach (var thing in reminders.InTheWay)
            if (thing.Active) Scaler.Assign(thing).Setup(thing, 0, Scaler.Present).Time(MakeWayTime).StartAnimation();
    }

    protected override void Awake()
    {
        if (GetComponent<Button>() is not { } button) return;
        button.IsFinal = true;
        button.OnClick += Close;
    }
}
