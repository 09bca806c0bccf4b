namespace Noxa.Switcher;

/// <summary>Lies on a piece and is collected with it, by a match or by gold.</summary>
public abstract class Treasure : MatchedCage, ICollectedByGold
{
    public override ElementType GetIntakeType() => ElementType.Pillow;

    public override bool ShouldUncage() => false;

    public override bool IsBlockingPosition() => false;

    public override bool CanCageHaveGoldTileFromMixture() => true;

    public override bool CanCageHaveGoldTileFromColorFeathers() => true;

    public override bool CanCageBeTargetedByColorFeathers() => true;

    public override bool CanBeSwaped() => true;

    public override bool ShouldNotifyNeighboursOnMatch() => true;

    public override bool CanEatOtherPillows() => true;

    public Element? GetCollectedElement() => ElementInCage;

    public ElementColor GetColor() => ElementInCage?.Color ?? ElementColor.None;
}

public sealed class Coin : Treasure, ICollectedToBoard
{
    public void CollectedToBoard()
    {
    }
}

/// <summary>Diamonds and everything else that is found on pieces.</summary>
public sealed class Diamond : Treasure;
