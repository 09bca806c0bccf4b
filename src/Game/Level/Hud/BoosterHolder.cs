using Noxa.Switcher;

namespace Noxa;

/// <summary>What a booster button of the level does.</summary>
public sealed class BoosterHolder : DataAsset
{
    public BoosterType BoosterType;

    /// <summary>Used up with each use.</summary>
    public ProductId Product = ProductId.Invalid;

    /// <summary>The player chooses its target on the board.</summary>
    public bool IsSelectable;
}
