/*
 * Carries an offer to BuyItemConfigurator, which copies most of it to the buy button.
 */
namespace Noxa.StateFlow;

/// <summary>Offers one product for gold.</summary>
public sealed class BuyBoosterByPopup : InteractivePopup, IProductBuyPopup
{
    public ProductId Product { get; set; }

    /// <summary>
    /// How many the button sells; the item frame shows the catalogue's amount instead.
    /// </summary>
    public int Amount { get; set; } = 1;

    public Level Level { get; set; }

    public bool Nightmare { get; set; }

    public string PopupName { get; set; } = "";

    public bool TryToBuyGold { get; set; } = true;

    public bool RunImmediately { get; set; }

    public BuyMode BuyMode { get; set; }
}
