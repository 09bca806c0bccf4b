using System.Numerics;

namespace Noxa;

/// <summary>Lets a button grow a little under the pointer, unless the player wants a calm picture.</summary>
public sealed class UIButtonScaler : HoverEffect
{
    public Vector3 Base = Vector3.One;
    public Vector3 Hovered = new(1.05f, 1.05f, 1);

    protected override void Show(bool isHovered) => Transform.LocalScale = isHovered && !PressMotion.IsCalm ? Hovered : Base;
}
