using System.Numerics;

namespace Noxa.LevelEditor;

/// <summary>
/// Stretches a sheet over the whole window, and shrinks it where that is narrower than 16:9. The camera then puts the board into the room
/// that the panels leave.
/// </summary>
internal sealed class EditorDesk : Component
{
    private const float LeastWidth = Screen.Height * 16 / 9f;

    /// <summary>With its frame and the numbers of rows and columns.</summary>
    private static readonly Vector2 BoardSize = EditorCell.Size * (LevelEditorGameBoard.Side + 1);

    /// <summary>None for a sheet that lies over a game.</summary>
    public Camera? Camera;

    public Padding AroundBoard;

    private Rect fitted;

    protected override void OnEnable() => Update();

    protected override void Update()
    {
        if (fitted == Screen.Visible) return;
        fitted = Screen.Visible;
        float scale = Math.Min(1, fitted.Width / LeastWidth);
        var sheet = (RectTransform)Transform;
        sheet.AnchorMin = sheet.AnchorMax = RectTransform.Middle;
        (sheet.SizeDelta, sheet.LocalScale) = (fitted.Size / scale, new Vector3(scale, scale, 1));
        if (Camera is null) return;

        var room = fitted.Size - new Vector2(AroundBoard.Horizontal, AroundBoard.Vertical) * scale;
        float zoom = Math.Min(room.X / BoardSize.X, room.Y / BoardSize.Y);
        var middle = new Vector2(AroundBoard.Left - AroundBoard.Right, AroundBoard.Bottom - AroundBoard.Top) / 2 * scale;
        Camera.OrthographicSize = Screen.Height / 2f / zoom;
        Camera.Transform.LocalPosition = new Vector3(-middle / zoom, Camera.Transform.LocalPosition.Z);
    }
}
