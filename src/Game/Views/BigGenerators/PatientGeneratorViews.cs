namespace Noxa.Switcher.View;

/// <summary>Fills hit by hit, shakes for as long as it is full and finds no room, and bursts.</summary>
public abstract class PatientGeneratorView : GeneratorView
{
    protected override int Hits => (int)Generation.Hits.Current;

    protected override bool HasGauge => true;

    protected override bool CountsHits => true;

    protected override bool Bursts => true;

    protected override string HitMotion(int hit) => "active";
}

[ViewOf(ElementType.CandyMonster)]
public sealed class CandyMonsterView : PatientGeneratorView
{
    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking, Offsets = [new(0.32f, 0.43f, 0)] };
}

[ViewOf(ElementType.TrojanHorse)]
public sealed class TrojanHorseView : PatientGeneratorView
{
    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking };
}
