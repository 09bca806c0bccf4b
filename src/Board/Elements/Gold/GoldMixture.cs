/*
 * An element that arms itself when a match touches it and then reports itself ready until
 * WasActivated(true) arrives. From then on it can be removed.
 */
namespace Noxa.Switcher;

/// <summary>Gilds the whole board once a match has touched it.</summary>
public sealed class GoldMixture : Element, IDelayedGoldTileGenerator
{
    private bool isReadyToActivate;

    public bool Activated { get; private set; }

    public override bool ActivatedByNeighbour() => true;

    public override bool CanBeRemoved() => Activated;

    public bool IsReadyToActivate() => isReadyToActivate && !Activated;

    public void WasActivated(bool status) => Activated = status;

    public bool CanHaveGoldTileWhenActivated() => isReadyToActivate;

    public Direction GetDirectionToGenerate() => Direction.None;

    public List<Direction>? GetAllowedDirections() => null;

    public void SetAllowedDirections(List<Direction> directions)
    {
    }

    /// <summary>
    /// An empty list does not arm it, and once armed it stays so.
    /// </summary>
    protected override void OnNeighbourMatched(List<Element> neighbours) => isReadyToActivate |= neighbours.Count > 0;
}
