/*
 * A neighbouring match makes the bowl ready, SetGeneratingPosition stores a cell for the bonus,
 * and GetGenerationPosition hands that cell over and clears both. Position.INVALID stands for no
 * cell chosen.
 */
namespace Noxa.Switcher;

/// <summary>Gives a stellar field for each match beside it.</summary>
public sealed class MagicBowl(int neededTriggerCount) : Element, IBonusGenerator
{
    public int NeededTriggerCount = neededTriggerCount;

    private bool canBeRemoved;
    private bool readyToGenerate;
    private Position positionToGenerate = Position.INVALID;

    public int CurrentTriggerCount { get; private set; }

    public override bool ActivatedByNeighbour() => true;

    public override bool CanBeRemoved() => canBeRemoved;

    public bool IsReadyToGenerate() => readyToGenerate;

    public bool HasAwaitingGeneration() => positionToGenerate != Position.INVALID;

    public void SetGeneratingPosition(Position p) => positionToGenerate = p;

    public ElementType TypeOfBonusToGenerate() => ElementType.StellarField;

    /// <summary>Hands over the chosen cell: the bonus counts as made.</summary>
    public Position GetGenerationPosition()
    {
        // Changes state despite its name, so call it once for each bonus: a second call returns
        // Position.INVALID and still raises the count.
        var position = positionToGenerate;
        positionToGenerate = Position.INVALID;
        readyToGenerate = false;
        CurrentTriggerCount++;
        // With three needed, the first two handovers leave the bowl in place and the third makes
        // it removable.
        canBeRemoved |= CurrentTriggerCount >= NeededTriggerCount;
        return position;
    }

    /// <summary>
    /// Only a flag: several matches before the handover make one bonus.
    /// </summary>
    protected override void OnNeighbourMatched(List<Element> neighbours) => readyToGenerate = true;
}
