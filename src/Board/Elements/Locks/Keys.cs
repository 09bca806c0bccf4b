/*
 * Elements that open a lock elsewhere by reporting IsUnlocked. In each of them this is the same
 * condition that allows removal, so a key counts as unlocked from the moment it may leave the
 * board. Most take their counting from a base class; FrozenStar counts matches itself and
 * ChocolateTile waits to be collected.
 */
namespace Noxa.Switcher;

public sealed class Blackberry : MatchHitElement, IDependencyKey
{
    public bool IsUnlocked() => CanBeRemoved();
}

public sealed class MiniGolfBall : GoldHitElement, IDependencyKey
{
    public bool IsUnlocked() => CanBeRemoved();
}

/// <summary>Filled by gold tiles.</summary>
public sealed class LemonJuiceCup(int triggerCount) : GoldHitElement(triggerCount), IDependencyKey
{
    /// <summary>
    /// A full cup takes no more gold.
    /// </summary>
    public override bool ActivatedByGoldTile() => !CanBeRemoved();

    public bool IsUnlocked() => CanBeRemoved();
}

/// <summary>Filled with milk by gold tiles.</summary>
public sealed class Bottle(int triggerCount) : GoldHitElement(triggerCount), IDependencyKey
{
    public int NeededTriggerCount => triggerCount;

    /// <summary>
    /// The cast drops any fraction, so a partly earned step is not shown.
    /// </summary>
    public int CurrentTriggerCount => (int)TriggerCount.Current;

    public override bool ActivatedByGoldTile() => !CanBeRemoved();

    public bool IsUnlocked() => CanBeRemoved();
}

public sealed class FrozenStar : Element, IDependencyKey
{
    private const int neededTriggerCount = 3;

    public int TriggerCount { get; private set; }

    public override bool CanBeRemoved() => TriggerCount >= neededTriggerCount;

    public override bool ActivatedByNeighbour() => true;

    public bool IsUnlocked() => CanBeRemoved();

    /// <summary>
    /// One match call adds one, however many neighbours are in the list; the third call unlocks the
    /// star.
    /// </summary>
    protected override void OnNeighbourMatched(List<Element> neighbours) => TriggerCount++;
}

public sealed class MagicKey(int neededTriggerCount) : GoldHitElement(neededTriggerCount), IDependencyKey
{
    public int NeededTriggerCount => neededTriggerCount;

    public bool IsUnlocked() => CanBeRemoved();
}

/// <summary>Once all of it is eaten the monster opens its mouth for good.</summary>
public sealed class ChocolateTile : FloorTile, IDependencyKey
{
    /// <summary>
    /// Never reset, so the tile stays unlocked once TileCollected has run.
    /// </summary>
    private bool isCollected;

    public override bool CanBeRemoved() => isCollected;

    public bool IsUnlocked() => isCollected;

    public override void TileCollected() => isCollected = true;
}
