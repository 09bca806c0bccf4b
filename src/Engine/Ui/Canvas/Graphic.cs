using System.Numerics;

namespace Noxa.Engine;

/// <summary>Base of all that is drawn on a canvas.</summary>
public abstract class Graphic : Component, IPointerArea
{
    public virtual Color Color { get; set; } = Color.White;

    public Material? Material;

    /// <summary>Takes the pointer from what lies below it.</summary>
    public bool RaycastTarget;

    public RectTransform RectTransform => (RectTransform)Transform;

    public virtual bool Covers(Vector2 worldPoint) => RaycastTarget && RectTransform.Contains(worldPoint);

    /// <param name="list">Wants places of the world.</param>
    /// <param name="look">Colour and material, faded by the groups above.</param>
    protected internal abstract void Draw(DrawList list, in Look look);

    protected override void OnEnable() => UiChanges.NoteTree();

    protected override void OnDisable() => UiChanges.NoteTree();
}
