namespace Noxa.Design;

/// <summary>What a theme changes.</summary>
public enum ReplaceType
{
    Image = 1,
    Object = 2,
    TextColor = 3,
}

/// <summary>How the parts of a popup look in each theme: a table of content/data/themes.json.</summary>
public sealed class ThemeConfigurator
{
    private const string DefaultSkin = "default";

    private readonly Dictionary<string, CategoryMapping> Categories;

    private ThemeConfigurator(JsonNode data) =>
        Categories =
            data.Members.ToDictionary(member => member.Key, member => new CategoryMapping(member.Value), StringComparer.OrdinalIgnoreCase);

    public static ThemeConfigurator Shipped { get; } = new(Ui.DataFile.Read("themes"));

    /// <exception cref="KeyNotFoundException">There is no such category.</exception>
    public CategoryMapping GetCategoryMapping(string category) => Categories[category];

    /// <param name="ImageSprite">For images; none hides them.</param>
    /// <param name="Color">For texts.</param>
    public sealed record ObjectMapping(string SkinName, Sprite? ImageSprite, Color Color);

    public sealed class CategoryMapping
    {
        private readonly Dictionary<string, string> skins;

        internal CategoryMapping(JsonNode data)
        {
            skins = data.Members.ToDictionary(member => member.Key, member => member.Value.AsText, StringComparer.OrdinalIgnoreCase);
            ReplaceType = skins.Values.All(value => value.StartsWith('#')) ? ReplaceType.TextColor : ReplaceType.Image;
        }

        public ReplaceType ReplaceType { get; }

        /// <summary>A skin that isn't there looks as the default one.</summary>
        public ObjectMapping? GetVariant(string variant)
        {
            if (!skins.TryGetValue(variant, out string? look))
            {
                Logger.Log("Using fallback for variant: " + variant);
                if (!skins.TryGetValue(DefaultSkin, out look)) return null;
            }
            return ReplaceType == ReplaceType.TextColor
                ? new ObjectMapping(variant, null, Color.Parse(look))
                : new ObjectMapping(variant, look == "" ? null : Ui.Art.Find(look), Color.White);
        }
    }
}
