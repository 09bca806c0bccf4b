/*
 * Keeps the tree of objects and works out where each stands in the world from its local position,
 * scale and turns. Local setters store their value and mark the node and its descendants stale;
 * the world matrix and depth are worked out when a world value is next read, parents first. World
 * setters convert into the parent's space and go through the local ones. SetParent moves a node
 * between the child list of a parent and the root list of a scene, then has
 * SceneObject.RefreshActivity bring its activity in step.
 */
using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// Place of an object: a flat transform with depth. x and y follow a 2D matrix, z only shifts and scales, so that a z scale of 0
/// breaks nothing. Turns about x and y show as the narrowing that a flat picture gets.
/// </summary>
public class Transform : Component
{
    private readonly List<Transform> children = [];
    private Vector3 localPosition;
    private Vector3 localScale = Vector3.One;
    private Vector3 localEuler;
    private Matrix3x2 world = Matrix3x2.Identity;
    private float worldZ;
    private float worldScaleZ = 1;
    /// <summary>
    /// While true, world, worldZ and worldScaleZ are out of date, so read them only after Refresh.
    /// It starts true so that the first read computes them.
    /// </summary>
    private bool stale = true;

    [NotCopied]
    public Transform? Parent { get; private set; }

    /// <summary>Living children in their order.</summary>
    public IReadOnlyList<Transform> Children => children;

    public int ChildCount => children.Count;

    public Transform Root
    {
        get
        {
            var at = this;
            while (at.Parent is { } parent) at = parent;
            return at;
        }
    }

