namespace Noxa.Switcher;

/// <summary>Makes one of the pieces beside or below it sick after every move.</summary>
public sealed class Toadstool() : HitGenerator(new(ElementType.SickPillow)), IAroundGenerator
{
    public Direction LastSpawnDirection { get; private set; } = Direction.Left;

    public Direction GetStartDirection() => Direction.Left;

    public void GeneratedOn(Element element, Direction direction)
    {
        Generation.Color = element.Color;
        LastSpawnDirection = direction;
    }

    protected override void OnPlayerMoved() => Generation.Ready = true;
}

public sealed class DjinnLamp() : CombinationHitGenerator(new(ElementType.Djinn, hits: 3)), IBigElementGenerator
{
    public ElementTriggerCount TriggerCount => Generation.Hits;
}

/// <summary>Runs off and leaves an apple.</summary>
public sealed class Hedgehog() : GoldHitGenerator(new(ElementType.Apple)), IMovableGenerator;
