/*
 * Loads an SVG file and sorts its drawn elements into parts, runs and placed drawings, all in file
 * order. The constructor first replaces references to single forms by copies, then reads the
 * viewBox, then lets Cut walk the tree and AddToRun gather neighbours. After that the tree stays
 * as it is: both Markup methods work on copies, which Complete turns into SVG text for one tint.
 */
using System.Xml.Linq;

namespace Noxa.Content;

/// <summary>An SVG file, cut into its parts and into runs of neighbours that belong to the same part.</summary>
internal sealed class DrawingSource
{
    private readonly XElement root;
    private readonly List<DrawnPart> parts = [];
    private readonly List<Run> runs = [];
    private readonly List<PlacedDrawing> placed = [];
    /// <summary>
    /// Keyed by the very elements of root, so a lookup with a copied element finds nothing.
    /// </summary>
    private readonly Dictionary<XElement, Run> runOf = [];

    public DrawingSource(string path)
    {
        Path = path;
        try { root = XElement.Load(path); }
        catch (System.Xml.XmlException e) { throw new ContentFault(path, $"isn't well-formed: {e.Message}", e); }
        // Must come before Cut, which takes any use element it meets for a placed drawing.
        ResolveUses();
        ViewBox = Numbers(root, "viewBox") is [var x, var y, var width, var height]
            ? (x, y, width, height)
            : throw new ContentFault(path, "has no viewBox; give it one of four numbers");
        // The −1 stands for lying in no part.
        Cut(root, -1);
    }

    public string Path { get; }

    public (float X, float Y, float Width, float Height) ViewBox { get; }

    /// <summary>Parts in file order: one that lies in another comes after it.</summary>
    public IReadOnlyList<DrawnPart> Parts => parts;

    public IReadOnlyList<Run> Runs => runs;

    /// <summary>Other drawings that this one shows between its own runs.</summary>
    public IReadOnlyList<PlacedDrawing> Placed => placed;

    public bool IsTinted => TakesColour(root);

    public string? Option(string name) => root.Attribute("data-" + name)?.Value;

    public float[]? Numbers(string name) => Numbers(root, "data-" + name);

    public float[]? Pivot(DrawnPart part) => Numbers(part.Element, "data-pivot");

    public float Number(XElement element, string attribute) =>
        Numbers(element, attribute) is [var number]
            ? number
            : throw new ContentFault(Path, $"\"{element.Id()}\" needs a number as its {attribute}");

    /// <summary>The drawing at rest.</summary>
    public string Markup(Kit kit, string tint) => Complete(new XElement(root), kit, tint);

    /// <summary>Some runs alone, shown even if they are hidden at rest.</summary>
    public string Markup(Kit kit, string tint, Func<Run, bool> shown) => Complete(Copy(root, shown)!, kit, tint);

    private static string Complete(XElement svg, Kit kit, string tint)
    {
        // The uses still left are whole placed drawings, which DrawingBaker draws itself between
        // the runs.
        svg.Descendants(Svg.Space + "use").Remove();
        kit.AddTo(svg, tint);
        return svg.ToString(SaveOptions.DisableFormatting);
    }

    private XElement? Copy(XElement element, Func<Run, bool> shown)
    {
        // Whatever doesn't count as drawn is kept, whichever runs are chosen.
        if (!element.IsDrawn()) return new XElement(element);
        // Without its display attribute, a run hidden at rest becomes visible, and so do the
        // groups around it.
        var attributes = element.Attributes().Where(attribute => attribute.Name != "display");
        if (runOf.TryGetValue(element, out var run)) return shown(run) ? new XElement(element.Name, attributes, element.Nodes()) : null;
        var children = element.Elements().Select(child => Copy(child, shown)).Where(child => child is not null).ToArray();
        // A group with nothing left in it goes, but the root stays even when empty, so Markup can
        // count on a result.
        return children.Length > 0 || element == root ? new XElement(element.Name, attributes, children) : null;
    }

