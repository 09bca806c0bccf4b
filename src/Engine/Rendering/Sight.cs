using System.Numerics;

namespace Noxa.Engine;

/// <summary>A single thing beside the stage, such as a moon or a castle. Only a window that shows all of it shows it at all.</summary>
/// <param name="Picture">Made when it is first in view.</param>
/// <param name="Foot">The middle of its lower edge, on the stage.</param>
/// <param name="Width">On the stage.</param>
/// <param name="Floats">It stands on nothing, and its lower edge is that of its canvas.</param>
public sealed record Sight(Lazy<Sprite> Picture, Vector2 Foot, float Width, bool Floats)
{
    /// <summary>How far below a thing its shadow ends, as a part of its width.</summary>
    private const float Shadow = 0.07f;

    public Rect Area
    {
        get
        {
            var picture = Picture.Value;
            float height = Width * picture.Size.Y / picture.Size.X;
            float below = Floats ? 0 : picture.Filled.Y * height + Shadow * Width;
            return new Rect(Foot.X - Width / 2, Foot.Y - below, Width, height);
        }
    }

    /// <summary>Asked before the picture is made.</summary>
    internal bool IsInView => Screen.Visible.X <= Foot.X - Width / 2 && Foot.X + Width / 2 <= Screen.Visible.Right;
}
