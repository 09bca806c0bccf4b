using Noxa.Switcher.View;

namespace Noxa.Switcher;

/// <summary>
/// Gives the puppet beside it the colour of an element: its own tint, or a part that another drawing has for each colour.
/// </summary>
public sealed class BaseSkeletonColorReplacement : Component
{
    /// <summary>A drawing with the parts "color1" to "color6"; empty where a tint is enough.</summary>
    public string ArmatureName = "";

    /// <summary>The part that is exchanged then.</summary>
    public string SlotToChange = "colors";

    /// <summary>None to begin as drawn.</summary>
    public ElementColor Color = ElementColor.None;

    /// <param name="color">None for its own.</param>
    /// <param name="armatureName">Null or empty for its own.</param>
    public void ReplaceColor(ElementColor color, string? armatureName = null)
    {
        if (GetComponent<Puppet>() is not { } puppet) return;
        if (color == ElementColor.None) color = Color;
        string source = string.IsNullOrEmpty(armatureName) ? ArmatureName : armatureName;
        if (source.Length == 0) puppet.Colour = ElementLook.NameOf(color);
        else puppet.FindPart(SlotToChange)?.Show(Puppets.Get(source), $"color{(int)color}");
    }

    protected override void Start()
    {
        if (Color != ElementColor.None) ReplaceColor(Color);
    }
}
