/*
 * Counts refills with Update and offers a booster once the count reaches next, until Dropped uses
 * one up and sets the next mark.
 */
namespace Noxa.Switcher;

/// <summary>Brings the boosters that had no place on the starting board, one in about so many refills.</summary>
public sealed class BoosterDrop(Random random, ElementType boosterType, ElementColor boosterColor, int amountToSpawn, int rate) : IDrop
{
    private int current;
    private int next = rate + random.Next(0, rate);
    private int dropCount = 1;

    public int AmountToSpawn { get; private set; } = amountToSpawn;

    public void IncreaseAmount(int amount) => AmountToSpawn += amount;

    public void Update() => current++;

    public bool CanDrop() => current >= next && AmountToSpawn > 0;

    public ElementType GetDropType() => boosterType;

    public ElementColor GetDropColor() => boosterColor;

    public void MovesLeft(int moves)
    {
    }

    public bool ShouldChange() => false;

    public void Dropped()
    {
        dropCount++;
        AmountToSpawn--;
        // Marks are counted from the start, not from the last drop: with a rate of 10 the first
        // lies in 10 to 19, the second in 20 to 29.
        next = random.Next(0, rate) + dropCount * rate;
    }
}
