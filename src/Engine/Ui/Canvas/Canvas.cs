using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// The sheet on which rectangles, pictures and texts are drawn, in the order of the tree. A canvas that has none above it lies before its
/// camera and fills the stage: 720 × 1280 units, y upwards.
/// </summary>
public sealed class Canvas : DrawnComponent
{
    private readonly CanvasContent content;
    private bool overridesSorting;

    public Canvas() => content = new CanvasContent(this);

    public string SortingLayer = SortingLayers.Default;

    public int SortingOrder;

    /// <summary>Looks at the canvas; without one, the main camera does.</summary>
    public Camera? Camera;

    /// <summary>A canvas within another one is drawn in its own layer and order, and is not cut by the masks around it.</summary>
    public bool OverrideSorting
    {
        get => overridesSorting;
        set
        {
            overridesSorting = value;
            UiChanges.NoteTree();
        }
    }

    /// <summary>The canvas that this one belongs to, itself when it has none above.</summary>
    public Canvas Root
    {
        get
        {
            var root = this;
            for (var at = Transform.Parent; at is not null; at = at.Parent)
                if (at.SceneObject.GetComponent<Canvas>() is { } canvas) root = canvas;
            return root;
        }
    }

    public Camera? WorldCamera => Root.Camera is { } own && own.IsAlive() ? own : Camera.Main;

    /// <summary>Canvases that are drawn and hit on their own; the others belong to the one above them.</summary>
    internal bool IsSeparate =>
        overridesSorting || Transform.Parent is not { } parent || parent.SceneObject.GetComponentInParent<Canvas>() is null;

    internal CanvasContent Content => content;

    /// <summary>From the world to the stage, as this canvas is seen.</summary>
    internal Matrix3x2 ToStage => WorldCamera is { } camera ? camera.ToStage : Camera.WithoutCamera;

    public override void Draw(DrawList list, Camera? camera)
    {
        if (!IsSeparate || !ReferenceEquals(camera, WorldCamera)) return;
        content.Draw(list, new DrawKey(SortingLayers.IndexOf(SortingLayer), SortingOrder, Transform.Position.Z));
    }

    internal void FitToCamera()
    {
        if (Transform is not RectTransform rect || Root != this) return;
        Matrix3x2.Invert(ToStage, out var toWorld);
        var center = Vector2.Transform(Screen.Stage.Center, toWorld);
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = RectTransform.Middle;
        rect.SizeDelta = Screen.Stage.Size;
        rect.Position = new Vector3(center, rect.Position.Z);
        float scale = new Vector2(toWorld.M11, toWorld.M12).Length() / (rect.Parent?.WorldScale.X ?? 1);
        rect.LocalScale = new Vector3(scale, scale, scale);
    }

    protected override void Awake() => FitToCamera();

    protected override void OnEnable() => UiChanges.NoteTree();

    protected override void OnDisable() => UiChanges.NoteTree();
}
