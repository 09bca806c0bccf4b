/*
 * Drives how five kinds of generator aim, shake, shoot and show what they have left. Each class
 * builds its own Spawner in MakeSpawner, with the offsets, motions and callbacks that the base
 * class then plays. The banana tree and the slingshot set WaitsForCue, so their shot hangs on a
 * call to Spawner.Cue from an activation or a gold callback. The cannon also compares its picture
 * with its element on each update.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A banana comes off when the boomerang is seen to strike, and the bare tree is that boomerang's key.</summary>
[ViewOf(ElementType.BananaTree)]
public sealed class BananaTreeView : GeneratorView, IKeyView
{
    private const int Bananas = 3;

    /// <summary>
    /// Holds Made as it stood at the last ShowStock, so that Shake can tell which banana comes
    /// next.
    /// </summary>
    private int picked;
    /// <summary>
    /// Copied from the element only in OnActivatedByOther and Shake, so the tree counts as a key
    /// when the view has caught up and not as soon as the rules change.
    /// </summary>
    private bool isUnlocked;

    public bool IsNotified { get; set; }

    protected override bool TakesHits => false;

    public bool IsUnlocked() => isUnlocked;

    /// <summary>
    /// Sets picked and shows the rest in one go: when Made is 1, picked becomes 1 and two bananas
    /// stay.
    /// </summary>
    protected override void ShowStock() => Parts.ShowThings(Bananas - (picked = Made));

    protected override void OnActivatedByOther()
    {
        isUnlocked = ((BananaTree)BaseElement).IsUnlocked();
        Spawner.Cue();
    }

    protected override Spawner MakeSpawner() => new(this) { WaitsForCue = true, Opens = Shake, Closing = "spawnEnd" };

    private void Shake()
    {
        // With none picked this gives "active1", with two "active3"; the cap keeps a further shake
        // at "active3".
        Spawner.Motion = $"active{Math.Min(picked + 1, Bananas)}";
        isUnlocked = ((BananaTree)BaseElement).IsUnlocked();
        SoundHit();
    }
}

/// <summary>Aims at its castle; gold lights the fuse. Pale while it has no shot.</summary>
[ViewOf(ElementType.Cannon)]
public sealed class CannonView : GeneratorView, IGeneratorWithSpawnOffsetForcingMoveDataUpdata, ITargetLock
{
    private const float Muzzle = 0.69f;

    private bool isLoaded = true;

    public void LockTarget(ElementView? target, int totalTargets, bool overrideLock)
    {
        // Without a live target the cannon keeps its last angle and muzzle offset.
        if (!target.IsAlive()) return;
        var way = target.Transform.Position - Transform.Position;
        var aim = Vector2.Normalize(new Vector2(way.X, way.Y));
        // The barrel points up when unturned, as the first offset (0, Muzzle, 0) shows, hence the
        // 90 degrees taken off.
        Body!.Transform.LocalRotation = aim.ToDegrees() - 90;
        // The aim has length 1, so shots start 0.69 from the centre however far the target is;
        // straight up gives (0, 0.69, 0) again.
        Spawner.Offsets = [new Vector3(aim * Muzzle, 0)];
    }

    protected override Spawner MakeSpawner() =>
        new(this) { Sign = new(this) { Motion = "active1", Loop = "active2" }, Offsets = [new(0, Muzzle, 0)], Closing = "unactive" };

    protected override void OnUpdate(bool isOnBoard)
    {
        // The change of shade waits until nothing is owed and the spawner is idle, or the cannon
        // would turn pale in the middle of its own shot.
        if (isLoaded != ((Cannon)BaseElement).IsEnabled && !Owes && !Spawner.IsBusy)
        {
            Parts.Switch(isLoaded = !isLoaded);
            if (isLoaded) PlayAnimation("idle");
        }
        base.OnUpdate(isOnBoard);
    }
}

/// <summary>Only its first flight waits for its run-up.</summary>
[ViewOf(ElementType.Dart)]
public sealed class DartView : RoamingGeneratorView
{
    protected override bool TakesOffOnce => true;

    protected override bool Bursts => true;

    protected override bool LeavesDebris => false;

    protected override Spawner MakeSpawner() => new(this) { Sign = new(this) { Motion = "active", Shakes = true } };
}

[ViewOf(ElementType.IceCreamMilk)]
public sealed class IceCreamMilkView : GeneratorView
{
    protected override Spawner MakeSpawner() => new(this) { Offsets = [new(-0.19f, 0.57f, 0)] };
}

/// <summary>The rules shoot at once; it draws only when the gold has reached it.</summary>
[ViewOf(ElementType.Slingshot)]
public sealed class SlingshotView : GeneratorView
{
    /// <summary>
    /// Shared by the gather start and the spawn offset, so that gold and shot meet at the same
    /// point.
    /// </summary>
    private static readonly Vector3 Pouch = new(0, 0.3f, 0);

    protected override bool QueuesHits => true;

    public override Vector3 GetCollectorGatherStartOffset() => Pouch;

    protected override string HitMotion(int hit) => "active";

    protected override void OnGoldTileCreation()
    {
        base.OnGoldTileCreation();
        // Gold that is laid while no hit has been shown and the spawner is idle gives no cue.
        if (ShownHits > 0 || Spawner.IsBusy) Spawner.Cue();
    }

    protected override Spawner MakeSpawner() => new(this) { WaitsForCue = true, Offsets = [Pouch], Closing = "idle" };
}
