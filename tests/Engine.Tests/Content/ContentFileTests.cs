/*
 * Tests that drawings survive a trip through a file and that broken files are reported by name.
 * Each test case has its own instance and so its own temporary file, which Dispose deletes.
 * MakeDrawing gives a small drawing, which the tests save, sometimes damage, and load again.
 */
using Noxa.Engine;

namespace Noxa.Engine.Tests;

public sealed class ContentFileTests : IDisposable
{
    private readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    [Fact]
    public void A_drawing_comes_back_with_its_pixels()
    {
        var pixels = new byte[37 * 5 * 4];
        // The fixed seed gives the same noise in each run, so a failure can be repeated.
        new System.Random(1).NextBytes(pixels);
        MakeDrawing(pixels).Save(file);
        var loaded = DrawingData.Load(file);
        // The sprite has a single image, and asking for tint 3 still yields that one.
        Assert.Equal(pixels, loaded.Whole.Image(tint: 3).Unpack());
        Assert.Equal((1f, 2f, 3f, 4f), loaded.Slice);
        Assert.Equal(0.5f, loaded.Parts[loaded.FindPart("lid")].PivotX);
    }

    [Theory]
    [InlineData(0, "is no")]
    [InlineData(4, "format")]
    [InlineData(12, "damaged")]
    [InlineData(60, "damaged")]
    public void A_changed_byte_is_noticed(int place, string fault)
    {
        MakeDrawing(new byte[37 * 5 * 4]).Save(file);
        var bytes = File.ReadAllBytes(file);
        // Flips one bit. The place decides the fault: byte 0 makes the file unrecognised, byte 4
        // changes its format, and 12 and 60 count as damage.
        bytes[place] ^= 8;
        File.WriteAllBytes(file, bytes);
        var noticed = Assert.Throws<ContentException>(() => DrawingData.Load(file));
        Assert.Contains(fault, noticed.Message);
        Assert.Contains(file, noticed.Message);
    }

    [Fact]
    public void A_missing_or_cut_file_is_named()
    {
        Assert.Contains("gone.drawing", Assert.Throws<ContentException>(() => DrawingData.Load("gone.drawing")).Message);
        MakeDrawing(new byte[37 * 5 * 4]).Save(file);
        // Drops the last three bytes, as a write that broke off would.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^3]);
        Assert.Throws<ContentException>(() => DrawingData.Load(file));
    }

    private static DrawingData MakeDrawing(byte[] pixels) => new()
    {
        Name = "test",
        Width = 37,
        Height = 5,
        PixelsPerUnit = 1,
        Slice = (1, 2, 3, 4),
        Parts = [new PartData { Id = "lid", PivotX = 0.5f, PivotY = 7 }],
        Whole = new SpriteData { X = 0, Y = 0, Width = 37, Height = 5, Images = [ImageData.Pack(37, 5, 4, pixels)] },
    };
}
