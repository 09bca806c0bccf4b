using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>The first match switches its lights on, the second makes it throw glitter.</summary>
[ViewOf(ElementType.DiscoMonster)]
public sealed class DiscoMonsterView : GeneratorView, IThrowing
{
    protected override int HitsNeeded => 2;

    protected override int Hits => Generation.Ready ? 2 : ((DiscoMonster)BaseElement).IsActivated ? 1 : 0;

    protected override bool HasGauge => true;

    public override void SetZ(float z) => Spawner.Thrower!.Z = z;

    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() =>
        new(this) { Sign = Shaking, Thrower = Thrower.OfTiles(this, ElementType.GlitterTile, 0.44f, 0.8f), Closing = "spawnEnd" };
}

/// <summary>Wakes with the first match and leaps with the second. It stamps on the books, and scatters their pages.</summary>
[ViewOf(ElementType.Goblin)]
public sealed class GoblinView : HoppingGeneratorView, IThrowing
{
    public override void SetZ(float z) => Spawner.Thrower!.Z = z;

    public override void SpecialMovementOneFinished()
    {
    }

    public override void SpecialMovementTwoStarted() => PlayAnimation(Traveller.Lands);

    public override float CalculateTimeForMovementOne(Vector3 from, Vector3 to) => Traveller.TravelTime;

    public override float CalculateTimeForMovementTwo(Vector3 from, Vector3 to) => Traveller.TravelTime;

    protected override Thrower MakeThrower() => Thrower.OfTiles(this, ElementType.PaperTile, 0.19f, 0.5f);
}

/// <summary>The door opens a notch with each gold tile.</summary>
[ViewOf(ElementType.Pigsty)]
public sealed class PigstyView : GeneratorView
{
    protected override int HitsNeeded => Math.Max(1, (int)Count.Needed);

    protected override int Hits => (int)Count.Current;

    protected override bool HasGauge => true;

    protected override bool CountsHits => true;

    protected override bool QueuesHits => true;

    private ElementTriggerCount Count => ((Pigsty)BaseElement).TriggerCount;

    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() => new(this) { Timing = new() { After = 0.5f, EndsAtGate = true } };
}

/// <summary>Sneezes a blob across the board; the tile lies where it splashes.</summary>
[ViewOf(ElementType.SnotGenerator)]
public sealed class SnotGeneratorView : GeneratorView, IThrowing
{
    private static readonly Vector3 Nose = new(0, 0.56f, 0);

    public override bool IsUpdating => base.IsUpdating || Spawner.Thrower!.IsThrowing;

    public override void SetZ(float z) => Spawner.Thrower!.Z = z;

    protected override Spawner MakeSpawner() => new(this)
    {
        Sign = Shaking,
        Thrower = new(this, Pictures.Board.SnotBlob)
        {
            Hand = Nose, Way = Sneezed, FacesItsWay = true, Splashes = true, Landing = "active",
        },
        Closing = "idle",
    };

    /// <summary>It ends as high above its cell as it set off, and drops. The lower it starts, the higher it goes.</summary>
    private static Vector3 Sneezed(Vector3 start, Vector3 cell, float progress)
    {
        var end = cell + Nose;
        var control = new Vector2((start.X + end.X) / 2, Math.Max(Math.Abs(start.Y - end.Y), 2) - Math.Min(start.Y, end.Y));
        return progress < 1 ? Curves.Through(start, control, end, progress) : cell;
    }
}

[ViewOf(ElementType.TestTube)]
public sealed class TestTubeView : GeneratorView
{
    protected override bool QueuesHits => true;

    protected override bool Bursts => true;

    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() => new(this);
}
