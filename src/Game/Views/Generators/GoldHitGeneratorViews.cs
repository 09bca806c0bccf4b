namespace Noxa.Switcher.View;

[ViewOf(ElementType.Ghost)]
public sealed class GhostView : GeneratorView
{
    protected override Flights Flights => new() { SwapsAlways = true };

    protected override bool QueuesHits => true;

    protected override bool Bursts => true;

    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() => new(this) { Offsets = [new(-0.7f, 0, 0), new(0.7f, 0, 0)] };
}

/// <summary>She swells, and her egg grows by half with each gold tile. She flaps when she falls.</summary>
[ViewOf(ElementType.Hen)]
public sealed class HenView : GeneratorView
{
    protected override bool HasGauge => true;

    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() => new(this) { Closing = "idle", Closed = () => Gauge.Set(0) };

    protected override void OnFallingStarted(float timeNeeded)
    {
        if (!IsAnimating && Body!.LastState.Name != Traveller.Travels) PlayAnimation(Traveller.Travels, animationRepeatCount: 0);
    }

    protected override void OnFallingFinished()
    {
        if (Body!.LastState.Name == Traveller.Travels) PlayAnimation(Traveller.Lands);
    }
}

/// <summary>Opens by half with the first gold tile, and shows its pearl with the second.</summary>
[ViewOf(ElementType.Shell)]
public sealed class ShellView : StagedGeneratorView
{
    protected override Spawner MakeSpawner() => new(this)
    {
        Sign = new(this) { Loop = "active2Loop" },
        Timing = new() { Before = 0.1f },
        Offsets = [new(-0.0025f, 0.596f, 0)],
        Closing = "spawnEnd",
    };
}

[ViewOf(ElementType.ToiletPaper)]
public sealed class ToiletPaperView : GeneratorView
{
    protected override Spawner MakeSpawner() =>
        new(this) { Sign = new(this) { Motion = "active1" }, Motion = "active2", Offsets = [new(-0.02f, 0.1f, 0)], Closing = "idle" };
}

/// <summary>Cracks with each gold tile, and falls in when its bat flies off.</summary>
[ViewOf(ElementType.Tower)]
public sealed class TowerView : StagedGeneratorView
{
    protected override bool Bursts => true;

    protected override Spawner MakeSpawner() => new(this);
}
