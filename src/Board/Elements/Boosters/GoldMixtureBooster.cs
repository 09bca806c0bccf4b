/*
 * Answers the match rules as a piece that can be swapped and matched but has no colour. Matched
 * does nothing; being ready and being removable are kept in OnBoardBooster.
 */
namespace Noxa.Switcher;

/// <summary>Gilds the whole board.</summary>
public sealed class GoldMixtureBooster : OnBoardBooster, IMatchable, IOnBoardImmediateBooster
{
    public override BoosterType GetBoosterType() => BoosterType.GoldMixture;

    public void Matched()
    {
    }

    public bool CanBeMatched() => true;

    public bool CanBeSwaped() => true;

    public bool ShouldNotifyNeighboursOnMatch() => false;

    public ElementColor GetElementColor() => ElementColor.None;

    public ElementType GetElementType() => Type;

    public bool ShouldBlockTileOnMatch() => false;

    public bool CanEatOtherPillows() => false;
}
