namespace Noxa;

/// <summary>The clouds over the button that gives a level up.</summary>
public sealed class OutOfMovesReminders : Component
{
    public OutOfMovesCloudConfigurator[] Reminders = [];

    /// <summary>The offer shows what would be lost.</summary>
    public bool CanShowReminder = true;

    /// <summary>Makes way for the clouds.</summary>
    public SceneObject[] InTheWay = [];

    /// <summary>The event's items collected in this level.</summary>
    public int SpecialItems;

    public bool HaveReminderToShow => Reminders.Any(cloud => cloud.HaveSomethingToShow());

    /// <summary>Lets each cloud say the next thing; those that have nothing to say are not seen.</summary>
    public void SetupReminders(bool visible)
    {
        foreach (var cloud in Reminders)
        {
            // It can only know after it has heard of the items.
            cloud.Configure(SpecialItems, visible: false);
            bool shown = visible && cloud.HaveSomethingToShow();
            if (shown) cloud.Configure(SpecialItems, visible: true);
            cloud.SceneObject.Active = shown;
        }
    }

    protected override void Start()
    {
        foreach (var cloud in Reminders.Skip(1)) cloud.Shown = Reminders[0].Shown;
        SetupReminders(visible: false);
    }
}
