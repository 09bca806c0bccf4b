using System.Numerics;

namespace Noxa;

/// <summary>An episode's land: its picture on a quad of the same size, under haze while the episode is closed.</summary>
public sealed class EpisodeBackgroundConfigurator : Component
{
    public int EpisodeId;
    public MaterialSwapper MaterialSwapper = null!;
    public MeshRenderer QuadRenderer = null!;

    [NotCopied]
    public bool IsUnlocked { get; private set; }

    /// <summary>A picture that is missing changes nothing. The first one decides the size.</summary>
    public void SetTexture(Texture? texture)
    {
        if (texture is null) return;
        QuadRenderer.Mesh ??= BuildMesh(texture.Width, texture.Height);
        // Each land has a material of its own, so that this changes no other.
        QuadRenderer.Material!.MainTexture = texture;
    }

    public void Configure()
    {
        IsUnlocked = PlayerProgress.instance?.IsLevelUnlocked(new Level(1, EpisodeId, 1)) ?? false;
        MaterialSwapper.Swap(!IsUnlocked);
    }

    private static Mesh BuildMesh(int width, int height)
    {
        var half = new Vector3(width, height, 0) / Sprite.PixelsPerUnit / 2;
        var mesh = new Mesh();
        mesh.Vertices.AddRange([-half, half with { Y = -half.Y }, half, half with { X = -half.X }]);
        mesh.Triangles.AddRange([0, 1, 2, 0, 3, 2]);
        mesh.Uvs.AddRange([Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY]);
        return mesh;
    }
}