    [NotCopied]
    public int SiblingIndex
    {
        // 0 for a floating root, which has no list; -1 after LeaveSiblings, when the list is still
        // known but no longer holds this node.
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings || !siblings.Remove(this)) return;
            // Clamped to the count after the removal: of three siblings two remain, so
            // int.MaxValue becomes 2, the last place.
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            OrderChanged();
        }
    }

    /// <summary>From the parent's origin.</summary>
    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MarkStale();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MarkStale();
        }
    }

    /// <summary>Turns in degrees; z is the turn in the plane, counter-clockwise.</summary>
    public Vector3 LocalEuler
    {
        get => localEuler;
        set
        {
            localEuler = value;
            MarkStale();
        }
    }

    [NotCopied]
    public float LocalRotation
    {
        get => localEuler.Z;
        set => LocalEuler = localEuler with { Z = value };
    }

    [NotCopied]
    public Vector3 Position
    {
        get
        {
            Refresh();
            return new Vector3(world.M31, world.M32, worldZ);
        }
        // Assigns the property and not the field, so that an override of LocalPosition takes part.
        set => LocalPosition = Parent?.InverseTransformPoint(value) ?? value;
    }

    [NotCopied]
    public float Rotation
    {
        get
        {
            Refresh();
            return float.RadiansToDegrees(MathF.Atan2(world.M12, world.M11));
        }
        // Under a parent turned by 30, a value of 90 gives a local turn of 60.
        set => LocalRotation = value - (Parent?.Rotation ?? 0);
    }

    public Vector3 WorldScale
    {
        get
        {
            Refresh();
            float x = MathF.Sqrt(world.M11 * world.M11 + world.M12 * world.M12);
            float y = MathF.Sqrt(world.M21 * world.M21 + world.M22 * world.M22);
            // Lengths carry no sign, so a mirroring is put on y. A root scaled by (-2, 3) reads as
            // (2, -3) with a Rotation of 180, which describes the same matrix.
            return new Vector3(x, world.GetDeterminant() < 0 ? -y : y, worldScaleZ);
        }
    }

    /// <summary>From this object's space to the world's, x and y only.</summary>
    public ref readonly Matrix3x2 WorldMatrix
    {
        get
        {
            Refresh();
            // The caller gets a view of the field, not a copy: a later Refresh changes what it
            // sees. Copy the matrix to keep it.
            return ref world;
        }
    }

    /// <summary>The depth alone.</summary>
    internal float WorldZ
    {
        get
        {
            Refresh();
            return worldZ;
        }
    }

    /// <summary>Set on the root of a tree that stands in a scene.</summary>
    internal Scene? OwnScene { get; set; }

    private List<Transform>? Siblings => Parent is { } parent ? parent.children : OwnScene?.RootList;

    public Transform GetChild(int index) => children[index];

    /// <summary>
    /// With a null parent the object becomes a root of the scene it was in, or floats if it was in
    /// none.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorldPlace = true)
    {
        if (ReferenceEquals(parent, Parent)) return;
        // IsInside counts the node itself, so this also stops an object from becoming its own
        // parent.
        if (parent is not null && parent.IsInside(this))
            throw new InvalidOperationException($"{Name} can't become a child of its own descendant {parent.Name}.");
        // World values and scene must be read before the node leaves its list, because they depend
        // on the old parent.
        var (position, rotation, scale) = keepWorldPlace ? (Position, Rotation, WorldScale) : default;
        var scene = SceneObject.Scene;
        LeaveSiblings();
        Parent = parent;
        OwnScene = null;
        if (parent is not null) parent.children.Add(this);
        else if (scene is not null) (OwnScene = scene).RootList.Add(this);
        MarkStale();
        if (keepWorldPlace)
        {
            Position = position;
            Rotation = rotation;
            var outer = parent?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Ratio(scale.X, outer.X), Ratio(scale.Y, outer.Y), Ratio(scale.Z, outer.Z));
        }
        ParentChanged();
        parent?.OrderChanged();
        // Comes last because it may run component callbacks, which must find the tree and the
        // place complete.
        SceneObject.RefreshActivity();
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public bool IsInside(Transform ancestor)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (ReferenceEquals(at, ancestor)) return true;
        return false;
    }

    public Vector3 TransformPoint(Vector3 point)
    {
        Refresh();
        var flat = Vector2.Transform(new Vector2(point.X, point.Y), world);
        return new Vector3(flat, worldZ + point.Z * worldScaleZ);
    }

    public Vector3 InverseTransformPoint(Vector3 point)
    {
        var flat = Vector2.Transform(new Vector2(point.X, point.Y), InverseMatrix);
        // InverseMatrix was read first and has refreshed this node, so worldZ and worldScaleZ are
        // current here.
        return new Vector3(flat, Ratio(point.Z - worldZ, worldScaleZ));
    }

    public Vector3 TransformVector(Vector3 vector)
    {
        Refresh();
        return new Vector3(Vector2.TransformNormal(new Vector2(vector.X, vector.Y), world), vector.Z * worldScaleZ);
    }

    public Vector3 InverseTransformVector(Vector3 vector) =>
        new(Vector2.TransformNormal(new Vector2(vector.X, vector.Y), InverseMatrix), Ratio(vector.Z, worldScaleZ));

    /// <summary>From the world's space to this object's; a flattened object answers its own origin.</summary>
    public Matrix3x2 InverseMatrix
    {
        get
        {
            Refresh();
            // The zero matrix sends every point to (0, 0), so setting Position under a flattened
            // parent gives a local x and y of 0.
            return Matrix3x2.Invert(world, out var inverse) ? inverse : default;
        }
    }

    /// <summary>Takes the object out of its parent's or scene's list; it still knows its parent.</summary>
    internal void LeaveSiblings()
    {
        // A repeated call, as when DestroyImmediate follows Destroy, removes nothing and doesn't
        // tell the parent again.
        if (Siblings?.Remove(this) == true) Parent?.OrderChanged();
    }

    internal void ForgetChildren() => children.Clear();

    /// <summary>The matrix that leads from this object's space to its parent's.</summary>
    protected virtual void FindLocalMatrix(out Matrix3x2 matrix)
    {
        float x = localScale.X, y = localScale.Y;
        // A turn about y narrows x and one about x narrows y: 60 degrees halve the width, 90 leave
        // almost none, and beyond that the picture is mirrored.
        if (localEuler.Y != 0) x *= MathF.Cos(float.DegreesToRadians(localEuler.Y));
        if (localEuler.X != 0) y *= MathF.Cos(float.DegreesToRadians(localEuler.X));
        float sin = 0, cos = 1;
        if (localEuler.Z != 0) (sin, cos) = MathF.SinCos(float.DegreesToRadians(localEuler.Z));
        (matrix.M11, matrix.M12, matrix.M21, matrix.M22) = (cos * x, sin * x, -sin * y, cos * y);
        (matrix.M31, matrix.M32) = (localPosition.X, localPosition.Y);
    }

    protected void MarkStale()
    {
        // A stale node has only stale descendants, since refreshing one refreshes its ancestors
        // too. The walk can therefore stop here, and repeated changes between two reads cost
        // little.
        if (stale) return;
        stale = true;
        for (int i = 0; i < children.Count; i++) children[i].MarkStale();
    }

    /// <summary>Told after the object got another parent.</summary>
    protected virtual void ParentChanged()
    {
    }

    /// <summary>Told when children came, left or changed places.</summary>
    protected virtual void OrderChanged()
    {
    }

    /// <summary>
    /// An axis scaled to 0 can't be undone; 0 keeps infinity and NaN out of the local values.
    /// </summary>
    private static float Ratio(float value, float by) => by == 0 ? 0 : value / by;

    private void Refresh()
    {
        if (!stale) return;
        stale = false;
        FindLocalMatrix(out world);
        if (Parent is not { } parent)
        {
            (worldZ, worldScaleZ) = (localPosition.Z, localScale.Z);
            return;
        }
        parent.Refresh();
        // The local matrix stands on the left because points are row vectors: first into the
        // parent's space, then into the world's.
        world *= parent.world;
        // Depth ignores turns: with a parent at depth 10 and z scale 2, a local z of 3 lies at 16.
        worldZ = parent.worldZ + localPosition.Z * parent.worldScaleZ;
        worldScaleZ = localScale.Z * parent.worldScaleZ;
    }
}
