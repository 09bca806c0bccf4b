namespace Noxa.Design;

/// <summary>Gives the image beside it a named colour.</summary>
public sealed class ColorSetter : Component
{
    public string Key = "";
    public ColorContainer? Container = ColorContainer.Shipped;

    /// <summary>Leaves the image's own colour free for fading.</summary>
    public bool ReplaceColorOnMaterial;

    protected override void Start()
    {
        if (Container is null || GetComponent<Image>() is not { } image) return;
        if (ReplaceColorOnMaterial && image.Material is { } shared) image.Material = new Material(shared) { Color = Container.Get(Key) };
        else image.Color = Container.Get(Key);
    }
}
