/*
 * Makes, fills and frees OpenGL textures for the engine's Texture objects. Prepare returns the
 * card's side of a texture, creating it on first use and filling it from a picture file or through
 * MakeRoom; Write relies on it before replacing an area. Released names are only queued by Forget,
 * and FreeForgotten deletes them later or keeps one from a picture file as the spare. TakeSpare
 * hands that room to the next texture with a file. Bind remembers the last bound texture to save
 * repeated calls, so deleting must reset that memory.
 */
using Silk.NET.OpenGL;

namespace Noxa.Engine;

public sealed unsafe partial class GraphicsDevice
{
    private const int SpareFrames = 60;

    /// <summary>
    /// Guarded by a lock on itself, since finalizers add to it from their own thread, where no
    /// OpenGL call may be made for this context.
    /// </summary>
    private readonly List<(uint Name, (int, int)? FileSize)> forgotten = [];
    private DeviceTexture? bound;

    /// <summary>The room of the last large picture that went. Making such room takes a software renderer several frames' time.</summary>
    private (uint Name, (int, int)? FileSize, long Since)? spare;

    internal void Write(Texture texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (Prepare(texture) is not { } target) return;
        Bind(target);
        WriteLevel(texture, 0, x, y, width, height, pixels);
        HasNewPixels = true;
        if (!texture.HasMipmaps) return;
        // Sized for level 1, the largest of the smaller ones. From level 2 on, Halve reads and
        // writes this same buffer, so it has to work in place: 64 by 32 becomes 32 by 16, then 16
        // by 8.
        using var smaller = new ScratchPixels(width / 2, height / 2);
        for (int level = 1; level <= Mipmaps.Levels; level++)
        {
            Mipmaps.Halve(level == 1 ? pixels : smaller.Bytes, width >> level - 1, height >> level - 1, smaller.Bytes);
            WriteLevel(texture, level, x, y, width, height, smaller.Bytes);
        }
    }

    /// <summary>The card's side of a texture, made when it is first needed; none for a disposed one.</summary>
    internal DeviceTexture? Prepare(Texture texture)
    {
        // What another device made does not count; the texture then gets a new counterpart below.
        if (texture.OnDevice is { } known && known.Device == this)
        {
            if (texture.File is { IsTooCoarse: true } coarse) Fill(known, coarse);
            return known;
        }
        if (texture.IsDisposed) return null;
        // Only textures with a file take the spare, as only such rooms are kept. The parameters
        // below are set in either case, because a spare still has those of its former texture.
        var made = texture.OnDevice = (texture.File is null ? null : TakeSpare()) ?? new DeviceTexture(this, gl.GenTexture());
        Bind(made);
        var near = texture.IsSmooth ? TextureMinFilter.Linear : TextureMinFilter.Nearest;
        Set(TextureParameterName.TextureMinFilter, (int)(texture.HasMipmaps ? TextureMinFilter.LinearMipmapNearest : near));
        Set(TextureParameterName.TextureMagFilter, (int)near);
        Set(TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        // OpenGL expects levels down to a single pixel unless told otherwise; without this limit,
        // a texture with fewer mipmaps would count as incomplete.
        Set(TextureParameterName.TextureMaxLevel, texture.HasMipmaps ? Mipmaps.Levels : 0);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, Mipmaps.Sharpening);
        if (texture.File is { } file) Fill(made, file);
        else MakeRoom(texture);
        return made;
    }

    /// <summary>May be called from any thread; the texture goes before the next picture.</summary>
    internal void Forget(uint texture, (int, int)? fileSize)
    {
        lock (forgotten) forgotten.Add((texture, fileSize));
    }

    private DeviceTexture? TakeSpare()
    {
        // Emptying the queue first lets a picture released a moment ago give its room to this one.
        FreeForgotten();
        if (spare is not var (name, size, _)) return null;
        // The name changes owner here; if it stayed in the spare, DropSpare would later delete a
        // texture in use.
        spare = null;
        return new DeviceTexture(this, name) { FileSize = size };
    }

