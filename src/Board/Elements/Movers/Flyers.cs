/*
 * Movers that gold tiles hit and that ask for a flight by raising WantsToMove. They differ in what
 * raises it: the player's move for Bat, the late update after it for HangGlider, and a gold tile
 * for HotAirBalloon. Their constraints limit where they may land, and none of them lowers the flag
 * after a flight.
 */
using static Noxa.Switcher.MoveConstraints;

namespace Noxa.Switcher;

/// <summary>Drops onto another piece after every move until gold catches it.</summary>
public sealed class Bat
    : GoldHitElement, IEagerMover, IMovableWithConstraints, ICrushingMover, INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public bool WantsToMove { get; set; }

    public override bool ActivatedByGoldTile() => !CanBeRemoved();

    public int GetMoveConstraints() => (int)OnPillowsOnly;

    protected override void OnPlayerMoved() => WantsToMove = true;

    /// <summary>
    /// A bat fresh from its generator stays where it is until the next move.
    /// </summary>
    protected override void OnCreatedFromGenerator() => WantsToMove = false;
}

/// <summary>Glides on when everything else has come to rest.</summary>
public sealed class HangGlider
    : GoldHitElement, IEagerMover, IMovableAfterSwappables, IMovableWithConstraints, ICrushingMover, ILateUpdate,
    INotifyGoldTileActivationEvenIfAlreadyCreated
{
    /// <summary>
    /// Holds the move back until the late update, which passes it on once and clears it.
    /// </summary>
    private bool playerMoved;

    public bool WantsToMove { get; set; }

    public int GetMoveConstraints() => (int)(OnPillowsOnly | CanBeActivatedByGoldTiles);

    bool IMovable.IsDestroyingGoldTileAfterMovement() => false;

    public void ElementLateUpdate()
    {
        WantsToMove |= playerMoved;
        playerMoved = false;
    }

    protected override void OnPlayerMoved() => playerMoved = true;
}

/// <summary>Rises and drifts to another place with each gold tile until it is filled.</summary>
public sealed class HotAirBalloon(int hits)
    : GoldHitElement(hits), IEagerMover, IMovableAfterSwappables, IMovableWithConstraints, INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public bool WantsToMove { get; set; }

    public int GetMoveConstraints() => (int)CanBeActivatedByGoldTiles;

    bool IMovable.IsDestroyingGoldTileAfterMovement() => false;

    protected override void OnGoldTileCreated()
    {
        // The tile must be counted before CanBeRemoved is asked. With 2 hits the first tile asks
        // for a flight, while the second fills the balloon and asks for none.
        base.OnGoldTileCreated();
        WantsToMove |= !CanBeRemoved();
    }
}
