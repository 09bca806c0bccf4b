namespace Noxa.Switcher;

/// <summary>A bonus made in a step, and the id of who made it.</summary>
public record struct BonusCreationData(int CreatorId, BonusElement Bonus)
{
    public const int None = -1;
}
