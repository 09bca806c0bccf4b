/*
 * Sets up pieces on top of PlayOnceView and ShakenView, mostly by overrides: Flights holds the
 * values of the flight, and ReleasedBy names the cue that starts the release. Some extend
 * ShowRelease with a shake or a motion ahead of the inherited routine. The dragon fruit and the
 * socks call BeginRelease themselves, and only for chosen removal types. The vinyl takes its
 * behaviour from OrangeView, and both socks take theirs from SockBaseView.
 */
using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

[ViewOf(ElementType.Chestnut)]
public sealed class ChestnutView : PlayOnceView
{
    protected override Cue ReleasedBy => Cue.Removable;

    /// <summary>
    /// Without a yield this is a plain method: the shake starts on the call itself, and the caller
    /// then runs the base routine without waiting here for the shake.
    /// </summary>
    protected override IEnumerator ShowRelease()
    {
        ShakeOnce();
        return base.ShowRelease();
    }
}

[ViewOf(ElementType.Octopus)]
public sealed class OctopusView : PlayOnceView
{
    /// <summary>
    /// The with expression changes a copy, so Flights.Thrown stays as it is for the other views
    /// that start from it.
    /// </summary>
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.7f };

    protected override Cue ReleasedBy => Cue.Collection;
}

[ViewOf(ElementType.GooseFeather)]
public sealed class GooseFeatherView : ShakenView
{
    protected override Flights Flights => Flights.Thrown with { SpawnOffset = new Vector2(0, 0.6f), SwapsAlways = true };

    protected override Cue ReleasedBy => Cue.Removable;
}

[ViewOf(ElementType.IceCream)]
public sealed class IceCreamView : ShakenView
{
    protected override Flights Flights => Flights.Thrown with { SwapsAlways = true };

    protected override Cue ReleasedBy => Cue.Removable;
}

[ViewOf(ElementType.Mammoth)]
public sealed class MammothView : ShakenView
{
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.4f, SwapsAlways = true };

    protected override Cue ReleasedBy => Cue.Removable;
}

[ViewOf(ElementType.Hamburger)]
public sealed class HamburgerView : ShakenView
{
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.75f, SwapsAlways = true };
}

[ViewOf(ElementType.Orange)]
public class OrangeView : ShakenView
{
    protected override Flights Flights => Flights.Thrown;

    protected override IEnumerator ShowRelease()
    {
        // Starts the motion before the caller takes the first step of the base routine, so the two
        // run together.
        PlayAnimation("active");
        return base.ShowRelease();
    }
}

[ViewOf(ElementType.Vinyl)]
public sealed class VinylView : OrangeView;

[ViewOf(ElementType.WoodenHorse)]
public sealed class WoodenHorseView : ShakenView
{
    protected override Flights Flights => Flights.Thrown with { SwapsAlways = true };

    protected override Cue ReleasedBy => Cue.Collection;

    protected override void OnGenerationMovementStarted() => PlayAnimation("spawn");
}

/// <summary>Shakes only on its way into a collector.</summary>
[ViewOf(ElementType.DragonFruit)]
public sealed class DragonFruitView : ShakenView
{
    protected override Flights Flights => new() { Gather = Curve.HighArc, GatherScale = 0.5f };

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        // A fruit that is destroyed, or collected to anywhere but a collector, doesn't begin its
        // release here.
        if (removalType == RemovalType.CollectedToCollector) BeginRelease();
    }
}

/// <summary>Small enough for the washer's door on its way in and out; it shakes before it flies.</summary>
public abstract class SockBaseView : ShakenView
{
    private const float InWasher = 0.6f;

    /// <summary>Only its own flight waits for its shake.</summary>
    public override bool IsUpdating => IsLocked && IsBeingShaken;

    /// <summary>
    /// One constant serves both ends of the way: the sock is spawned at 0.6 of its size and
    /// gathered to 0.6 again, so a change to it alters both flights.
    /// </summary>
    protected override Flights Flights =>
        Flights.Thrown with { SpawnScale = InWasher, Gather = Curve.HighArc, GatherScale = InWasher, ScalesLate = true };

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        // Both destinations start the shake. IsUpdating then holds only while the sock is locked
        // and still being shaken.
        if (removalType is RemovalType.CollectedToHUD or RemovalType.CollectedToCollector) BeginRelease();
    }
}

[ViewOf(ElementType.SockDirty)]
public sealed class SockDirtyView : SockBaseView;

[ViewOf(ElementType.SockClean)]
public sealed class SockCleanView : SockBaseView;
