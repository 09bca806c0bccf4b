namespace Noxa.Switcher;

/// <summary>Opens once, and only when there is room for all that is inside. Until then it tries again after every move.</summary>
public abstract class PatientGenerator(ElementType product, int hits)
    : BigHitGenerator(Shapes.Square, new(product, 4, hits: hits, limit: 1)), INotifyAboutInsufficientSpace
{
    public ElementTriggerCount TriggerCount => Generation.Hits;

    public override bool ActivatedByNeighbour() => !TriggerCount.IsCompleted();

    public void NotifyInsufficientSpace() => Generation.Ready = false;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        Generation.Hit(combinationsCount);

    protected override void OnPlayerMoved() => Generation.Ready |= TriggerCount.IsCompleted() && !CanBeRemoved();
}

public sealed class CandyMonster(int hits) : PatientGenerator(ElementType.SwirlCandy, hits);

public sealed class TrojanHorse(int hits) : PatientGenerator(ElementType.Shield, hits);
