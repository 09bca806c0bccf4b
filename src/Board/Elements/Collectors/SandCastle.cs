/*
 * Counts cannon balls against the number of cannons and is replaced by a squid when it has them
 * all. DependantElementsCount has to come first, because the counter does not exist before it.
 */
namespace Noxa.Switcher;

/// <summary>Each cannon of the board has to hit it once; then the squid in it comes out.</summary>
public sealed class SandCastle(int generateAmount) : BigElement, ICollector, IExtendedOnBoardDependant, IReplaceableWithAdditionalParam
{
    /// <summary>Missing until the cannons have been counted.</summary>
    public ElementTriggerCount? TriggerCount { get; private set; }

    public CollectorCategory CollectorCategory => CollectorCategory.SimpleCollector;

    public override bool[,] GetShape() => Shapes.Tall;

    public override bool CanBeRemoved() => TriggerCount?.IsCompleted() == true;

    public ElementType GetCollectingType() => ElementType.CannonBall;

    public ElementColor GetCollectingColor() => ElementColor.None;

    /// <summary>
    /// A hit before the cannons have been counted is dropped.
    /// </summary>
    public void CollectableTriggered(ElementData e) => TriggerCount?.Increment(1);

    public ElementType GetDependantType() => ElementType.Cannon;

    public ElementColor GetDependantColor() => ElementColor.None;

    /// <summary>
    /// Only the first count is taken: after 3, a later call with 2 leaves the need at 3.
    /// </summary>
    public void DependantElementsCount(int amount) => TriggerCount ??= new(amount);

    public void ElementOnBoard(bool value)
    {
    }

    public bool ShouldUpdateEveryCollectMatch() => false;

    public bool ShouldLookInsideCages() => true;

    public bool ShouldReplace() => CanBeRemoved();

    public ElementType GetReplacementType() => ElementType.Squid;

    public ElementColor GetReplacementColor() => ElementColor.None;

    /// <summary>
    /// Not used by the castle itself, only passed on to the squid.
    /// </summary>
    public int GetAdditionalParam() => generateAmount;

    public void Replaced(Element element)
    {
    }
}
