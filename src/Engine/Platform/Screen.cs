using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// The portrait stage that everything is laid out on, whatever the window's size: whole and centred. Places are in stage units,
/// (0, 0) is its lower left corner. What the window shows beyond the stage belongs to the backdrops.
/// </summary>
public static class Screen
{
    public const int Width = 720;
    public const int Height = 1280;

    public static readonly Rect Stage = new(0, 0, Width, Height);

    /// <summary>All that the window shows; never less than the stage.</summary>
    public static Rect Visible { get; private set; } = Stage;

    /// <summary>Pixels of the display for one stage unit.</summary>
    public static float Density { get; private set; } = 1;

    /// <summary>Stage units for the desktop's own pixel, by which the hand goes: a fine display has several pixels for it.</summary>
    public static float HandPixel { get; private set; } = 1;

    public static int PixelWidth { get; private set; } = Width;

    public static int PixelHeight { get; private set; } = Height;

    /// <summary>The part of the window, in pixels from its lower left corner, that nothing of the device covers.</summary>
    [field: PerRun]
    public static Rect SafeArea
    {
        get => field == default ? new Rect(0, 0, PixelWidth, PixelHeight) : field;
        set;
    }

    /// <summary>Lays the stage into a window or picture of so many pixels.</summary>
    /// <param name="fineness">Pixels across one of the desktop's own.</param>
    public static void Fit(int pixelWidth, int pixelHeight, float fineness = 1)
    {
        PixelWidth = Math.Max(1, pixelWidth);
        PixelHeight = Math.Max(1, pixelHeight);
        Density = Math.Min(PixelWidth / (float)Width, PixelHeight / (float)Height);
        HandPixel = fineness / Density;
        Visible = Rect.Around(Stage.Center, new Vector2(PixelWidth, PixelHeight) / Density);
    }

    /// <summary>The stage place of a pixel counted from the window's upper left corner.</summary>
    public static Vector2 FromPixel(Vector2 pixel) => new(Visible.X + pixel.X / Density, Visible.Top - pixel.Y / Density);
}
