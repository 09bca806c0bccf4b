/*
 * Fills a texture atlas with single-coloured pictures, then draws the stored sprites across the
 * stage and compares the middle pixel with the colour that went in. It needs a host that really
 * draws, because the result is read back from the window.
 */
using System.Numerics;

namespace Noxa.Tests;

public class AtlasTests
{
    [DrawingFact]
    public void PicturesFillTheCellsRowByRowAndAreFoundAgain()
    {
        using var host = new TestHost(draws: true);
        int updates = 0;
        // Larger than the stage, whose edges must not cut it.
        var atlas = new TextureAtlasBuilder(2048, 2000, cellSize: 1000, () => updates++);
        (string Id, byte[] Colour)[] pictures =
        [
            ("a", [255, 0, 0, 255]), ("a", [9, 9, 9, 255]), ("b", [0, 255, 0, 255]), ("c", [0, 0, 255, 255]), ("d", [255, 255, 0, 255]),
            ("too many", [9, 9, 9, 255]),
        ];
        // 2048 by 2000 with cells of 1000 gives 2 columns and 2 rows, so a, b, c and d fill the
        // atlas and the last picture finds no room.
        foreach (var (id, colour) in pictures)
        {
            var texture = new Texture(1, 1);
            texture.Write(colour);
            atlas.AddTexture(id, texture, 1000);
        }
        atlas.UpdateAtlas();
        // The second update has nothing new to write, so the callback must have run once.
        atlas.UpdateAtlas();
        Assert.Equal((1, false), (updates, atlas.TryGetSprite("too many", out _)));

        // The first entry of an id counts: "a" must come back red, not in the grey of its repeat.
        // SkipLast leaves out the picture that didn't fit.
        foreach (var (id, colour) in pictures.DistinctBy(picture => picture.Id).SkipLast(1))
        {
            Assert.True(atlas.TryGetSprite(id, out var sprite));
            var list = new DrawList();
            list.Draw(sprite, Screen.Stage, Matrix3x2.Identity, Look.Plain);
            GraphicsDevice.Current!.Draw(list, Color.Black);
            var shown = GraphicsDevice.Current.ReadWindow();
            // Four bytes make a pixel; the offset leads to the middle one, of which red, green and
            // blue are compared.
            Assert.Equal(colour[..3], shown.Pixels.AsSpan((shown.Height / 2 * shown.Width + shown.Width / 2) * 4, 3).ToArray());
        }
    }
}
