using Noxa.Switcher;

namespace Noxa;

/// <summary>How a booster is shown when it strikes.</summary>
/// <param name="Type">The booster.</param>
/// <param name="Drawing">Plays "cast".</param>
/// <param name="BlockUntilProgress">From this share of the motion on it acts on the board.</param>
/// <param name="ActivationClip">Sounds with the motion.</param>
/// <param name="Cells">How many cells it is wide.</param>
public sealed record BoosterData(BoosterType Type, string Drawing, float BlockUntilProgress, string ActivationClip, float Cells)
{
    /// <summary>Repeats while the booster is aimed; one that needs no target has none.</summary>
    public string? CursorClip { get; init; }

    /// <summary>Follows the strike, so that the figure is whole again when it is next seen.</summary>
    public string IdleAnimation { get; init; } = "idle";
}
