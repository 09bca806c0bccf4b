namespace Noxa.Engine;

/// <summary>An off-screen picture that shows an area of the stage and can be drawn like any texture.</summary>
public sealed class Surface : IDisposable
{
    private GraphicsDevice? device;
    private uint frame;

    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="area">What of the stage it shows.</param>
    public Surface(int width, int height, Rect area)
    {
        Texture = new Texture(width, height);
        Area = area;
    }

    public Texture Texture { get; }

    public Rect Area { get; }

    public void Dispose()
    {
        device?.DeleteFrame(frame);
        device = null;
        Texture.Dispose();
    }

    internal uint FrameOn(GraphicsDevice asking)
    {
        if (device == asking) return frame;
        device = asking;
        return frame = asking.MakeFrame(Texture);
    }
}
