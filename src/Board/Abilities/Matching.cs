namespace Noxa.Switcher;

/// <summary>Takes part in matches like a piece.</summary>
public interface IMatchable
{
    void Matched();

    bool CanBeMatched();

    bool CanBeSwaped();

    bool ShouldNotifyNeighboursOnMatch();

    ElementColor GetElementColor();

    ElementType GetElementType();

    bool ShouldBlockTileOnMatch();

    bool CanEatOtherPillows();
}
