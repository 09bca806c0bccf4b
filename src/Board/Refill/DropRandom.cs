namespace Noxa.Switcher;

/// <summary>Something of the level's own, once in every block of so many refills, at a random place of the block.</summary>
public sealed class DropRandom(Random random, PresetDrop drop, int changeUponMovesLeft) : IDrop
{
    private int counter = -1;
    private int nextSpawnAt;
    private bool shouldChange;

    public void Update()
    {
        counter++;
        int block = drop.AdditionalParam;
        if (block > 0 && counter % block == 0) nextSpawnAt = random.Next(counter, counter + block);
    }

    public bool CanDrop() => counter == nextSpawnAt && (drop.MaxDrops == 0 || counter < drop.MaxDrops);

    public ElementType GetDropType() => drop.Type;

    public ElementColor GetDropColor() => drop.Color;

    public void MovesLeft(int moves)
    {
        if (changeUponMovesLeft > 0) shouldChange = moves == changeUponMovesLeft;
    }

    public bool ShouldChange() => shouldChange;

    public void Dropped()
    {
    }
}
