/*
 * Builds a small puppet in memory, so that tests can try motions without reading a drawing from
 * disk. Make joins one fixed drawing with the motions that the caller passes as text, which
 * MotionSheet reads first. Part and Sprite fill in the fields that repeat. Parts and sprites are
 * tied together by their place in the list, not by name.
 */
using Noxa.Engine;

namespace Noxa.Tests;

internal static class TestPuppets
{
    /// <summary>A head of 100 × 100 in the middle of its canvas, with eyes, an ear on each side, two mouths and a gauge.</summary>
    public static PuppetData Make(string motions, string name = "test/head")
    {
        // A sprite's first number and a part's parent are indexes into Parts: 0 is the head, 2 the
        // left ear, 7 the holder, which has no sprite. Inserting a part anywhere but at the end
        // shifts these numbers.
        var drawing = new DrawingData
        {
            Name = name,
            Width = 200,
            Height = 200,
            PixelsPerUnit = 1,
            Whole = Sprite(-1, 50, 50, 100, 100),
            Parts =
            [
                Part("head", 100, 150),
                Part("eyes", 100, 100, parent: 0),
                Part("ear-left", 60, 60, parent: 0),
                Part("ear-right", 140, 60, parent: 0),
                Part("mouth-closed", 100, 130, parent: 0),
                Part("mouth-open", 100, 130, parent: 0, hidden: true),
                new PartData { Id = "fill", Parent = 0, PivotX = 100, PivotY = 150, Gauge = GaugeDirection.Up },
                new PartData { Id = "holder", PivotX = 100, PivotY = 50, Radius = 20, Order = 4 },
            ],
            Sprites =
            [
                Sprite(0, 50, 50, 100, 100, isContour: true), Sprite(0, 50, 50, 100, 100),
                Sprite(1, 80, 80, 40, 20), Sprite(2, 50, 40, 20, 20),
                Sprite(3, 130, 40, 20, 20), Sprite(4, 90, 120, 20, 10), Sprite(5, 90, 120, 20, 10), Sprite(6, 60, 60, 80, 80),
            ],
        };
        return new PuppetData(new Drawing(drawing), new MotionBook(MotionSheet.Read("test.motion", motions)));
    }

    private static PartData Part(string id, float x, float y, int parent = -1, bool hidden = false) =>
        new() { Id = id, Parent = parent, PivotX = x, PivotY = y, Hidden = hidden };

    /// <summary>
    /// The image is zero bytes, four for each pixel, so a test can learn something from places and
    /// sizes but not from colours.
    /// </summary>
    private static SpriteData Sprite(int part, float x, float y, int width, int height, bool isContour = false) => new()
    {
        Part = part,
        IsContour = isContour,
        X = x,
        Y = y,
        Width = width,
        Height = height,
        Images = [ImageData.Pack(width, height, 4, new byte[width * height * 4])],
    };
}
