/*
 * Keeps two flags that only ever go up: BoosterMatched makes the booster ready, and
 * BoosterActivated makes it removable. Neither method checks the other, so the order is up to the
 * caller.
 */
namespace Noxa.Switcher;

/// <summary>A booster that lies among the pieces and fires when the player swaps it.</summary>
public abstract class OnBoardBooster : Element, IOnBoardBooster
{
    private bool canBeRemoved;
    private bool canBeActivated;

    public bool WasSpawnedOnStart { get; private set; }

    public override bool CanBeRemoved() => canBeRemoved;

    public virtual void SpawnedOnStart() => WasSpawnedOnStart = true;

    public virtual bool DefaultActivationMechanicIsDisabled() => false;

    public virtual void BoosterActivated() => canBeRemoved = true;

    public virtual void BoosterMatched() => canBeActivated = true;

    public virtual int GetAmount() => 1;

    /// <summary>
    /// A subclass that doesn't override this answers None.
    /// </summary>
    public virtual BoosterType GetBoosterType() => BoosterType.None;

    public virtual bool IsReady() => canBeActivated;
}
