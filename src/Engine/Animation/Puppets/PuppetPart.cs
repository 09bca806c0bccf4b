using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// A part of one puppet in the hands of the game: hidden, coloured, turned or showing something else, on top of whatever plays.
/// </summary>
public sealed class PuppetPart
{
    private readonly Puppet puppet;
    private bool? isVisible;
    private Color tint = Color.White;
    private float turn;
    private float? fill;
    private Vector2 scale = Vector2.One;
    private Vector2 move;

    internal PuppetPart(Puppet puppet, int index) => (this.puppet, Index) = (puppet, index);

    public string Id => puppet.Data!.Parts[Index].Id;

    /// <summary>Null leaves it to the drawing and its motions.</summary>
    public bool? IsVisible
    {
        get => isVisible;
        set => Set(ref isVisible, value);
    }

    public float Alpha
    {
        get => tint.A;
        set => Tint = tint.WithAlpha(value);
    }

    /// <summary>Multiplies the colours.</summary>
    public Color Tint
    {
        get => tint;
        set => Set(ref tint, value);
    }

    /// <summary>Degrees around the joint, counter-clockwise.</summary>
    public float Turn
    {
        get => turn;
        set => Set(ref turn, value);
    }

    public Vector2 Scale
    {
        get => scale;
        set => Set(ref scale, value);
    }

    /// <summary>In the puppet's own units.</summary>
    public Vector2 Move
    {
        get => move;
        set => Set(ref move, value);
    }

    /// <summary>How much of a gauge is seen, from 0 to 1; null leaves it to the motions.</summary>
    public float? Fill
    {
        get => fill;
        set => Set(ref fill, value);
    }

    /// <summary>Room around a mark such as "counter" or "holder", in the puppet's own units; 0 for drawn parts.</summary>
    public float Radius => puppet.Data!.Parts[Index].Radius;

    /// <summary>Where the joint is in the world, as posed now.</summary>
    public Vector3 Position => puppet.Transform.TransformPoint(new Vector3(puppet.JointOf(Index), 0));

    /// <summary>Where the middle of what is drawn is in the world, as posed now.</summary>
    public Vector3 Middle => puppet.Transform.TransformPoint(new Vector3(puppet.MiddleOf(Index), 0));

    /// <summary>From the part at rest to how it is posed now, in the puppet's own space.</summary>
    public Matrix3x2 Place => puppet.PlaceOf(Index);

    internal int Index { get; }

    /// <summary>What is drawn in the place of this part, or null.</summary>
    internal PuppetStandIn? StandIn { get; private set; }

    /// <summary>Draws a part of another drawing in the place of this one, joint on joint.</summary>
    /// <returns>False when the other drawing has no such part; then nothing changes.</returns>
    public bool Show(PuppetData other, string part)
    {
        int index = other.FindPart(part);
        if (index < 0) return false;
        StandIn = new PuppetStandIn(other, index);
        puppet.MarkPose();
        return true;
    }

    /// <summary>Puts a whole object in the place of this part; it becomes a child of the puppet and follows the part.</summary>
    public void Show(SceneObject thing)
    {
        StandIn = new PuppetStandIn(thing);
        thing.Transform.SetParent(puppet.Transform, keepWorldPlace: false);
        puppet.MarkPose();
    }

    /// <summary>Back to the drawing's own part; an object that stood there is left to its owner.</summary>
    public void ShowOwn()
    {
        StandIn = null;
        puppet.MarkPose();
    }

    internal void Apply(ref PartPose pose, float unit)
    {
        pose.Move += move / unit;
        pose.Turn += turn;
        pose.Scale *= scale;
        pose.Tint *= new Vector4(tint.R, tint.G, tint.B, tint.A);
        pose.Fill = fill ?? pose.Fill;
        pose.IsShown = isVisible ?? pose.IsShown;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        puppet.MarkPose();
    }
}
