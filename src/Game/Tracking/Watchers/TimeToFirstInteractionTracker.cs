/*
 * Waits in Update until both trackers exist, then closes the FirstInteraction timing, reports it
 * with the player's inventory and completes a tutorial step.
 */
using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.Performance;
using Noxa.Tracking;

namespace Noxa;

/// <summary>Reports how long it took from the program's start until its screen was first seen.</summary>
public sealed class TimeToFirstInteractionTracker : Component
{
    private const TimingCategory Category = TimingCategory.FirstInteraction;

    /// <summary>
    /// Static, so that a second instance of this component finds the report sent and only switches
    /// itself off.
    /// </summary>
    [PerRun] private static bool TrackingSent;

    protected override void Update()
    {
        if (TrackingEvents.instance is not { } tracking || TimingTracker.instance is not { } timing) return;
        Enabled = false;
        if (TrackingSent) return;
        TrackingSent = true;
        // Ended before its seconds are read for the report below.
        timing.End(Category);
        PerformanceMonitoring.Instance?.EndTrack(Category, 0);
        tracking.Timing(Category, timing.GetTotalSeconds(Category), timing.GetSleepSeconds(Category),
            InventoryTrackingData.Create(PlayerInventory.instance, Products.instance, Player.instance));
        // Also sends those of steps 1 to 6 that are still missing.
        InitialTutorialController.Instance?.CompleteStep("MapLoadedAndFirstInteractionReported", 7, completeMissing: true);
    }
}
