/*
 * Passes one theme name to the theme selectors below a popup. Enabling collects them, inactive
 * ones included, and applies the stored theme; setting CurrentTheme later reaches only those
 * collected last. After adding parts to an open popup, call ForceUpdateSelectors.
 */
namespace Noxa.Design;

/// <summary>Takes on a theme.</summary>
public interface ISkinnable
{
    void SetTheme(string themeName);
}

/// <summary>Dresses everything on a popup in one theme.</summary>
public sealed class PopupThemeSelector : Component
{
    private string currentTheme = "Default";
    private List<ThemeSelector> selectors = [];

    public ThemeConfigurator ThemeConfigurator = ThemeConfigurator.Shipped;

    public string CurrentTheme
    {
        get => currentTheme;
        set
        {
            currentTheme = value;
            foreach (var selector in selectors) selector.CurrentTheme = value;
        }
    }

    /// <summary>Looks again for what follows the theme.</summary>
    public void ForceUpdateSelectors()
    {
        selectors = SceneObject.GetComponentsInChildren<ThemeSelector>(includeInactive: true);
        foreach (var selector in selectors)
        {
            // Must come before the theme is set, since that setter looks up the table at once. A
            // selector's own table is kept.
            selector.ThemeConfigurator ??= ThemeConfigurator;
            selector.CurrentTheme = currentTheme;
        }
    }

    protected override void OnEnable() => ForceUpdateSelectors();
}
