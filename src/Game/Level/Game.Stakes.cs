namespace Noxa;

public sealed partial class Game
{
    /// <summary>The attempt has taken a life, which only a win gives back.</summary>
    public bool CanLoseLife { get; private set; }

    /// <summary>What the player loses by giving up the attempt.</summary>
    /// <param name="specialItems">The event's items collected in it.</param>
    public IEnumerable<Stake> FindStakes(int specialItems)
    {
        // It is over, and what it has cost is gone.
        if (outcome is not null) yield break;
        if (CanLoseLife) yield return Stake.Life;
        if (CanLoseSpecialBooster)
            yield return IsTimeSpecialBoosterMachineActive ? Stake.MachineBoosters : Stake.Machine(IsTimeBoosterMachineEnabled);
        if (CanLoseAmulet && amuletBoosters.GetBestByType(AmuletBoosterManager.AmuletBoosterType.MoveBooster) is { } amulet)
            yield return Stake.Amulet(amulet, amuletBoosters.GetAmount(amulet.GetId()));
        if (HasSpecialItems && specialItems > 0) yield return Stake.Items(SpecialItemIcon, specialItems);
    }
}
