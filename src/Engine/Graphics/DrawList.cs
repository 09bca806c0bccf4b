using System.Numerics;
using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>
/// All that is drawn in a frame. Whoever draws says where in the order it belongs (<see cref="Key"/>) and then adds its pictures in
/// its own space; the list sorts them and joins neighbours into few batches. Begin each camera with <see cref="BeginPass"/>.
/// </summary>
public sealed partial class DrawList
{
    private const int MostPasses = 63;

    private readonly Stack<int> clipsAround = new();
    private Vertex[] vertices = new Vertex[4096];
    private int[] indices = new int[8192];
    private DrawCommand[] commands = new DrawCommand[512];
    private Rect[] clips = new Rect[16];
    private int vertexCount, indexCount, commandCount, clipCount;
    private int pass, clip;
    private Matrix3x2 view = Matrix3x2.Identity;
    private DrawKey key;
    private Rect visible;
    private bool isInOrder;

    public DrawList() => Clear();

    /// <summary>Where the following pictures belong in the order of this pass.</summary>
    public DrawKey Key
    {
        get => key;
        set => key = value;
    }

    /// <summary>From the space of this pass to the stage.</summary>
    public Matrix3x2 View => view;

    public void Clear() => Clear(Screen.Visible);

    /// <param name="area">All that can be seen, in stage units; what lies outside is left out.</param>
    public void Clear(Rect area)
    {
        // Textures must not be held by a picture that is over.
        Array.Clear(commands, 0, commandCount);
        Array.Clear(batches, 0, batchCount);
        vertexCount = indexCount = commandCount = batchCount = 0;
        (isInOrder, isArranged) = (true, false);
        visible = clips[0] = area;
        clipCount = 1;
        clipsAround.Clear();
        (pass, clip, view, key) = (0, 0, Matrix3x2.Identity, default);
    }

    /// <summary>Starts a camera: what follows lies over everything before it, whatever its key.</summary>
    public void BeginPass(in Matrix3x2 toStage)
    {
        pass = Math.Min(pass + 1, MostPasses);
        view = toStage;
        key = default;
    }

    /// <summary>Cuts what follows at an upright rectangle of this pass's space, within the clips around it.</summary>
    public void PushClip(Rect area)
    {
        clipsAround.Push(clip);
        clip = AddClip(clips[clip].Intersect(area.Transform(view)));
    }

    public void PopClip() => clip = clipsAround.Pop();

    /// <summary>Fills an area with the look's tint.</summary>
    public void Fill(Rect area, in Matrix3x2 place, in Look look) => Draw(Texture.White, new Rect(0, 0, 1, 1), area, in place, in look);

    /// <summary>Draws triangles with a texture, or plain without one.</summary>
    public void Draw(Mesh mesh, Texture? texture, in Matrix3x2 place, in Look look)
    {
        var corners = CollectionsMarshal.AsSpan(mesh.Vertices);
        var triangles = CollectionsMarshal.AsSpan(mesh.Triangles);
        if (corners.Length == 0 || triangles.Length == 0 || look.IsInvisible) return;
        var toStage = place * view;
        int first = vertexCount;
        var target = AddVertices(corners.Length);
        uint tint = look.PackedTint, light = look.PackedLight;
        for (int i = 0; i < corners.Length; i++)
        {
            ref var vertex = ref target[i];
            vertex.Place = Vector2.Transform(new Vector2(corners[i].X, corners[i].Y), toStage);
            vertex.Texel = i < mesh.Uvs.Count ? new Vector2(mesh.Uvs[i].X, 1 - mesh.Uvs[i].Y) : default;
            vertex.Tint = i < mesh.Colors.Count ? (look with { Tint = look.Tint * mesh.Colors[i] }).PackedTint : tint;
            vertex.Light = light;
        }
        var order = AddIndices(triangles.Length);
        for (int i = 0; i < triangles.Length; i++) order[i] = first + triangles[i];
        Finish(texture ?? Texture.White, first, triangles.Length, BoundsFrom(first));
    }

