using System.Numerics;
using Noxa.Assets;
using Noxa.Engine;

namespace Noxa;

/// <summary>The first picture of the game: night sky, moon and logo.</summary>
public static class StartScene
{
    public const string Name = "Start";

    public static SceneObject Build()
    {
        var backdrop = new SceneObject("Backdrop").With<Backdrop>(it =>
            (it.Sprite, it.Side) = (Drawing.Get(Pictures.Screens.BgStart).Whole(), Drawing.Get(Pictures.Screens.BgStartSide).Whole()));
        return new SceneObject(Name).Containing(backdrop, Picture(Pictures.Interface.Logo, new Vector2(360, 216), 672));
    }

    /// <param name="drawing">What to show.</param>
    /// <param name="center">On the design's sheet: y down from the stage's upper edge.</param>
    /// <param name="width">In stage units.</param>
    private static SceneObject Picture(string drawing, Vector2 center, float width)
    {
        var sprite = Drawing.Get(drawing).Whole();
        var picture = new SceneObject(drawing).With<SpriteRenderer>(it => it.Sprite = sprite);
        var place = new Vector2(center.X - Screen.Width / 2f, Screen.Height / 2f - center.Y) / Sprite.PixelsPerUnit;
        picture.Transform.LocalPosition = new Vector3(place, 0);
        picture.Transform.LocalScale = new Vector3(width / Sprite.PixelsPerUnit / sprite.Size.X);
        return picture;
    }
}
