namespace Noxa;

/// <summary>What amulets and the booster machine do for the attempt.</summary>
public sealed partial class Game
{
    /// <summary>An amulet acts on this attempt.</summary>
    public bool AmuletActive { get; private set; }

    /// <summary>Moves that it has brought.</summary>
    public int AmuletMoves { get; private set; }

    /// <summary>The booster machine acts on this attempt.</summary>
    public bool SpecialBoostersActive { get; private set; }

    public int SpecialBoostersAmount { get; private set; }

    /// <summary>What the booster machine brings onto the board.</summary>
    public IEnumerable<SpecialBoosterDefinition> UnlockedBoosters =>
        designersBoosters ?? (specialBoosters.IsActive(CurrentLevel, IsNightmare) ? specialBoosters.UnlockedBoosters : []);

    /// <summary>Losing the level costs the player an amulet.</summary>
    public bool CanLoseAmulet => amuletBoosters.GetLostItem() is not null;

    public bool CanLoseSpecialBooster { get; private set; }

    public bool CanLoseTimeBMConfiguration { get; private set; }

    /// <summary>The machine runs for a time, and some of it is left.</summary>
    public bool IsTimeSpecialBoosterMachineActive { get; private set; }

    public bool IsTimeBoosterMachineEnabled { get; private set; }

    public bool HasSpecialBoosters() => SpecialBoostersActive && SpecialBoostersAmount > 0;

    public void SetupAmulet(int amuletMoves) => (AmuletMoves, AmuletActive) = (amuletMoves, amuletMoves > 0);

    public void SetupSpecialBoosters(IReadOnlyCollection<SpecialBoosterDefinition> boosters) =>
        (SpecialBoostersAmount, SpecialBoostersActive) = (boosters.Count, boosters.Count > 0);

    /// <returns>The moves that it brings.</returns>
    private int PutOnAmulet()
    {
        if (IsNightmare || !amuletBoosters.IsActiveOn(CurrentLevel)) return 0;
        AmuletActive = true;
        if (amuletBoosters.GetBestByType(AmuletBoosterManager.AmuletBoosterType.MoveBooster) is { } amulet)
            AmuletMoves = amuletBoosters.GetAmount(amulet.GetId());
        amuletBoosters.LevelStart();
        return AmuletMoves;
    }

    private void StartBoosterMachine()
    {
        if (!specialBoosters.IsActive(CurrentLevel, IsNightmare)) return;
        SpecialBoostersActive = true;
        SpecialBoostersAmount = specialBoosters.UnlockedBoostersAmount;
        specialBoosters.LevelStart();
        CanLoseSpecialBooster = specialBoosters.CanLoseSpecialBooster;
        CanLoseTimeBMConfiguration = specialBoosters.CanLoseTimeBMConfiguration;
        IsTimeBoosterMachineEnabled = specialBoosters.TimeBoosterMachineActive();
        IsTimeSpecialBoosterMachineActive = IsTimeBoosterMachineEnabled && specialBoosters.SecondsToEndOfBM > 0;
        if (!specialBoosters.CanDrawBoosters()) return;
        if (IsTimeBoosterMachineEnabled)
            tracking.SpecialBoostersStartGameWithTimeBoosterMachine(SpecialBoostersAmount, CurrentLevel, specialBoosters.IsBMRestored);
        else
            tracking.SpecialBoostersStartGameWithBoosterMachine(SpecialBoostersAmount, CurrentLevel, specialBoosters.IsBMRestored);
    }

    /// <summary>The next attempt starts clean.</summary>
    private void ForgetBoosters()
    {
        CanLoseLife = false;
        if (!IsLevelEditor) designersBoosters = null;
        SetupAmulet(0);
        SetupSpecialBoosters([]);
        CanLoseSpecialBooster = CanLoseTimeBMConfiguration = IsTimeSpecialBoosterMachineActive = IsTimeBoosterMachineEnabled = false;
    }
}
