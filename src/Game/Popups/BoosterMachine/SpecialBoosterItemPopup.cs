namespace Noxa.StateFlow;

/// <summary>Tells about a booster of the booster machine.</summary>
public sealed class SpecialBoosterItemPopup : InteractivePopup
{
    public ProductId Product;
    public int Amount;
}