    private void Draw(Texture texture, in Rect texels, in Rect quad, in Matrix3x2 place, in Look look)
    {
        if (look.IsInvisible) return;
        var toStage = place * view;
        int first = vertexCount;
        AddQuad(in texels, in quad, in toStage, look.PackedTint, look.PackedLight);
        Finish(texture, first, 6, quad.Transform(in toStage));
    }

    /// <summary>Adds two triangles; y of the texels counts down, y of the quad upwards.</summary>
    private void AddQuad(in Rect texels, in Rect quad, in Matrix3x2 toStage, uint tint, uint light)
    {
        int first = vertexCount;
        var corner = Vector2.Transform(new Vector2(quad.X, quad.Y), toStage);
        var right = new Vector2(toStage.M11, toStage.M12) * quad.Width;
        var up = new Vector2(toStage.M21, toStage.M22) * quad.Height;
        var target = AddVertices(4);
        target[0] = new Vertex { Place = corner, Texel = new Vector2(texels.X, texels.Top), Tint = tint, Light = light };
        target[1] = new Vertex { Place = corner + right, Texel = new Vector2(texels.Right, texels.Top), Tint = tint, Light = light };
        target[2] = new Vertex { Place = corner + right + up, Texel = new Vector2(texels.Right, texels.Y), Tint = tint, Light = light };
        target[3] = new Vertex { Place = corner + up, Texel = new Vector2(texels.X, texels.Y), Tint = tint, Light = light };
        var order = AddIndices(6);
        (order[0], order[1], order[2], order[3], order[4], order[5]) = (first, first + 1, first + 2, first, first + 2, first + 3);
    }

    private Rect BoundsFrom(int firstVertex)
    {
        var (low, high) = (vertices[firstVertex].Place, vertices[firstVertex].Place);
        for (int i = firstVertex + 1; i < vertexCount; i++)
        {
            low = Vector2.Min(low, vertices[i].Place);
            high = Vector2.Max(high, vertices[i].Place);
        }
        return Rect.FromEdges(low.X, low.Y, high.X, high.Y);
    }

    /// <summary>Makes a command of what was just added, unless nobody can see it.</summary>
    private void Finish(Texture texture, int firstVertex, int count, in Rect bounds)
    {
        if (!bounds.Overlaps(clips[clip]))
        {
            (vertexCount, indexCount) = (firstVertex, indexCount - count);
            return;
        }

        // What lies within its clip needs none: so neighbours with and without one still share a batch.
        int cut = clip == 0 || clips[clip].Contains(bounds) ? 0 : clip;
        var command = new DrawCommand(key.InPass(pass), texture, cut, indexCount - count, count)
        {
            IsCopy = texture.IsOpaque && IsPlainFrom(firstVertex),
        };
        if (commandCount > 0)
        {
            ref var last = ref commands[commandCount - 1];
            if (last.Key == command.Key && last.IsDrawnLike(command))
            {
                last.IndexCount += count;
                return;
            }
            isInOrder &= last.Key <= command.Key;
        }
        if (commandCount == commands.Length) Array.Resize(ref commands, commandCount * 2);
        commands[commandCount++] = command;
    }

    private bool IsPlainFrom(int firstVertex)
    {
        for (int i = firstVertex; i < vertexCount; i++)
            if (vertices[i] is not { Tint: uint.MaxValue, Light: 0 }) return false;
        return true;
    }

    private int AddClip(Rect area)
    {
        if (clips[clipCount - 1] == area) return clipCount - 1;
        if (clipCount == clips.Length) Array.Resize(ref clips, clipCount * 2);
        clips[clipCount] = area;
        return clipCount++;
    }

    private Span<Vertex> AddVertices(int count)
    {
        if (vertexCount + count > vertices.Length) Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount + count));
        vertexCount += count;
        return vertices.AsSpan(vertexCount - count, count);
    }

    private Span<int> AddIndices(int count)
    {
        if (indexCount + count > indices.Length) Array.Resize(ref indices, Math.Max(indices.Length * 2, indexCount + count));
        indexCount += count;
        return indices.AsSpan(indexCount - count, count);
    }
}