    private void DropSpare()
    {
        if (spare is var (name, _, _)) gl.DeleteTexture(name);
        spare = null;
    }

    private void MakeRoom(Texture texture)
    {
        var format = texture.Kind == TextureKind.Picture ? InternalFormat.Rgba8 : InternalFormat.R8;
        if (texture.NeedsNoClearing)
        {
            // A null pointer reserves the memory and leaves its content undefined.
            MakeLevels(null);
            return;
        }
        using var fresh = new ScratchPixels(texture.Width, texture.Height);
        texture.Packed?.Unpack(fresh.Bytes);
        fixed (byte* pixels = texture.Content is { } kept ? kept : fresh.Bytes) MakeLevels(pixels);

        void MakeLevels(byte* pixels)
        {
            for (int level = 0; level <= (texture.HasMipmaps ? Mipmaps.Levels : 0); level++)
                gl.TexImage2D(TextureTarget.Texture2D, level, format, (uint)texture.Width >> level, (uint)texture.Height >> level, 0,
                    FormatOf(texture), PixelType.UnsignedByte, pixels);
        }
    }

    private void Fill(DeviceTexture target, PictureFile file)
    {
        using var picture = file.TakePixels();
        // Without new pixels the texture stays as it was.
        if (picture is null) return;
        Bind(target);
        var (width, height) = ((uint)picture.Width, (uint)picture.Height);
        var pixels = (void*)picture.GetPixels();
        // Equal sizes overwrite the existing memory, as when a spare of 1920 by 1080 gets another
        // picture of that size. A new texture has no FileSize and so always takes the other way.
        if (target.FileSize == (picture.Width, picture.Height))
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, width, height, PixelFormat.Bgra, PixelType.UnsignedByte, pixels);
        else
            gl.TexImage2D(
                TextureTarget.Texture2D, 0, InternalFormat.Rgba, width, height, 0, PixelFormat.Bgra, PixelType.UnsignedByte, pixels);
        // Also marks the texture as one from a file, which FreeForgotten may keep as the spare.
        target.FileSize = (picture.Width, picture.Height);
    }

    /// <summary>The area is given in pixels of the full texture.</summary>
    private void WriteLevel(Texture texture, int level, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        // Shifts drop remainders: x = 8 lands on 4 at level 1 and on 2 at level 2, but an odd x
        // would slip by half a pixel.
        fixed (byte* start = pixels)
            gl.TexSubImage2D(TextureTarget.Texture2D, level, x >> level, y >> level, (uint)width >> level, (uint)height >> level,
                FormatOf(texture), PixelType.UnsignedByte, start);
    }

    private void Set(TextureParameterName parameter, int value) => gl.TexParameter(TextureTarget.Texture2D, parameter, value);

    private void Bind(DeviceTexture texture)
    {
        if (bound == texture) return;
        bound = texture;
        gl.BindTexture(TextureTarget.Texture2D, texture.Name);
    }

    private void FreeForgotten()
    {
        lock (forgotten)
        {
            foreach (var (name, fileSize) in forgotten)
            {
                if (fileSize is null) gl.DeleteTexture(name);
                else
                {
                    // The latest room wins: of two forgotten pictures, the first is deleted and
                    // the second kept.
                    DropSpare();
                    spare = (name, fileSize, Time.FrameCount);
                }
            }
            // Deleting a bound texture unbinds it in OpenGL, so the remembered one may no longer
            // hold and the next Bind has to make its call.
            if (forgotten.Count > 0) bound = null;
            forgotten.Clear();
        }
        // A spare from frame 100 survives up to frame 160 and goes from 161 on. Without a spare
        // the comparison with null is false.
        if (Time.FrameCount > spare?.Since + SpareFrames) DropSpare();
    }

    /// <summary>
    /// Has to match the format chosen in MakeRoom and the bytes handed in: four for each pixel of a
    /// Picture, one for other kinds.
    /// </summary>
    private static PixelFormat FormatOf(Texture texture) => texture.Kind == TextureKind.Picture ? PixelFormat.Rgba : PixelFormat.Red;
}
