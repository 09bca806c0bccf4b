using System.Globalization;
using Noxa.Ui;

namespace Noxa;

/// <summary>The strip of icons and amounts that shows what a package holds.</summary>
public sealed class ItemController : Component
{
    public Template LineTemplate = null!;

    /// <summary>Within a line: icons and the amount that they share.</summary>
    public Template GroupTemplate = null!;
    public Template TextTemplate = null!;
    public Template? HighlightedTextTemplate;
    public float SmallItemHeight = 36;
    public float BigItemHeight = 48;

    /// <summary>Icons in a line.</summary>
    public int PerLine = int.MaxValue;

    private readonly List<(GoldProductItem Item, ItemIcon Icon)> shown = [];
    private Transform? line, group;

    public IReadOnlyList<(GoldProductItem Item, ItemIcon Icon)> Shown => shown;

    /// <summary>These are measured in minutes.</summary>
    public static bool IsBig(GoldProductItem item) => ProductHelper.IsImmortalityId(item.Id)
        || ProductHelper.IsBoosterMachineProduct(item.Id) || ProductHelper.IsTimeBoosterMachineProduct(item.Id);

    public void Show(bool isShown) => SceneObject.Active = isShown;

    /// <summary>Adds an icon; only a big one brings its amount along.</summary>
    /// <returns>Whether there is an icon for it.</returns>
    public bool AddElement(GoldProductItem item, bool addAsFeatured)
    {
        if (IconData.Products.GetIcon(Products.instance?.Get(item.Id)?.Name) is not { } template)
        {
            Logger.LogError($"Can't add element for product: {item.Id}");
            return false;
        }
        if (shown.Count % PerLine == 0) (line, group) = (LineTemplate.Instantiate(Transform).Transform, null);
        group ??= GroupTemplate.Instantiate(line).Transform;
        var icon = template.Instantiate(group).GetComponent<ItemIcon>()!;
        var size = icon.ImageSize * (IsBig(item) ? BigItemHeight : SmallItemHeight) / icon.ImageSize.Y;
        icon.Size(size.X, size.Y);
        shown.Add((item, icon));
        if (IsBig(item)) AddText(item, addAsFeatured);
        return true;
    }

    /// <summary>Writes an amount behind the last icon. An amulet wears its own.</summary>
    public void AddText(GoldProductItem item, bool addAsFeatured)
    {
        if (shown.Count == 0) return;
        var place = group ?? line;
        group = null;
        if (item.Id == ProductId.Amulet)
        {
            shown[^1].Icon.SetAmount(item.Amount);
            return;
        }
        var text = ((addAsFeatured ? HighlightedTextTemplate : null) ?? TextTemplate).Instantiate(place).GetComponent<Text>()!;
        text.Value = IsBig(item)
            ? string.Create(Numbers.Format, $"{item.Amount / 60f:0.##}h")
            : string.Create(CultureInfo.InvariantCulture, $"x{item.Amount}");
    }

    /// <summary>Each with its own amount.</summary>
    public void AddAll(IEnumerable<GoldProductItem> items, bool addAsFeatured)
    {
        foreach (var item in items)
            if (AddElement(item, addAsFeatured) && !IsBig(item)) AddText(item, addAsFeatured);
    }
}
