/*
 * Plays the part of OnBoardBooster for a booster that is a cage, so it keeps its own flags for
 * ready and removable. To the match rules it shows the colour and type of the piece it holds. A
 * match makes it ready, and BoosterActivated then lets it be removed.
 */
namespace Noxa.Switcher;

/// <summary>Stands over a piece and is matched with it; then it hits the target that helps most.</summary>
public class WandBooster : CageElement, IOnBoardBooster, IMatchable, IBoosterActivableBooster, ICollectedByGold
{
    private bool canBeRemoved;
    private bool boosterMatched;

    public bool WasSpawnedOnStart { get; private set; }

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool IsBlockingPosition() => false;

    public override bool CanCageHaveGoldTileFromMixture() => true;

    public override bool CanCageHaveGoldTileFromColorFeathers() => true;

    public void SpawnedOnStart() => WasSpawnedOnStart = true;

    /// <summary>A swap alone doesn't fire it.</summary>
    public bool DefaultActivationMechanicIsDisabled() => true;

    public void BoosterActivated() => canBeRemoved = true;

    public void BoosterMatched() => boosterMatched = true;

    public virtual int GetAmount() => 1;

    public BoosterType GetBoosterType() => BoosterType.Wand;

    public bool IsReady() => boosterMatched;

    public bool CanBeActivatedByBoosters() => true;

    /// <summary>
    /// Raises the same flag as BoosterMatched, so either call is enough to make IsReady true.
    /// </summary>
    public void Matched() => boosterMatched = true;

    public bool CanBeMatched() => true;

    public bool CanBeSwaped() => true;

    public bool ShouldNotifyNeighboursOnMatch() => true;

    /// <summary>
    /// Read from the held piece at each call, so it follows a change of piece or colour. An empty
    /// cage gives None.
    /// </summary>
    public ElementColor GetElementColor() => ElementInCage?.Color ?? ElementColor.None;

    public ElementType GetElementType() => ElementInCage?.Type ?? ElementType.None;

    public bool ShouldBlockTileOnMatch() => false;

    public bool CanEatOtherPillows() => false;

    public Element? GetCollectedElement() => ElementInCage;

    public ElementColor GetColor() => GetElementColor();
}

/// <summary>Hits three targets, one after the other.</summary>
public sealed class TrippleWandBooster : WandBooster
{
    /// <summary>
    /// GetBoosterType isn't virtual and still answers Wand here, so code that goes by booster type
    /// must read the amount to get all three hits.
    /// </summary>
    public override int GetAmount() => 3;
}
