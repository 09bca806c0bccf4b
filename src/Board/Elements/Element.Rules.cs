/*
 * Judges, without changing anything, what may be done with an element: swap it, grab it by hand or
 * aim a wand at it. The pair test and the grab test both build on the single-element swap test, so
 * a change there reaches all three. The wand test stands apart and walks down through covers until
 * one layer gives an answer.
 */
namespace Noxa.Switcher;

public partial class Element
{
    /// <summary>May the player take it into a swap?</summary>
    public static bool CanSwap(Element? e)
    {
        if (e is null || e.Type == ElementType.None) return false;
        var matchable = e.Matchable;
        if (matchable is null)
        {
            return (e.Type == ElementType.Pillow && !e.IsBlockingPosition()) || e is IOnBoardBooster;
        }
        bool canBeSwapped = matchable.CanBeSwaped();
        var type = canBeSwapped || matchable.CanBeMatched() ? matchable.GetElementType() : e.Type;
        // A matchable passes only if it can be swapped now and stands for a pillow while its own
        // type is another. One whose GetElementType gives Duck fails, unless it is an on-board
        // booster.
        return (type == ElementType.Pillow && e.Type != ElementType.Pillow && canBeSwapped) || e is IOnBoardBooster;
    }

    public static bool CanSwap(Element? e1, Element? e2) => e1 != e2 && CanSwap(e1) && CanSwap(e2);

    /// <summary>May the player's hand take it off the board?</summary>
    public static bool CanBeGrabbed(Element? e) => e is { Matchable: null } && CanSwap(e);

    /// <summary>May a magic wand aim at it? Covers that let the wand through answer for what is underneath.</summary>
    public static bool WandActivable(Element? element)
    {
        while (true)
        {
            if (element is null or IOnBoardBooster) return false;
            if (element.Type is ElementType.ColorEgg or ElementType.Pillow or ElementType.Duck) return true;
            // Comes after the eggs, pillows and ducks, which therefore pass even when idle.
            if (element.Type == ElementType.None || element.IsIdle()) return false;
            if (element is GrainTile grain)
            {
                if (grain.IsActive) return true;
            }
            else if (element is ITileElement tile && (tile.CanBeCollectedOnMatch() || tile is IMatchableTileElement))
            {
                return true;
            }
            if (element is ICollectedByGold && element.CanBeCollectedByGoldTiles()) return true;
            if (element.ActivatedByNeighbour() || element.ActivatedByGoldTile()) return true;
            if (element.Matchable is { } matchable && matchable.CanBeMatched()) return true;
            if (element is not ICageAcceptingJumpers || element.PassThru is not { } cover) return false;
            // An empty cover hands over null here, which the first test of the next round turns
            // into false.
            element = cover.GetElementUnderneath();
        }
    }
}
