/*
 * Ends a firework in one of two ways, both through canBeRemoved. A player move after lighting
 * completes the countdown, and after the next CountDownUpdate ShouldChangeType is true; a
 * neighbouring match sets wasMatched too, which keeps the type as it is.
 */
namespace Noxa.Switcher;

/// <summary>Flies off uncollected unless a match catches it before the next move is over.</summary>
public sealed class Firework : Element, ITimedElement, ITypeChanger
{
    private readonly Countdown countdown = new();
    private bool canBeRemoved;
    private bool wasMatched;

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ActivatedByNeighbour() => true;

    public void CountDownActivated() => countdown.Activate();

    /// <summary>
    /// The |= keeps a removal that a match has already granted while the countdown still runs.
    /// </summary>
    public void CountDownUpdate() => canBeRemoved |= countdown.IsCompleted;

    public bool IsCountDownCompleted() => countdown.IsCompleted;

    public bool ShouldChangeType() => Type == ElementType.Firework && canBeRemoved && !wasMatched;

    public void ChangeType() => Type = ElementType.NotCollectable;

    protected override void OnPlayerMoved() => countdown.PlayerMoved();

    protected override void OnNeighbourMatched(List<Element> neighbours) => (canBeRemoved, wasMatched) = (true, true);
}
