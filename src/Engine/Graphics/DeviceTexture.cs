namespace Noxa.Engine;

/// <summary>What the device made for a texture. Given back when the texture is disposed or nobody knows it any more.</summary>
internal sealed class DeviceTexture(GraphicsDevice device, uint name)
{
    private int released;

    public GraphicsDevice Device => device;

    public uint Name => name;

    /// <summary>The pixels that it holds of a <see cref="PictureFile"/>; none for other textures.</summary>
    public (int Width, int Height)? FileSize { get; set; }

    public void Release()
    {
        if (Interlocked.Exchange(ref released, 1) != 0) return;
        GC.SuppressFinalize(this);
        device.Forget(name, FileSize);
    }

    ~DeviceTexture() => Release();
}
