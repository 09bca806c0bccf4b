namespace Noxa.Switcher;

/// <summary>
/// What an element always answers to the board, given by its kind. Kinds whose answer changes in play override the hook instead.
/// </summary>
[Flags]
public enum ElementTraits
{
    None = 0,

    /// <summary>Never falls and is never swapped.</summary>
    BlocksPosition = 1,

    /// <summary>Lines of gold tiles stop at it.</summary>
    BlocksTiles = 2,

    /// <summary>Lines of gold tiles stop at it even when it is about to leave.</summary>
    BlocksTilesOnRemoval = 4,

    /// <summary>No gold tile is laid under it.</summary>
    NoTileUnderneath = 8,

    /// <summary>No gold tile is laid where it leaves.</summary>
    NoTileOnRemoval = 16,

    /// <summary>A gold tile under it does not collect it.</summary>
    NotCollectedByGold = 32,

    /// <summary>Breaks the gold tile on which a generator puts it.</summary>
    DestroysGoldTile = 64,

    /// <summary>The gold tile under it outlasts the cash-in.</summary>
    LocksTile = 128,

    /// <summary>Falls, but never slides aside.</summary>
    FallsStraight = 256,

    /// <summary>The usual blocker: stands still and keeps gold tiles away.</summary>
    Solid = BlocksPosition | BlocksTiles | NoTileUnderneath,
}
