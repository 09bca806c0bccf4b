using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// Shows a drawing and plays its motions. Between them it lives: creatures breathe and blink, things rest. A puppet with a
/// <see cref="Overlay"/> draws nothing itself: it plays on the puppet above it, whose other motions go on.
/// </summary>
public sealed partial class Puppet : Renderer, IAnimated
{
    private readonly List<Puppet> overlays = [];
    private PuppetData? data;
    private Puppet? host;
    private PuppetFigure? figure;
    private string drawing = "";
    private string colour = "";
    private int tint;
    private bool flipX;
    private bool flipY;

    /// <summary>The drawing that it shows, as in "elements/Hamster".</summary>
    public string Drawing
    {
        get => drawing;
        set
        {
            if (drawing == value) return;
            drawing = value;
            Use(null);
        }
    }

    /// <summary>
    /// The group of motions that it plays on the puppet above: "eyes" plays "eyes/idle" when asked for "idle". Empty for a puppet of its
    /// own.
    /// </summary>
    public string Overlay { get; set; } = "";

    /// <summary>Played when the puppet first starts; empty for none.</summary>
    public string FirstMotion { get; set; } = "";

    /// <summary>One of the drawing's tint colours.</summary>
    public string Colour
    {
        get => colour;
        set
        {
            colour = value;
            if (data is not null) FindTint();
        }
    }

    public bool FlipX
    {
        get => flipX;
        set
        {
            flipX = value;
            MarkPose();
        }
    }

    public bool FlipY
    {
        get => flipY;
        set
        {
            flipY = value;
            MarkPose();
        }
    }

    /// <summary>What it shows; an overlay has that of the puppet it plays on.</summary>
    public PuppetData? Data
    {
        get
        {
            if (Overlay.Length > 0) return Host?.Data;
            if (data is null && drawing.Length > 0) Use(Puppets.Get(drawing));
            return data;
        }
        set
        {
            drawing = value?.Name ?? "";
            Use(value);
        }
    }

    /// <summary>The area that the drawing covers at rest, in the puppet's own space.</summary>
    public Rect Area => Overlay.Length > 0 ? default : Data?.Area ?? default;

    public override Rect Bounds => Area.Transform(Transform.WorldMatrix);

    private Puppet? Host => host ??= FindHost();

    protected override void OnEnable()
    {
        AnimationClock.Start();
        if (Overlay.Length > 0) Host?.overlays.Add(this);
        Host?.MarkPose();
        WakeUp();
    }

    protected override void Start()
    {
        if (FirstMotion.Length > 0 && LastState == PuppetState.None) Play(FirstMotion);
    }

    protected override void OnDisable()
    {
        Host?.overlays.Remove(this);
        Host?.MarkPose();
        host = null;
    }

    internal Vector2 JointOf(int part) => Flip(Vector2.Transform(Data!.Parts[part].Joint, PlaceOf(part)));

    internal Vector2 MiddleOf(int part) => Flip(Vector2.Transform(Data!.Parts[part].Area.Center, PlaceOf(part)));

    internal Matrix3x2 PlaceOf(int part) => Pose()!.Placed[part].Place;

    private void Use(PuppetData? wanted)
    {
        data = wanted;
        figure = null;
        parts.Clear();
        gestures.Clear();
        LastState = PuppetState.None;
        FindTint();
    }

    private void FindTint() => tint = data?.Drawing.Data.FindTint(colour) ?? 0;

    private Puppet? FindHost()
    {
        if (Overlay.Length == 0) return null;
        for (var at = Transform.Parent; at is not null; at = at.Parent)
            if (at.SceneObject.GetComponent<Puppet>() is { Overlay.Length: 0 } found) return found;
        return null;
    }

    private Vector2 Flip(Vector2 place) => new(FlipX ? -place.X : place.X, FlipY ? -place.Y : place.Y);
}
