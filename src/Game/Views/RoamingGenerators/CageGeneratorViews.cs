/*
 * Shows two cages that also hand out elements, an airship and a fossil. Both create a Spawner in
 * OnInit, and through ISpawning it answers the requests, readiness and offsets of generation. The
 * airship shows its glider while its generation is ready; Launch turns it for the spawn, and
 * Settle puts its layer and depth back. The fossil begins its spawner's Sign on gold and breaks in
 * the Gate callback. That sets hasBroken, which together with Spawner.IsBusy holds off later gold
 * and the shrinking on removal.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Hides the piece that it rests on. Gold readies its glider, which leaves from the stern before the next flight.</summary>
[ViewOf(ElementType.AirShip)]
public sealed class AirShipView : CageElementView, ISpawning, IGeneratorWithZPositionSetter
{
    [NotCopied]
    public Spawner Spawner { get; private set; } = null!;

    protected override Holding Holds => new() { Hides = true };

    protected override Gait Gait => Gait.Drive;

    private bool IsLoaded => ((AirShip)BaseElement).Generation.Ready;

    public bool ShouldSetZPositionDuringSpawnAnimation() => true;

    public override void SetZ(float z) => Transform.LocalPosition = Transform.LocalPosition with { Z = z };

    public override bool ShouldHideElementInCage() => true;

    public override bool ShouldUnHideElementInCageOnMoveAwaiting() => true;

    /// <summary>
    /// A busy spawner holds the next flight back, so the glider gets away before the ship moves.
    /// </summary>
    protected override bool IsElementReadyToAnimateMovement() => Traveller.IsReady && !Spawner.IsBusy;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Spawner = new Spawner(this)
        {
            Timing = new() { Before = 0.3f, Begins = Launch, Ends = Settle },
            Offsets = [new(-0.98f, 0.636f, 0)],
            Closed = ShowGlider,
        };
        Body!.FindPart("load")!.IsVisible = false;
        ShowGlider();
    }

    protected override void OnGoldTileCreation()
    {
        // Once the glider is in sight, further gold does nothing, so the sound and motion mark
        // only its appearance.
        if (!IsLoaded || Body!.FindPart("glider")!.IsVisible == true) return;
        ShowGlider();
        SoundHit();
        PlayAnimation("active");
    }

    protected override void Land()
    {
        base.Land();
        SetZ(0);
    }

    private void ShowGlider() => Body!.FindPart("glider")!.IsVisible = IsLoaded;

    private void Launch()
    {
        Traveller.Face(Direction.Right);
        // Shown whatever IsLoaded says by now; ShowGlider, given to the spawner as Closed, sets it
        // from the element's state again.
        Body!.FindPart("glider")!.IsVisible = true;
        MadeVisible();
    }

    private void Settle()
    {
        RestoreOriginalSortingLayer();
        SetZ(0);
    }
}

/// <summary>Gold cracks it; it breaks up as its mammoths leave, and the piece under it grows back.</summary>
[ViewOf(ElementType.Fossil)]
public sealed class FossilView : CageElementView, ISpawning
{
    private bool hasBroken;

    [NotCopied]
    public Spawner Spawner { get; private set; } = null!;

    protected override Holding Holds => new() { Size = Holding.Small, UntilRevealed = true };

    public override bool ShouldUncageOnRemoval() => true;

    /// <summary>
    /// A fossil that has shattered, or is busy spawning, must not shrink away as well.
    /// </summary>
    public override bool ShouldScaleToDeathOnRemoval() => !hasBroken && !Spawner.IsBusy;

    protected override bool IsElementReadyToRemove() => !Spawner.IsBusy;

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Spawner = new Spawner(this)
        {
            Sign = new(this) { Motion = "active", Loop = "active2" },
            Timing = new() { Begins = () => Parts.ShowStage(2), Gate = Break },
            Offsets = [new(0.1445f, 0.078f, 0), new(-0.137f, -0.083f, 0)],
            Closed = () => Enqueue("spawnEnd"),
        };
    }

    protected override void OnGoldTileCreation()
    {
        // Without this, gold during or after the spawning would show stage 2 and begin the sign
        // again.
        if (Spawner.IsBusy || hasBroken) return;
        Parts.ShowStage(2);
        Spawner.Sign!.Begin();
    }

    protected override void OnUpdate(bool isOnBoard)
    {
        Spawner.Sign!.Tick();
        base.OnUpdate(isOnBoard);
    }

    private void Break()
    {
        hasBroken = true;
        Body!.FindPart("bones")!.IsVisible = false;
        Shatter();
        Reveal();
    }
}
