/*
 * Adapts the shared roaming and hopping generator views to five animals, by overriding motion
 * names, spawner settings and timings. The fox counts its furs on from landing to landing, the
 * squirrel keeps its last movement time for Travel, and the reindeer drops its spawner's motion
 * after the first spawn. The racoon and the sloth shape a move in two steps, and the sloth does
 * its cutting in the wait between them.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Changes its fur with every landing; foxes that are placed one after the other begin with different ones.</summary>
[ViewOf(ElementType.Fox)]
public sealed class FoxView : RoamingGeneratorView
{
    private static readonly string[] Furs = ["orange", "white", "brown"];

    /// <summary>
    /// Shared by the foxes: counting from 0, the first four begin orange, white, brown and orange.
    /// </summary>
    [PerRun] private static int startColor;

    private int currentColor;

    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() => new(this) { Offsets = [new(-0.0735f, 0.208f, 0)], Closing = "spawnEnd" };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Wear(startColor++);
    }

    protected override void OnMovementIsFinished()
    {
        base.OnMovementIsFinished();
        Logger.Log($"Replacing color to: {currentColor + 1}");
        Wear(currentColor + 1);
    }

    /// <summary>
    /// currentColor keeps the full count and only the index wraps, so a count of 4 wears Furs[1],
    /// white.
    /// </summary>
    private void Wear(int fur) => Body!.Colour = Furs[(currentColor = fur) % Furs.Length];
}

/// <summary>Jumps without a run-up.</summary>
[ViewOf(ElementType.Squirrel)]
public sealed class SquirrelView : RoamingGeneratorView
{
    private float movementTime;

    protected override bool QueuesHits => true;

    /// <summary>
    /// Kept for Travel, so the time has to be asked for before the journey starts.
    /// </summary>
    public override float GetMovementTimeNeeded(float distance) => movementTime = base.GetMovementTimeNeeded(distance);

    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() => new(this) { Closing = "idle" };

    protected override void TakeOff()
    {
    }

    protected override void Travel() => Traveller.Travel(movementTime);
}

/// <summary>It winds up only for its first bells and its first leap; later ones come at once.</summary>
[ViewOf(ElementType.Reindeer)]
public sealed class ReindeerView : RoamingGeneratorView
{
    protected override bool TakesOffOnce => true;

    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() =>
        new(this) { Opens = SkipWindUp, Closed = () => Spawner.Motion = null, Closing = "spawnEnd" };

    private void SkipWindUp()
    {
        // Closed sets Motion to null, so after the first spawn the later ones are released without
        // winding up.
        if (Spawner.Motion is null) Spawner.Release();
    }
}

[ViewOf(ElementType.Racoon)]
public sealed class RacoonView : HoppingGeneratorView
{
    public override float CalculateTimeForMovementTwo(Vector3 from, Vector3 to) => 0;
}

/// <summary>Hangs above the pineapple while it slices it, then drops into its place.</summary>
[ViewOf(ElementType.Sloth)]
public sealed class SlothView : HoppingGeneratorView
{
    private const string Cuts = "cut";

    protected override float HoverHeight => BoardSpace.CellHeight;

    public override void SpecialMovementOneFinished() => PlayAnimation(Cuts, AudioClip.Named(Sounds.Chop));

    public override void SpecialMovementTwoStarted() => Traveller.Land();

    /// <summary>
    /// Lasts as long as the motion that SpecialMovementOneFinished starts, so the drop does not cut
    /// the slicing short.
    /// </summary>
    public override float GetWaitTime() => AnimationDuration(Cuts);

    public override float CalculateTimeForMovementOne(Vector3 from, Vector3 to) => Traveller.TravelTime;

    public override float CalculateTimeForMovementTwo(Vector3 from, Vector3 to) => AnimationDuration(Traveller.Lands);
}
