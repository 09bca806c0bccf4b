namespace Noxa.Switcher;

/// <summary>Travels by trading places with what stands ahead.</summary>
public interface ISwappable : IDirection
{
    bool ShouldSwap();

    int SwapsCount();

    void Blocked();

    void EndOfMap();

    void Swapped();

    bool IsDestroyingGoldTileAfterCompletedMovement();
}

/// <summary>Moves in the pass of the collectors.</summary>
public interface ISwappableCollector : ISwappable
{
    bool ShouldNotCollectWhenMovementIsBlocked();
}

/// <summary>Moves in the pass of the carts.</summary>
public interface ISwappableCartCollector : ISwappable
{
    bool ShouldNotCollectWhenMovementIsBlocked();
}

/// <summary>Travels along a track instead of a straight line.</summary>
public interface ISwappableOnTrack : ISwappable, IElementOnTrack
{
    void EndOfTrack();

    void Swapped(ChainElement track);
}

/// <summary>Ends where the floor ends instead of being blocked.</summary>
public interface ISwappableEndOnNoTile : ISwappable
{
    bool ShouldBeNotifiedOnEdge();
}

/// <summary>Heeds those that come towards it or drive ahead of it.</summary>
public interface ISwappableWithOppositeDirectionOnly : ISwappable
{
    bool ResetShouldSwapWithOppositeDirection();

    bool WaitForOtherAheadIfSameDirection();
}

/// <summary>Leaves a floor tile behind.</summary>
public interface ISwappableTileGenerator : ISwappable
{
    ElementType GetGeneratedType();

    ElementColor GetGeneratedColor();

    bool ShouldGeneratedOnSwap();

    void Generated();
}
