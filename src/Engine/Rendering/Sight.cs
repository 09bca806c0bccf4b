using System.Numerics;

namespace Noxa.Engine;

/// <summary>A single thing beside the stage, such as a moon or a castle. Only a window that shows all of it shows it at all.</summary>
/// <param name="Picture">Made when it is first in view.</param>
/// <param name="Foot">The middle of its lower edge, on the stage.</param>
/// <param name="Width">On the stage.</param>
public sealed record Sight(Lazy<Sprite> Picture, Vector2 Foot, float Width)
{
    public Rect Area => new(Foot.X - Width / 2, Foot.Y, Width, Width * Picture.Value.Size.Y / Picture.Value.Size.X);

    /// <summary>Asked before the picture is made.</summary>
    internal bool IsInView => Screen.Visible.X <= Foot.X - Width / 2 && Foot.X + Width / 2 <= Screen.Visible.Right;
}
