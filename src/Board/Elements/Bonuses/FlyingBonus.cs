namespace Noxa.Switcher;

/// <summary>A bonus that flies out once the board has settled, and leaves afterwards.</summary>
public abstract class FlyingBonus : BonusElement
{
    private bool canBeRemoved;

    public void MarkToRemove() => canBeRemoved = true;

    public override bool CanBeRemoved() => canBeRemoved;
}

public sealed class ColorFeathers : FlyingBonus;

public sealed class StellarCircle : FlyingBonus, IOnBoardBonusBooster
{
    public BoosterType GetBoosterType() => BoosterType.StellarCircle;
}

public sealed class MeteorCircle : FlyingBonus, IOnBoardBonusBooster
{
    public BoosterType GetBoosterType() => BoosterType.MeteorCircle;
}
