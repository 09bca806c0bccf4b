/*
 * Turns draw lists into OpenGL calls, aimed at the window or at a surface, and reads finished
 * pixels back. The constructor sets the state that all drawing relies on. Both public Draw methods
 * bind their target and hand a projection to the private one, which arranges and uploads the list,
 * then walks its batches, changing clip and shader only where a batch differs from the one before.
 * Frames made for surfaces are deleted only while their device is still the current one.
 */
using Silk.NET.OpenGL;

namespace Noxa.Engine;

/// <summary>Draws on the graphics card through OpenGL 3.3. There is one at a time, made and used on the main thread.</summary>
public sealed unsafe partial class GraphicsDevice : IDisposable
{
    private readonly GL gl;
    private readonly Shader pictures, copies, distances;
    private readonly uint layout, vertexBuffer, indexBuffer;
    /// <summary>
    /// The shader whose projection and blending are set for the list being drawn; Use compares
    /// against it to skip needless changes.
    /// </summary>
    private Shader? used;

    /// <param name="findFunction">Finds a function of the current drawing context by name.</param>
    public GraphicsDevice(Func<string, IntPtr> findFunction)
    {
        if (Current is not null) throw new InvalidOperationException("Another device draws already: dispose it first.");
        Memory.ReturnLargeBlocksAtOnce();
        gl = GL.GetApi(findFunction);
        // Comes before the shaders, which are written for version 3.3 and would not compile on
        // less.
        CheckVersion();
        pictures = new Shader(gl, ShaderSource.Pictures);
        copies = new Shader(gl, ShaderSource.Copies);
        distances = new Shader(gl, ShaderSource.Distances);
        (layout, vertexBuffer, indexBuffer) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer());
        DescribeVertices();
        // Colours arrive already multiplied by their opacity, so the source counts in full. An
        // additive Look packs its tint with opacity 0: the target then keeps 1 - 0 of itself and
        // the picture is added on top.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.DepthTest);
        // Rows lie without gaps. By default OpenGL starts each row at a multiple of four bytes, so
        // a row of 5 one-byte pixels would be taken for 8.
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        // Set last, so a constructor that throws leaves no half-made device as the current one.
        Current = this;
    }

    public static GraphicsDevice? Current { get; private set; }

    /// <summary>As the driver calls the card.</summary>
    public string Name => gl.GetStringS(StringName.Renderer) ?? "";

    /// <summary>How many times the card was asked to draw in the last picture.</summary>
    public int BatchCount { get; private set; }

    /// <summary>A texture was written since the last picture.</summary>
    public bool HasNewPixels { get; private set; }

    internal SpritePages Pages { get; } = new();

    /// <summary>Draws the list into the window.</summary>
    public void Draw(DrawList list, Color background)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        Draw(list, background, new Projection(Screen.Visible, Screen.PixelWidth, Screen.PixelHeight, IsUpsideDown: false));
        HasNewPixels = false;
    }

    /// <summary>Draws the list into an off-screen picture: over a new background, or over what is there.</summary>
    public void Draw(DrawList list, Surface surface, Color? background)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, surface.FrameOn(this));
        // Upside down puts the stage's top into OpenGL's lowest row, which is read first, so
        // Read(Surface) needs no flip as ReadWindow does.
        Draw(list, background, new Projection(surface.Area, surface.Texture.Width, surface.Texture.Height, IsUpsideDown: true));
        HasNewPixels = true;
    }

    /// <summary>Returns when all that was asked for is drawn.</summary>
    public void Finish() => gl.Finish();

    /// <summary>What the window shows, before it is presented.</summary>
    public Picture ReadWindow()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        var picture = Read(Screen.PixelWidth, Screen.PixelHeight);
        picture.Flip();
        return picture;
    }

    public Picture Read(Surface surface)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, surface.FrameOn(this));
        return Read(surface.Texture.Width, surface.Texture.Height);
    }

    public void Dispose()
    {
        // A second call ends here, as Current no longer points to this device.
        if (Current != this) return;
        Current = null;
        FreeForgotten();
        DropSpare();
        gl.DeleteVertexArray(layout);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
        pictures.Dispose();
        copies.Dispose();
        distances.Dispose();
        gl.Dispose();
    }

    /// <summary>
    /// Leaves the new frame bound, so callers bind the target they want afterwards. Prepare must
    /// yield a texture here.
    /// </summary>
    internal uint MakeFrame(Texture texture)
    {
        uint frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Prepare(texture)!.Name, 0);
        return frame;
    }

    internal void DeleteFrame(uint frame)
    {
        if (Current == this) gl.DeleteFramebuffer(frame);
    }

    private void Draw(DrawList list, Color? background, Projection projection)
    {
        FreeForgotten();
        list.Arrange();
        gl.Viewport(0, 0, (uint)projection.PixelWidth, (uint)projection.PixelHeight);
        // Clearing obeys the scissor too: left on, it would confine the background to an old clip.
        gl.Disable(EnableCap.ScissorTest);
        if (background is var (r, g, b, a))
        {
            // Multiplied like all other colours: white at opacity 0.5 clears to 0.5 in all four
            // channels.
            gl.ClearColor(r * a, g * a, b * a, a);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        Upload(list);
        // The last list may have had another projection, so the first batch must set its shader up
        // again.
        used = null;
        // Clip 0 means the whole target, which matches the scissor switched off above.
        int clip = 0;
        BatchCount = 0;
        foreach (ref readonly var batch in list.Batches)
        {
            // A batch whose texture can't be prepared is left out and not counted.
            if (Prepare(batch.Texture) is not { } texture) continue;
            if (batch.Clip != clip)
            {
                clip = batch.Clip;
                Cut(clip == 0 ? null : projection.PixelsOf(list.ClipOf(in batch)));
            }
            Use(batch.IsCopy ? copies : batch.Texture.Kind == TextureKind.Distances ? distances : pictures, projection);
            Bind(texture);
            // The offset is in bytes: first index 6 starts at byte 24.
            gl.DrawElements(
                PrimitiveType.Triangles, (uint)batch.IndexCount, DrawElementsType.UnsignedInt, (void*)(batch.FirstIndex * sizeof(int)));
            BatchCount++;
        }
        gl.Disable(EnableCap.ScissorTest);
    }

    private void Upload(DrawList list)
    {
        // The layout remembers the index buffer but not the vertex buffer, so only the latter is
        // bound again.
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, list.Vertices, BufferUsageARB.StreamDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, list.Indices, BufferUsageARB.StreamDraw);
    }

    private void Use(Shader shader, Projection projection)
    {
        if (used == shader) return;
        used = shader;
        if (shader == copies) gl.Disable(EnableCap.Blend);
        else gl.Enable(EnableCap.Blend);
        shader.Use(projection.ToCard);
    }

    private void Cut((int X, int Y, int Width, int Height)? area)
    {
        if (area is not var (x, y, width, height))
        {
            gl.Disable(EnableCap.ScissorTest);
            return;
        }
        gl.Enable(EnableCap.ScissorTest);
        // PixelsOf never gives negative sizes, so the casts are exact; a clip outside the target
        // gets no area and hides its batches.
        gl.Scissor(x, y, (uint)width, (uint)height);
    }

    /// <summary>
    /// Reads whichever frame the caller has bound, lowest row first.
    /// </summary>
    private Picture Read(int width, int height)
    {
        var picture = new Picture(width, height);
        fixed (byte* pixels = picture.Pixels)
            gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        return picture;
    }

    /// <summary>
    /// Place, texel, tint and light, at bytes 0, 8, 16 and 20. Numbers and offsets must agree with
    /// ShaderSource.Corners and with Vertex.
    /// </summary>
    private void DescribeVertices()
    {
        gl.BindVertexArray(layout);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        Describe(0, 2, VertexAttribPointerType.Float, 0);
        Describe(1, 2, VertexAttribPointerType.Float, 8);
        Describe(2, 4, VertexAttribPointerType.UnsignedByte, 16);
        Describe(3, 4, VertexAttribPointerType.UnsignedByte, 20);
    }

    private void Describe(uint place, int size, VertexAttribPointerType type, int offset)
    {
        gl.EnableVertexAttribArray(place);
        // Bytes are scaled to 0…1, so 255 arrives as 1.0; floats pass unchanged.
        gl.VertexAttribPointer(place, size, type, type == VertexAttribPointerType.UnsignedByte, Vertex.Size, (void*)offset);
    }

    private void CheckVersion()
    {
        gl.GetInteger(GetPName.MajorVersion, out int major);
        gl.GetInteger(GetPName.MinorVersion, out int minor);
        // 3.2 gives 32 and is refused, 4.0 gives 40 and passes.
        if (major * 10 + minor >= 33) return;
        Logger.Log($"The graphics driver offers OpenGL {gl.GetStringS(StringName.Version)}.");
        throw new PlatformException(PlatformException.DriverMissing);
    }
}
