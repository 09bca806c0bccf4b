/*
 * Gives a cage element a set number of player moves and marks it NotCollectable if no gold tile
 * came in time. OnPlayerMoved only raises a flag, and the next CountDownUpdate turns it into one
 * step of the count. A gold tile sets WasHitted, which makes the piece removable and stops the
 * type change in CountDownUpdate.
 */
namespace Noxa.Switcher;

/// <summary>Sits on a piece for two moves. Gold catches it; otherwise it flies away uncollected.</summary>
public sealed class Butterfly : CageElement, ITimedElement, INotifyGoldTileActivationEvenIfAlreadyCreated, ITypeChanger
{
    private const int Moves = 2;

    private bool wasActivated;
    private bool playerMoved;

    public int TriggerCount { get; private set; }

    public bool WasHitted { get; private set; }

    public override bool CanBeRemoved() => WasHitted || Type == ElementType.NotCollectable;

    public override bool ShouldUncage() => true;

    public override bool ActivatedByGoldTile() => true;

    public void CountDownActivated() => (wasActivated, TriggerCount) = (true, Moves);

    public void CountDownUpdate()
    {
        if (!playerMoved) return;
        playerMoved = false;
        // Once lit, the count goes 2, 1, 0, and the second counted move changes the type.
        if (--TriggerCount <= 0 && !CanBeRemoved()) ChangeType();
    }

    public bool IsCountDownCompleted() => Type == ElementType.NotCollectable;

    public bool ShouldChangeType() => TriggerCount == 0 && wasActivated;

    public void ChangeType() => Type = ElementType.NotCollectable;

    protected override void OnPlayerMoved() => playerMoved = true;

    protected override void OnGoldTileCreated() => WasHitted |= Type != ElementType.NotCollectable;
}
