namespace Noxa;

public interface IAmuletBooster
{
    ProductId GetId();

    AmuletBoosterManager.AmuletBoosterType GetItemType();

    /// <summary>Whether a lost level takes it.</summary>
    bool IsRemovable();

    string GetName();

    TranslationKey GetLostTranslationKey();
}

/// <summary>An item that helps in the player's newest level for as long as they win.</summary>
public sealed record AmuletBooster(
    ProductId ProductId, AmuletBoosterManager.AmuletBoosterType Type, string Name, bool Removable,
    TranslationKey LostTranslationKey) : IAmuletBooster
{
    public ProductId GetId() => ProductId;

    public AmuletBoosterManager.AmuletBoosterType GetItemType() => Type;

    public bool IsRemovable() => Removable;

    public string GetName() => Name;

    public TranslationKey GetLostTranslationKey() => LostTranslationKey;
}
