namespace Noxa;

/// <summary>Parts of the game that not everybody has.</summary>
public enum Feature
{
    None,
    Coins,
    SpecialItems,
    SpecialBoosters,
    NightmareMode,
    OrvioTeam,
}
