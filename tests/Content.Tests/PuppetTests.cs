/*
 * Checks how an SVG drawing is baked into a puppet of parts and sprites, and what faults are
 * reported on the way. Bake and Check both start from Write, which wraps a fragment in an svg
 * element and saves it as drawing.svg in a temporary folder. Faults in baking surface as a
 * ContentFault, while DrawingCheck returns a list of all it finds.
 */
using Noxa.Engine;

namespace Noxa.Content.Tests;

public sealed class PuppetTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("drawings").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Parts_hang_together_as_they_are_drawn()
    {
        // The ears come before the head, so that they lie behind it, and still have to hang on it.
        // Hat and counter are both hidden, but only the hat keeps sprites.
        var drawing = Bake("""
            <g id="ears" data-pivot="64 40">
              <circle cx="40" cy="30" r="12" fill="url(#pink)"/>
              <circle cx="88" cy="30" r="12" fill="url(#pink)"/>
            </g>
            <circle id="head" cx="64" cy="70" r="44" fill="url(#orange)"/>
            <circle id="eyes" cx="64" cy="60" r="8" fill="#000"/>
            <circle cx="64" cy="80" r="6" fill="#f00"/>
            <g id="hat" display="none">
              <rect x="50" y="10" width="28" height="30" fill="#00f"/>
              <rect id="band" x="50" y="30" width="28" height="6" fill="#fff"/>
            </g>
            <circle id="counter" cx="100" cy="100" r="16" display="none"/>
            <rect id="fill" data-gauge="up" x="56" y="96" width="16" height="12" fill="url(#tint)"/>
            """);

        var parts = drawing.Parts.ToDictionary(part => part.Id);
        string ParentOf(string id) => parts[id].Parent < 0 ? "" : drawing.Parts[parts[id].Parent].Id;
        Assert.Equal("head", ParentOf("ears"));
        Assert.Equal("head", ParentOf("eyes"));
        Assert.Equal("", ParentOf("head"));
        Assert.Equal("hat", ParentOf("band"));
        // Inner means nested in the parent's group, like the band in the hat. The eyes hang on the
        // head without being nested.
        Assert.True(parts["band"].IsInner && !parts["eyes"].IsInner);
        Assert.True(parts["hat"].Hidden && !parts["head"].Hidden);
        // Parents come before their children, so a single pass over the parts meets each parent
        // first.
        Assert.All(drawing.Parts.Select((part, index) => (part, index)), entry => Assert.True(entry.part.Parent < entry.index));
        Assert.Equal(GaugeDirection.Up, parts["fill"].Gauge);

        // The nose has no id, but lies on the head.
        var fills = drawing.Sprites.Where(sprite => !sprite.IsContour).Select(sprite => drawing.Parts[sprite.Part].Id);
        Assert.Equal(["ears", "head", "eyes", "head", "hat", "band", "fill"], fills);
        // True sorts before false in descending order, so this holds only if all contours come
        // before all fills.
        Assert.True(drawing.Sprites.Select(sprite => sprite.IsContour)
            .SequenceEqual(drawing.Sprites.Select(sprite => sprite.IsContour).OrderDescending()));
        // The counter has no sprite of its own; its order is the index of the sprite drawn next
        // after it, the fill.
        Assert.Equal("fill", drawing.Parts[drawing.Sprites[parts["counter"].Order].Part].Id);
        // 16 * 0.9 * 128 / 96 = 19.2, with 0.6 to spare either way.
        Assert.Equal(16 * 0.9f * 128 / 96, parts["counter"].Radius, 0.6f);
        // Distinct keeps the order of first appearance: the first fill is untinted, and a tinted
        // one follows.
        Assert.Equal([false, true], drawing.Sprites.Where(sprite => !sprite.IsContour).Select(sprite => sprite.IsTinted).Distinct());
        Assert.Equal(["blue", "pink", "green", "red", "orange", "purple"], drawing.Tints);
    }

    /// <summary>
    /// A pivot that is no pair of numbers, a parent that doesn't exist, an unknown gauge direction
    /// and broken XML must each stop the baking.
    /// </summary>
    [Theory]
    [InlineData("<path id=\"a\" data-pivot=\"left 3\" d=\"M0 0H50V50Z\"/>", "data-pivot=\"left 3\"")]
    [InlineData("<path id=\"a\" data-parent=\"b\" d=\"M0 0H50V50Z\"/>", "parent \"b\"")]
    [InlineData("<path id=\"a\" data-gauge=\"down\" d=\"M0 0H50V50Z\"/>", "data-gauge=\"down\"")]
    [InlineData("<path", "well-formed")]
    public void Faults_name_the_file_and_the_place(string body, string place)
    {
        var fault = Assert.Throws<ContentFault>(() => Bake(body));
        Assert.Contains("drawing.svg", fault.Message);
        Assert.Contains(place, fault.Message);
    }

    [Fact]
    public void The_game_s_drawings_have_no_faults() => Assert.Empty(DrawingCheck.FindFaults());

    [Fact]
    public void Check_finds_what_a_renderer_passes_over()
    {
        var faults = DrawingCheck.FindFaults(Write("""
            <path id="a" d="M0 0H50V50Z" fill="url(#rad)"/>
            <path id="a" data-pivto="3 3" d="M0 0H50V50Z"/>
            """), ArtFile.Kit).ToArray();
        // The repeated id counts as one fault, not as one for each element that bears it.
        Assert.Equal(3, faults.Length);
        Assert.Contains(faults, fault => fault.Contains("line 2") && fault.Contains("\"rad\""));
        Assert.Contains(faults, fault => fault.Contains("line 3") && fault.Contains("data-pivto"));
        Assert.Contains(faults, fault => fault.Contains("\"a\" is given 2 times"));
    }

    private DrawingData Bake(string body) =>
        new DrawingBaker(new DrawingSource(Write(body)), ArtFile.Kit, "drawing", 1, asPuppet: true).Bake();

    private string Write(string body)
    {
        var path = Path.Combine(folder, "drawing.svg");
        File.WriteAllText(path, $"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 128 128\">\n{body}\n</svg>");
        return path;
    }
}
