/*
 * Keeps up to three objects that show one item in different sizes, and makes at most one size
 * active. Setting IconType, or Start, turns the wanted size into one that there is and switches
 * the objects to match. A subclass can override SetAmount to change more than the number.
 */
using System.Globalization;
using System.Numerics;

namespace Noxa;

/// <summary>Shows an item in one of several sizes, with a number if wanted.</summary>
public class ItemIcon : Component
{
    private Type iconType;

    public enum Type
    {
        Any,
        Small,
        Large,
        Medium,
    }

    public SceneObject? LargeIcon;
    public SceneObject? SmallIcon;
    public SceneObject? MediumIcon;
    public Text? Counter;

    public Type IconType
    {
        get => iconType;
        set
        {
            iconType = value;
            UpdateType();
        }
    }

    /// <summary>In world units; (1, 1) when there is no picture.</summary>
    public Vector2 ImageSize => IconOf(GetEffectiveType(iconType)) is { } icon ? GetIconSize(icon) : Vector2.One;

    public static Vector2 GetIconSize(SceneObject icon) => icon.GetComponent<Image>()?.ShownSprite?.Size ?? Vector2.One;

    public void UpdateType() => SetIconsVis(GetEffectiveType(iconType));

    /// <summary>The wanted size, or the nearest one that there is.</summary>
    public Type GetEffectiveType(Type requested)
    {
        // Small with only LargeIcon and MediumIcon set gives Large; Any takes the same order as
        // Large.
        ReadOnlySpan<Type> order = requested switch
        {
            Type.Small => [Type.Small, Type.Large, Type.Medium],
            Type.Medium => [Type.Medium, Type.Large, Type.Small],
            _ => [Type.Large, Type.Medium, Type.Small],
        };
        foreach (var type in order)
            if (IconOf(type).IsAlive()) return type;
        // Any matches none of the three, so SetIconsVis activates nothing and ImageSize is (1, 1).
        return Type.Any;
    }

    public void SetIconsVis(Type type)
    {
        foreach (var each in (ReadOnlySpan<Type>)[Type.Large, Type.Small, Type.Medium])
            if (IconOf(each) is { } icon) icon.Active = each == type;
    }

    public virtual void SetAmount(int amount)
    {
        if (Counter.IsAlive()) Counter.Value = amount.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Covers an icon whose IconType nobody has set: its default, Any, shows the large object if
    /// there is one.
    /// </summary>
    protected override void Start() => UpdateType();

    private SceneObject? IconOf(Type type) => type switch
    {
        Type.Large => LargeIcon,
        Type.Small => SmallIcon,
        Type.Medium => MediumIcon,
        _ => null,
    };
}
