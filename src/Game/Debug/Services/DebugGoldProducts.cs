/*
 * Offers the catalogue's packages in a list and keeps the chosen one in buyer, which the Buy
 * button works with.
 */
using Noxa.StateFlow;
using static Noxa.DebugWidgets;

namespace Noxa;

/// <summary>Buys any package of the catalogue, whatever the shops show.</summary>
public sealed class DebugGoldProducts : Component, IDebugSection
{
    private readonly GoldProductButtonController buyer = new() { OnPurchase = ActionTemplates.BuyGold };

    public Node[] Furnish()
    {
        GoldProduct[] packages = [.. GoldProducts.instance?.AllProducts.Select(id => GoldProducts.instance.Get(id)!) ?? []];
        if (packages.Length == 0) return [Note("None.")];
        // The button needs a product even if the tester never touches the list.
        buyer.Product = packages[0].Id;
        var choice = Pick(packages.Select(package => $"{package.Name}, {package.Price}"));
        // The list is made from the same array, so its index fits packages.
        choice.OnValueChanged += index => buyer.Product = packages[index].Id;
        var look = new DebugButton { Group = DebugButton.DebugButtonGroup.GOLD, HideOnNoAction = false, IsDrastic = true };
        return [choice, Key("Buy", look).With(buyer).Does(() => this.ClosePanel())];
    }
}
