namespace Noxa.Ui;

/// <summary>Which picture stands for what: the maps of content/data/icons.json.</summary>
public static class IconData
{
    private static readonly JsonNode Data = DataFile.Read("icons");

    public static ProductToIconsMap Products { get; } = new(Data["products"]);

    public static CustomItemsContainer CustomItems { get; } = new(Data["customItems"]);

    public static CustomItemToIconMap CustomItemIcons { get; } = new(Data["customItems"]);

    /// <summary>For maps that belong to a feature.</summary>
    internal static JsonNode Section(string name) => Data[name];
}
