/*
 * TileMatched counts the matches, and TileCollected alone makes the tile removable.
 */
namespace Noxa.Switcher;

/// <summary>Comes off with the third match.</summary>
public sealed class MaroccanTile : FloorTile, IMatchableTileElement
{
    private const int MatchesItStands = 2;

    private bool canBeRemoved;

    public int ActivationsCount { get; private set; }

    public override bool CanBeRemoved() => canBeRemoved;

    /// <summary>
    /// Counts of 1 and 2 fail and 3 passes, so the match must be counted before this is asked.
    /// </summary>
    public override bool CanBeCollectedOnMatch() => ActivationsCount > MatchesItStands;

    public void TileMatched() => ActivationsCount++;

    public override void TileCollected() => canBeRemoved = true;
}