    private void Cut(XElement outer, int part)
    {
        foreach (var element in outer.Elements().Where(Svg.IsDrawn))
        {
            if (element.Name.LocalName == "use")
            {
                // The number of runs so far is the drawing's place in the order: after two runs it
                // gets 2, above runs 0 and 1 and below run 2.
                placed.Add(PlacedDrawing.Read(element, runs.Count)
                    ?? throw new ContentFault(Path, $"places {element.Attribute("href")} without its x, y and width"));
                continue;
            }
            int own = part;
            if (element.Id() is { } id)
            {
                // Taken before the Add, so it is the new part's own index. The part is added
                // before its inside is cut, which puts outer parts ahead of inner ones.
                own = parts.Count;
                parts.Add(new DrawnPart(id, element, part));
            }
            else if (element.IsHidden()) continue;
            // Only an element with ids inside is opened up; any other goes into a run whole, with
            // all its children.
            if (element.Descendants().Any(inner => inner.Id() is not null)) Cut(element, own);
            else AddToRun(element, own);
        }
    }

    private void AddToRun(XElement element, int part)
    {
        bool isMark = part >= 0 && parts[part].IsMark;
        // A drawing placed since the last run carries the current run count. Joining that run
        // would put this element beneath the placed drawing, so a new run starts.
        bool isParted = placed.Count > 0 && placed[^1].Run == runs.Count;
        if (runs.Count == 0 || isParted || runs[^1].Part != part || runs[^1].Elements[^1].Parent != element.Parent)
            runs.Add(new Run(part, isMark));
        runs[^1].Elements.Add(element);
        // Paint set on a group is inherited, so the ancestors count as well. One tinted element is
        // enough to make the whole run tinted.
        runs[^1].IsTinted |= TakesColour(element) || element.Ancestors().Any(group => group.Attributes().Any(IsTint));
        runOf[element] = runs[^1];
    }

    private void ResolveUses()
    {
        // Listed in advance, because the loop replaces the elements it goes through.
        foreach (var use in root.Descendants(Svg.Space + "use").ToArray())
        {
            var id = use.Attribute("href")?.Value ?? "";
            // An href without # names a whole drawing and is left for Cut.
            if (!id.Contains('#')) continue;
            var copy = new XElement(FindForm(id));
            // Only the copy loses its ids; with them it would repeat the form's ids and be cut
            // into parts of its own.
            foreach (var element in copy.DescendantsAndSelf()) element.Attribute("id")?.Remove();
            // The group keeps the other attributes of the use, so an id there still makes the copy
            // a part.
            use.ReplaceWith(new XElement(Svg.Space + "g", use.Attributes().Where(attribute => attribute.Name != "href"), copy));
        }
    }

    /// <summary>
    /// Forms drawn once and used again: "#wing" of this drawing, or "elements/SpecialItem#item-cake" of another, shown or not.
    /// </summary>
    private XElement FindForm(string reference)
    {
        // "#wing" splits into an empty drawing name, meaning this file, and the id "wing".
        var (drawing, id) = (reference[..reference.IndexOf('#')], reference[(reference.IndexOf('#') + 1)..]);
        var home = drawing == "" ? root : XElement.Load(ArtFile.Find(drawing).First().File);
        var form = home.Descendants().FirstOrDefault(element => element.Id() == id)
            ?? throw new ContentFault(Path, $"uses \"{reference}\", which isn't there");
        // Another drawing was loaded just for this call and can be changed. A form of this drawing
        // belongs to root, where the change would show the hidden form itself.
        if (drawing != "") form.Attribute("display")?.Remove();
        return form;
    }

    private float[]? Numbers(XElement element, string attribute)
    {
        // Turns a bare format error into a fault that names the file, the attribute and its text.
        try { return element.Numbers(attribute); }
        catch (FormatException)
        {
            throw new ContentFault(Path, $"{attribute}=\"{element.Attribute(attribute)!.Value}\" must be numbers parted by spaces");
        }
    }

    private static bool TakesColour(XElement element) => element.DescendantsAndSelf().Attributes().Any(IsTint);

    /// <summary>
    /// The whole value must match, so a tint named inside a longer value, such as a style, doesn't
    /// count.
    /// </summary>
    private static bool IsTint(XAttribute attribute) => attribute.Value == $"url(#{Kit.Tint})";
}
