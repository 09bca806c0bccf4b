/*
 * Uses playerMoved as a token: a player's move grants it, and threading and starting each spend
 * it, so one move can't do both. Finish runs whether generation succeeded or broke, and the
 * machine must then be threaded again.
 */
namespace Noxa.Switcher;

/// <summary>Threaded by gold in one move, started by a match in a later one.</summary>
public sealed class SewingMachine(int objectsToGenerate)
    : BigHitGenerator(Shapes.Square, new(ElementType.Scarf, objectsToGenerate)), IStateGenerator, INotifyAboutGenerationBroke,
    INotifyGoldTileActivationEvenIfAlreadyCreated
{
    private bool isThreaded;
    private bool playerMoved;

    public override bool ActivatedByGoldTile() => !isThreaded;

    public override bool ActivatedByNeighbour() => isThreaded && !Generation.Ready;

    public void NotifyGenerationBroke() => Finish();

    void IGenerator.Generated() => Finish();

    protected override void OnPlayerMoved() => playerMoved = true;

    protected override void OnGoldTileCreated()
    {
        // Gold before the first player move, or in the move that started the last generation,
        // threads nothing.
        if (isThreaded || !playerMoved) return;
        isThreaded = true;
        playerMoved = false;
    }

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
        if (!isThreaded || !playerMoved) return;
        Generation.Ready = true;
        playerMoved = false;
    }

    private void Finish()
    {
        Generation.Completed();
        isThreaded = false;
    }
}
