using System.Numerics;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Cuts windows into a veil: what lies in them is seen, and takes the player's presses.</summary>
public sealed class PopupMasks : Component
{
    /// <summary>The veil's; the one beside it unless another is set.</summary>
    public CanvasRaycastFilter? ShadowFilter;

    public void Clear() => SceneObjectUtil.DestroyAllChildren(Transform);

    /// <param name="position">In the world.</param>
    /// <param name="size">In canvas units.</param>
    public RectTransform Generate(Vector3 position, Vector2 size)
    {
        var window = Make<CanvasTutorialMask>("Window").Size(size.X, size.Y);
        window.Transform.SetParent(Transform, keepWorldPlace: false);
        window.Transform.Position = position with { Z = Transform.Position.Z };
        window.SetFilter(ShadowFilter ??= GetComponentInParent<CanvasRaycastFilter>());
        return (RectTransform)window.Transform;
    }

    public void Generate(RectTransform shown)
    {
        var middle = shown.Rect.Center;
        var window = Generate(shown.TransformPoint(new Vector3(middle, 0)), shown.Size);
        // A picture that can be stretched has its corners in its borders.
        if (shown.GetComponent<Image>()?.ShownSprite is { Border.X: > 0 } picture)
            window.GetComponent<CanvasTutorialMask>()!.Rounding = picture.Border.X * Sprite.PixelsPerUnit;
    }

    /// <param name="position">In the world.</param>
    /// <param name="size">In the world too.</param>
    public void GenerateFromWorld(Vector3 position, Vector2 size)
    {
        var inCanvas = Transform.InverseTransformVector(new Vector3(size, 0));
        Generate(position, new Vector2(MathF.Abs(inCanvas.X), MathF.Abs(inCanvas.Y)));
    }
}
