/*
 * Adds products to the player's inventory and lists what is in it. Configure needs both instances
 * that CanConfigure asks for; it fills the dropdown, subscribes to the inventory and draws the
 * list. After that OnUpdated redraws the rows, so Add and the Remove keys don't refresh anything
 * themselves.
 */
using System.Text.RegularExpressions;
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

public sealed class DebugInventoryPopupConfigurator : PopupConfigurator, IDebugSection
{
    private readonly InputField Id = Entry("1"), Amount = Entry("1");
    private readonly Dropdown ProductsDropdown = Pick();
    private readonly Stack ListRoot = Column(10);

    protected override bool CanConfigure => PlayerInventory.instance is not null && Products.instance is not null;

    public Node[] Furnish() => [ProductsDropdown, Labelled("Product id", Id), Labelled("Amount", Amount), Deed("Add", Add), ListRoot];

    /// <summary>
    /// Configure writes the options as "(12) Name", and the first run of digits is taken. The id
    /// must therefore stay in front of the name, which may hold digits, too.
    /// </summary>
    public void ChangeProduct(int selectedIndex) => Id.Value = Regex.Match(ProductsDropdown.Options[selectedIndex], @"\d+").Value;

    public void Add()
    {
        var product = Products.instance!.Get(new ProductId(Number(Id))) ?? throw new DebugRefusal($"There is no product {Id.Value}.");
        PlayerInventory.instance!.AddItem(product, Number(Amount));
    }

    protected override void Configure(object? action)
    {
        var products = Products.instance!;
        var inventory = PlayerInventory.instance!;
        inventory.OnUpdated += OnInventoryUpdated;
        // Without this the inventory would go on calling a destroyed panel.
        UntilDestroyed(() => inventory.OnUpdated -= OnInventoryUpdated);
        ProductsDropdown.SetOptions(products.AllProducts.Select(id => $"({id.Id}) {products.Get(id)?.Name}"));
        ProductsDropdown.OnValueChanged = ChangeProduct;
        // Draws the first list; the handler ignores which product it is given.
        OnInventoryUpdated(ProductId.Invalid);
    }

    private static Stack ItemRow(InventoryItem item)
    {
        var icon = Make<ProductIcon>("Icon").Size(64, 64);
        // The icon gets the amount for the amulet alone, and 0 for other products.
        icon.SetIcon(item.Product, item.Product == ProductId.Amulet ? item.Amount : 0);
        var remover = new RemoveItemButton { Item = item.Product };
        string name = Products.instance!.Get(item.Product)?.Name ?? $"{item.Product.Id}";
        return Row(10, icon, Note($"{name}\nAmount: {item.Amount}"), Deed("Remove", remover.RemoveItem).With(remover).Width(150));
    }

    private void OnInventoryUpdated(ProductId product) => ListRoot.Refill(PlayerInventory.instance!.AllItems.Select(ItemRow));
}
