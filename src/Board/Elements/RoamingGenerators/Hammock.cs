/*
 * Climbs as a yoyo does, but puts a generation between reaching the edge and leaving. OnEdge makes
 * the generation ready, and Generated closes it and then permits removal.
 */
namespace Noxa.Switcher;

/// <summary>Rolled up to the top it drops its koala.</summary>
public sealed class Hammock : YoyoBase, IStateGenerator
{
    private bool isAtTop;

    public GenerationState Generation { get; } = new(ElementType.Koala, limit: 1);

    public override bool ActivatedByNeighbour() => !isAtTop;

    /// <summary>
    /// Does not call the base, which would make it removable before the koala is out.
    /// </summary>
    public override void OnEdge()
    {
        isAtTop = true;
        Generation.Ready = true;
    }

    void IGenerator.Generated()
    {
        Generation.Completed();
        // Calls the base version on purpose; the override would make the generation ready again
        // and not permit removal.
        base.OnEdge();
    }

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) => Activate();
}
