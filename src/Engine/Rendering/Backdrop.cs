using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// Fills the whole window behind a screen, wherever the camera looks: the stage shows the sprite, a wider window its mirrored
/// continuation, a higher one its first and last rows drawn out.
/// </summary>
public sealed class Backdrop : DrawnComponent
{
    private const float EdgeRow = 0.001f;

    public Sprite? Sprite;

    /// <summary>Seen beside the stage, in place of the sprite itself. Most windows never show it, so it is made when one does.</summary>
    public Lazy<Sprite?>? Side;

    /// <summary>What must be there only once, so that it can't be in the sprite.</summary>
    public Sight[] Sights = [];

    public string SortingLayer = SortingLayers.Default;
    public int SortingOrder = int.MinValue;
    public Color Color = Color.White;

    public override void Draw(DrawList list, Camera? camera)
    {
        if (Sprite is null || camera is not null && !camera.Sees(SceneObject) || !Matrix3x2.Invert(list.View, out var onStage)) return;
        list.Key = new DrawKey(SortingLayers.IndexOf(SortingLayer), SortingOrder);
        var look = new Look(Color);
        int sides = (int)MathF.Ceiling(-Screen.Visible.X / Screen.Width);
        for (int at = -sides; at <= sides; at++)
        {
            var sprite = at == 0 ? Sprite : Side?.Value ?? Sprite;
            var place = at % 2 == 0 ? onStage : new Matrix3x2(-1, 0, 0, 1, Screen.Width, 0) * onStage;
            DrawColumn(list, sprite, (at % 2 == 0 ? at : -at) * Screen.Width, place, look);
        }
        foreach (var sight in Sights)
            if (sight.IsInView) list.Draw(sight.Picture.Value, sight.Area, onStage, look);
    }

    private static void DrawColumn(DrawList list, Sprite sprite, float x, in Matrix3x2 place, in Look look)
    {
        list.Draw(sprite, Screen.Stage with { X = x }, place, look);
        float spare = Screen.Visible.Top - Screen.Height;
        if (spare <= 0) return;
        list.DrawPart(sprite, new Rect(0, 1 - EdgeRow, 1, EdgeRow), new Rect(x, Screen.Height, Screen.Width, spare), place, look);
        list.DrawPart(sprite, new Rect(0, 0, 1, EdgeRow), new Rect(x, -spare, Screen.Width, spare), place, look);
    }
}
