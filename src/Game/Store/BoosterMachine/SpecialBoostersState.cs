namespace Noxa;

/// <summary>What the server wants of the booster machine.</summary>
public enum SpecialBoostersState
{
    Active = 0,

    /// <summary>It runs until the player loses it.</summary>
    DeActiveOnBmLose = 1,

    /// <summary>It stands still, but keeps what it holds.</summary>
    Freeze = 2,

    /// <summary>It forgets everything.</summary>
    Kill = 3,

    /// <summary>It forgets everything and starts anew.</summary>
    Reset = 4,
}

public enum SpecialBoostersStage
{
    /// <summary>The player gathers diamonds.</summary>
    Collect = 0,

    /// <summary>Boosters are drawn, and levels unlock them.</summary>
    Draw = 1,
}

/// <summary>The level from which the machine may draw a booster.</summary>
public readonly record struct SpecialBoosterUnlockLevelDefinition(Level UnlockedAt, SpecialBoosterType SpecialBoosterType,
    ProductId ProductId);
