using Noxa.Design;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Shows a booster of the machine: its icon and amount, an empty slot, or a lock with the level that opens it.</summary>
public sealed class SpecialBoosterElementSpawner : Component
{
    private const int BoosterFrame = 1, EmptyFrame = 2;

    /// <summary>Shown from the start, unless somebody sets the spawner up before.</summary>
    public SpecialBoosterType StaticType;

    public ItemIcon.Type ImageVersion;

    /// <summary>Holds the icon; the spawner's own rectangle unless another is set.</summary>
    public SceneObject? IconHolder;

    /// <summary>Writes the amount beside the icon, which then wears none itself.</summary>
    public Text? IconAmount;

    public SceneObject[] Locked = [];

    /// <summary>"{0}" is the level.</summary>
    public LocalizedText? LockedText;

    public MaterialSwapper? MaterialSwapper;
    public PopupFrameCustomizer? FrameCustomizer;
    public Template? FallbackImage;

    /// <summary>The machine that runs for a time knows no locks.</summary>
    public bool IsTimeBM;

    private bool explicitlyConfigured;

    public static bool HasIcon(SpecialBoosterType type) => SpecialBoostersToIconsMap.Shipped.GetIcon(type) is not null;

    /// <param name="type">The booster.</param>
    /// <param name="amount">−1 for none.</param>
    public void SpawnIconByType(SpecialBoosterType type, int amount)
    {
        explicitlyConfigured = true;
        if (!IconHolder.IsAlive())
        {
            var holder = Make<RectTransform>("_holder").Fill();
            holder.SetParent(Transform, keepWorldPlace: false);
            IconHolder = holder.SceneObject;
        }
        SceneObjectUtil.DestroyAllChildren(IconHolder.Transform);
        if (FindTemplate(type) is not { } template) return;
        if (template.Instantiate(IconHolder.Transform).GetComponent<ItemIcon>() is { } icon)
        {
            icon.IconType = ImageVersion;
            if (amount >= 0 && IconAmount is null) icon.SetAmount(amount);
        }
        bool isEmpty = type == SpecialBoosterType.EmptySlot;
        if (IconAmount.IsAlive())
            (IconAmount.Value, IconAmount.SceneObject.Active) = (amount >= 0 ? $"x{amount}" : IconAmount.Value, !isEmpty);
        if (!FrameCustomizer.IsAlive()) return;
        FrameCustomizer.Current = isEmpty ? EmptyFrame : BoosterFrame;
        FrameCustomizer.UpdateVisibility();
    }

    /// <summary>A single one needs no number.</summary>
    public void Configure(SpecialBoosterDefinition definition)
    {
        SpawnIconByType(definition.Type, definition.Amount > 1 ? definition.Amount : -1);
        if (SpecialBoosters.instance is not { } machine) return;
        var product = Products.instance?.Get(SpecialBoostersMap.GetIdFromType(definition.Type));
        bool isLocked = product is not null && !IsTimeBM && !machine.IsBoosterUnlocked(definition.Type);
        foreach (var sign in Locked) sign.Active = isLocked;
        if (MaterialSwapper.IsAlive()) MaterialSwapper.Swap(isLocked);
        if (!LockedText.IsAlive()) return;
        LockedText.SceneObject.Active = isLocked;
        if (product is not null) LockedText.Say(null, $"{product.Level.ToInt()}");
    }

    protected override void Start()
    {
        if (StaticType != SpecialBoosterType.Unknown && !explicitlyConfigured) SpawnIconByType(StaticType, -1);
    }

    private Template? FindTemplate(SpecialBoosterType type)
    {
        if (SpecialBoostersToIconsMap.Shipped.GetIcon(type) is { } found) return found;
        if (FallbackImage is not null)
            Logger.LogWarning($"SB Element spawner use a fallback image! - {FallbackImage.Name} instead of {type}");
        else Logger.LogError($"SB Element spawner cannot find requested icon - {type}, no fallback provided, showing nothing");
        return FallbackImage;
    }
}
