/*
 * Drives a packer through a repeatable mix of adds and removes and checks the places it hands out
 * against a list of those still held. The list has to change in step with the packer, or the
 * overlap check would compare with places already given back.
 */
using Noxa.Engine;

namespace Noxa.Tests;

public class ShelfPackerTests
{
    [Fact]
    public void GivenPlacesNeverOverlapAndAllComeBack()
    {
        const int size = 256;
        var packer = new ShelfPacker(size, size);
        var given = new List<(int X, int Y, int Width, int Height)>();
        // The fixed seed makes a failing run repeat exactly.
        var random = new System.Random(7);
        int refused = 0;
        for (int round = 0; round < 3000; round++)
        {
            if (given.Count > 0 && random.Next(5) < 2)
            {
                int at = random.Next(given.Count);
                packer.Remove(given[at].X, given[at].Y, given[at].Width);
                given.RemoveAt(at);
                continue;
            }
            int width = random.Next(1, 60), height = random.Next(1, 60);
            if (!packer.TryAdd(width, height, out int x, out int y))
            {
                refused++;
                continue;
            }
            Assert.True(x >= 0 && y >= 0 && x + width <= size && y + height <= size);
            Assert.DoesNotContain(given, other =>
                x < other.X + other.Width && other.X < x + width && y < other.Y + other.Height && other.Y < y + height);
            given.Add((x, y, width, height));
        }
        Assert.True(refused > 0, "the area was never full, so nothing was tried");
        foreach (var (x, y, width, _) in given) packer.Remove(x, y, width);
        Assert.True(packer.IsEmpty);
        // The whole area fits in one piece again, so freed space has to be joined and not just
        // counted.
        Assert.True(packer.TryAdd(size, size, out _, out _));
    }
}
