namespace Noxa;

/// <summary>An amulet grows with what it is worth.</summary>
public sealed class AmuletItemIcon : ItemIcon
{
    /// <summary>Its looks for small, middle and large amounts.</summary>
    public Sprite[] Variants = [];

    /// <summary>Which of an amulet's three looks an amount has, from 0.</summary>
    public static int VariantFor(int amount) => amount switch { <= 5 => 0, <= 10 => 1, _ => 2 };

    public override void SetAmount(int amount)
    {
        base.SetAmount(amount);
        foreach (var icon in (ReadOnlySpan<SceneObject?>)[LargeIcon, SmallIcon])
            if (icon?.GetComponent<Image>() is { } image) image.Sprite = Variants[VariantFor(amount)];
    }
}
