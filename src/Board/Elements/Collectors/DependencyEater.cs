namespace Noxa.Switcher;

/// <summary>Eats everything of its kind on the board; leaves when all of it has been opened and eaten.</summary>
public class DependencyEater : EaterBase, IDependencyLocker
{
    private bool wasNotified;

    public DependencyEater(ElementType elType, ElementColor elColor) => (DependencyElementType, DependencyElementColor) = (elType, elColor);

    public override bool CanBeRemoved() => wasNotified && IsLastElementCollected();

    public virtual ElementType GetDependencyKeyType() => DependencyElementType;

    public virtual ElementColor GetDependencyKeyColor() => DependencyElementColor;

    public virtual void DependencyKeyCollected() => wasNotified = true;

    public virtual bool WasNotified() => wasNotified;

    public virtual bool IsLastElementCollected() => TriggerCount.IsCompleted();

    public virtual void SetNumberOfDependencyLockers(int count) => TriggerCount.Reset(count, true);
}

public sealed class ChocolateMonster(ElementType elType, ElementColor elColor) : DependencyEater(elType, elColor)
{
    public override bool IsBlockingTilesCreation() => true;
}

/// <summary>Each pizza has four slices, so it does not count them.</summary>
public sealed class PizzaMonster(ElementType elType, ElementColor elColor) : DependencyEater(elType, elColor)
{
    private bool isLastElementCollected;

    public override bool IsLastElementCollected() => isLastElementCollected;

    public override void CollectToCollectorsFinished() => isLastElementCollected |= WasNotified();
}
