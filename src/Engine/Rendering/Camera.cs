using System.Numerics;

namespace Noxa.Engine;

/// <summary>Looks straight at the world and shows a part of it on the stage.</summary>
public sealed class Camera : Component
{
    private const float DefaultHalfHeight = Screen.Height / Sprite.PixelsPerUnit / 2;

    /// <summary>Half the height of the world that fits the stage.</summary>
    public float OrthographicSize = DefaultHalfHeight;

    /// <summary>Cameras with a greater depth draw over the others.</summary>
    public float Depth;

    /// <summary>Seen where nothing is drawn; the lowest camera's counts.</summary>
    public Color BackgroundColor = Color.Black;

    /// <summary>Object layers that it shows; empty for all.</summary>
    public string[] Layers = [];

    /// <summary>The lowest running camera tagged "MainCamera", else the lowest one.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? found = null;
            foreach (var camera in World.Current.Track<Camera>())
                if (found is null || Rank(camera).CompareTo(Rank(found)) < 0) found = camera;
            return found;

            static (bool, float) Rank(Camera camera) => (camera.SceneObject.Tag != "MainCamera", camera.Depth);
        }
    }

    /// <summary>From the world to the stage.</summary>
    public Matrix3x2 ToStage
    {
        get
        {
            var place = Transform.Position;
            return StageMatrix(OrthographicSize, new Vector2(place.X, place.Y), Transform.Rotation);
        }
    }

    /// <summary>All of the world that the window shows; more than the stage where the window is wider or higher.</summary>
    public Rect VisibleWorld
    {
        get
        {
            Matrix3x2.Invert(ToStage, out var toWorld);
            return Screen.Visible.Transform(toWorld);
        }
    }

    /// <summary>What is shown while no camera runs: the world's middle at its natural size.</summary>
    internal static Matrix3x2 WithoutCamera => StageMatrix(DefaultHalfHeight, Vector2.Zero, 0);

    public Vector2 WorldToScreen(Vector3 place) => Vector2.Transform(new Vector2(place.X, place.Y), ToStage);

    /// <summary>The place on the plane z = 0 behind a point of the stage.</summary>
    public Vector3 ScreenToWorld(Vector2 place) =>
        Matrix3x2.Invert(ToStage, out var toWorld) ? new Vector3(Vector2.Transform(place, toWorld), 0) : default;

    /// <param name="place">From (0, 0), the stage's lower left corner, to (1, 1).</param>
    public Vector3 ViewportToWorld(Vector2 place) => ScreenToWorld(place * Screen.Stage.Size);

    public bool Sees(SceneObject thing) => Layers.Length == 0 || Array.IndexOf(Layers, thing.Layer) >= 0;

    private static Matrix3x2 StageMatrix(float halfHeight, Vector2 place, float turn)
    {
        float scale = Screen.Height / 2f / (halfHeight == 0 ? 1 : halfHeight);
        var matrix = Matrix3x2.CreateTranslation(-place);
        if (turn != 0) matrix *= Matrix3x2.CreateRotation(-float.DegreesToRadians(turn));
        return matrix * Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(Screen.Stage.Center);
    }
}
