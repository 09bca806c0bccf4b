namespace Noxa.Engine;

/// <summary>Draws a mesh with its material's main texture.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh;

    public override Rect Bounds => Mesh?.Bounds.Transform(Transform.WorldMatrix) ?? default;

    protected override void DrawPicture(DrawList list, in Look look)
    {
        if (Mesh is not null) list.Draw(Mesh, Material?.MainTexture, Transform.WorldMatrix, look);
    }
}
