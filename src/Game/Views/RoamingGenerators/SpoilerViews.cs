/*
 * Shows elements that change the piece in their own cell: two flyers with a common base, and an
 * ink that covers it. Each gets a Spawner in OnInit, which answers for generation through
 * ISpawning and keeps HasMoreToShow true while it is busy. The flyers name their spawning motion
 * in Spoils; the ink has none.
 */
namespace Noxa.Switcher.View;

/// <summary>Spoils the piece under it before it flies on.</summary>
public abstract class FlyingSpoilerView : CarrierView, ISpawning
{
    public Spawner Spawner { get; private set; } = null!;

    protected abstract string Spoils { get; }

    protected override bool HasMoreToShow => base.HasMoreToShow || Spawner.IsBusy;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Spoils is read during OnInit, so an override must not depend on anything set later.
        Spawner = new Spawner(this) { Motion = Spoils, Timing = new MotionStep { Share = 0.6f } };
    }
}

[ViewOf(ElementType.Moskito)]
public sealed class MoskitoView : FlyingSpoilerView
{
    protected override string Spoils => "spawn";
}

/// <summary>Burns out with its last piece.</summary>
[ViewOf(ElementType.Sparkle)]
public sealed class SparkleView : FlyingSpoilerView
{
    protected override string Spoils => "active";

    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.62f };

    protected override Gait Gait => Gait.Hop;

    protected override int Hits => 0;

    protected override bool BreaksApart => true;

    protected override void OnUpdate(bool isOnBoard)
    {
        // The number stands still while the spawner is busy, so the badge counts down only after
        // the spawning is over.
        if (!Spawner.IsBusy) Badge.Write((int)((Sparkle)BaseElement).Generation.Made.Left());
        base.OnUpdate(isOnBoard);
    }
}

/// <summary>Soaks into its piece once it has landed.</summary>
[ViewOf(ElementType.Ink)]
public sealed class InkView : CoverView, ISpawning
{
    public Spawner Spawner { get; private set; } = null!;

    protected override bool HasMoreToShow => Spawner.IsBusy;

    protected override bool BreaksApart => true;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Spawner = new Spawner(this) { Motion = null };
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        // With no motion to lead up to it, the release is given here, once the ink is no longer
        // away.
        if (!IsAway) Spawner.Release();
        base.OnUpdate(isOnBoard);
    }
}
