/*
 * Names the blockers worn down by gold and sets how many hits each takes, one by default. The base
 * GoldHitElement does the counting, one per tile, and ActivatedByGoldTile tells whether a blocker
 * still takes gold.
 */
namespace Noxa.Switcher;

/// <summary>Counts every gold tile that reaches its cell, also where gold already lies.</summary>
public abstract class GoldHitBlocker(float hits = 1) : GoldHitElement(hits), INotifyGoldTileActivationEvenIfAlreadyCreated;

/// <summary>Feels gold only until it has had enough.</summary>
public abstract class ShyGoldHitBlocker : GoldHitBlocker
{
    /// <summary>
    /// Shy blockers need one hit, so the first gold tile already turns this off.
    /// </summary>
    public override bool ActivatedByGoldTile() => !CanBeRemoved();
}

public sealed class Acorn : GoldHitBlocker;

public sealed class Balloon : GoldHitBlocker;

public sealed class ChristmasSock : GoldHitBlocker;

public sealed class Coconut : GoldHitBlocker;

public sealed class FallingHeart() : GoldHitBlocker(2);

/// <summary>
/// An order with 0 gets 3 hits; any other number is used as it is, so 5 stays 5.
/// </summary>
public sealed class FallingStar(int hits) : GoldHitBlocker(hits == 0 ? 3 : hits);

public sealed class Koala : GoldHitBlocker;

public sealed class MagicCard : GoldHitBlocker;

public sealed class MapleSyrup : ShyGoldHitBlocker;

public sealed class PerfumeBottle : GoldHitBlocker;

public sealed class PinkDragon : GoldHitBlocker;

public sealed class Pruner : GoldHitBlocker;

public sealed class PumpkinChainCollectible : ShyGoldHitBlocker;

public sealed class SmallGhost : GoldHitBlocker;

public sealed class TakeawayCoffee : ShyGoldHitBlocker;
