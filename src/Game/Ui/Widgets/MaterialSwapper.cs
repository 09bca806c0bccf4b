namespace Noxa;

/// <summary>Shows a picture in one of two materials, such as coloured and grey.</summary>
public sealed class MaterialSwapper : Component
{
    public Material? MaterialWhenOff;
    public Material? MaterialWhenOn;
    public Renderer? Renderer;
    public Image? Image;
    public bool AlsoChildren;

    /// <summary>A material that is missing changes nothing.</summary>
    public void Swap(bool on)
    {
        if ((on ? MaterialWhenOn : MaterialWhenOff) is not { } material) return;
        if (AlsoChildren)
        {
            foreach (var renderer in SceneObject.GetComponentsInChildren<Renderer>()) renderer.Material = material;
            foreach (var image in SceneObject.GetComponentsInChildren<Image>()) image.Material = material;
            return;
        }
        if (Renderer.IsAlive()) Renderer.Material = material;
        if (Image.IsAlive()) Image.Material = material;
    }
}
