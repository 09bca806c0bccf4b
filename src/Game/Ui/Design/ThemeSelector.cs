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
        if (ThemeConfigurator is null) return;
        var mapping = ThemeConfigurator.GetCategoryMapping(Category);
        if (mapping.GetVariant(currentTheme) is not { } variant) return;
        if (mapping.ReplaceType == ReplaceType.TextColor && GetComponent<Text>() is { } text) text.Color = variant.Color;
        if (mapping.ReplaceType == ReplaceType.Image && GetComponent<Image>() is { } image)
            (image.Sprite, image.Enabled) = (variant.ImageSprite, variant.ImageSprite is not null);
    }
}
