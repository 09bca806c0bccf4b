using System.Globalization;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Shows the icon of a product wherever one belongs.</summary>
public sealed class ItemSpawner : Component
{
    /// <summary>Shown from the start, unless somebody sets the spawner up before.</summary>
    public string StaticName = "";

    public ItemIcon.Type ImageVersion;

    /// <summary>Holds the icon; the spawner's own rectangle unless another is set.</summary>
    public SceneObject? IconHolder;

    /// <summary>Writes the amount beside the icon.</summary>
    public Text? IconAmount;

    /// <summary>Takes the place of a picture that is missing.</summary>
    public Template? FallbackImage;

    private bool explicitlyConfigured;

    /// <summary>Without an item the spawner is not there.</summary>
    public void Show(RewardItem? item)
    {
        SceneObject.Active = item is not null;
        if (item is not null) SpawnIconByProductId(item.Item, item.Amount);
    }

    public void SpawnIconByProductId(ProductId id, int amount) => SpawnIconByName(Products.instance?.Get(id)?.Name, amount);

    /// <param name="name">The product's inner name.</param>
    /// <param name="amount">Written on the icon; −1 for none.</param>
    public void SpawnIconByName(string? name, int amount)
    {
        explicitlyConfigured = true;
        FindHolder();
        SceneObjectUtil.DestroyAllChildren(IconHolder!.Transform);
        if (FindTemplate(name) is not { } template) return;

        var icon = template.Instantiate(IconHolder.Transform);
        if (icon.GetComponent<ItemIcon>() is { } shown)
        {
            shown.IconType = ImageVersion;
            if (amount >= 0) shown.SetAmount(amount);
        }
        if (IconAmount.IsAlive()) IconAmount.Value = "x" + amount.ToString(CultureInfo.InvariantCulture);
    }

    public bool HasIcon(ProductId id) => Ui.IconData.Products.GetIcon(Products.instance?.Get(id)?.Name) is not null;

    protected override void Awake() => FindHolder();

    protected override void Start()
    {
        if (StaticName.Length > 0 && !explicitlyConfigured) SpawnIconByName(StaticName, -1);
    }

    private Template? FindTemplate(string? name)
    {
        if (Ui.IconData.Products.GetIcon(name) is { } found) return found;
        if (FallbackImage is not null) Logger.LogWarning($"Item spawner use a fallback image! - {FallbackImage.Name} instead of {name}");
        else Logger.LogError($"Item spawner cannot find requested icon - {name}, no fallback provided, showing nothing");
        return FallbackImage;
    }

    private void FindHolder()
    {
        if (IconHolder.IsAlive()) return;
        var holder = Make<RectTransform>("_holder").Fill();
        holder.SetParent(Transform, keepWorldPlace: false);
        IconHolder = holder.SceneObject;
    }
}
