/*
 * Turns a theme name into a look for the component beside it. Setting CurrentTheme stores the name
 * and runs SetTheme, which looks up Category in the table and then either colours the text or
 * swaps the image's sprite.
 */
namespace Noxa.Design;

/// <summary>Lets the image or text beside it follow a theme.</summary>
public sealed class ThemeSelector : Component
{
    private string currentTheme = "Default";

    /// <summary>The popup's table unless it has one of its own.</summary>
    public ThemeConfigurator? ThemeConfigurator;

    public string Category = "";

    public string CurrentTheme
    {
        get => currentTheme;
        set
        {
            currentTheme = value;
            SetTheme();
        }
    }

    public void SetTheme()
    {
        if (ThemeConfigurator is null)
        {
            Logger.Log("Missing theme configurator - skip theme change");
            return;
        }
        // Throws if the table has no such category, so Category must be set before a theme
        // arrives.
        var mapping = ThemeConfigurator.GetCategoryMapping(Category);
        // Null means that the category has neither this theme nor a default; the old look then
        // stays.
        if (mapping.GetVariant(currentTheme) is not { } variant) return;
        if (mapping.ReplaceType == ReplaceType.TextColor) Paint(variant.Color);
        else Dress(variant.ImageSprite);
    }

    private void Paint(Color color)
    {
        if (GetComponent<Text>() is { } text) text.Color = color;
        else Logger.Log("Missing cachedTextComponent - skip theme change");
    }

    private void Dress(Sprite? sprite)
    {
        // A look without a sprite disables the image, and a later one with a sprite enables it
        // again.
        if (GetComponent<Image>() is { } image) (image.Sprite, image.Enabled) = (sprite, sprite is not null);
        else Logger.Log("Missing cachedImagedComponent - skip theme change");
    }
}
