/*
 * Renders each run of a drawing to a layer, then turns the layers into sprites and a tree of
 * parts. The constructor does all of it, in an order that matters: masks give the joints, both
 * give the tree, and the tree lets Arrange settle the loose layers. Outlines and fills are made
 * from the arranged layers. Parts are renumbered so that parents come first, and sprites and
 * parents refer to the new numbers.
 */
using Noxa.Engine;

namespace Noxa.Content;

/// <summary>Cuts a drawing into movable sprites: the outlines of all parts below, their fills above.</summary>
internal sealed class Puppet
{
    /// <summary>An outline of which less than this many pixels show at rest lies under other parts and isn't kept.</summary>
    private const double LeastOutline = 12;

    private readonly DrawingSource source;
    private readonly Frame frame;
    private readonly float pixelsPerUnit;
    private readonly List<Layer> layers = [];
    private readonly Bitmap[] masks;
    private readonly PartTree tree;

    public Puppet(DrawingSource source, Kit kit, Frame frame, float pixelsPerUnit, string[] tints)
    {
        this.source = source;
        this.frame = frame;
        this.pixelsPerUnit = pixelsPerUnit;
        var drawn = source.Runs.Select(run => Draw(run, kit, tints)).ToArray();
        // A part's mask also holds the runs of the parts nested in it, so its area and box cover
        // them too.
        masks = [.. source.Parts.Select((_, part) =>
            Bitmap.Join([.. drawn.Where(layer => LiesIn(layer.Part, part)).Select(layer => layer.Shape)]))];
        var joints = source.Parts.Select((_, part) => Joint(part)).ToArray();
        tree = new PartTree(source, masks, joints);
        // Must come before Arrange, which merges later layers into earlier ones and changes the
        // part of loose ones, both in these same objects.
        Rest =
        [
            .. tints.Select((_, tint) => Bitmap.Join([.. drawn.Where(layer => !IsHidden(layer.Part)).Select(layer => layer.Fill(tint))])),
        ];
        Arrange(drawn);

        var order = ParentsFirst();
        var places = new int[order.Length];
        // Turns the order round, from old number to new: order [2, 0, 1] gives places [1, 2, 0],
        // so part 2 of the source becomes part 0.
        for (int i = 0; i < order.Length; i++) places[order[i]] = i;
        int Place(int part) => part < 0 ? -1 : places[part];

        // Made into an array at once because its length is needed below, where the fills are
        // counted on from the outlines.
        var outlines = MakeOutlines(Place).ToArray();
        var fills = layers.Where(layer => !layer.IsMark)
            .Select(layer => frame.MakeSprite([.. layer.Fills.Select(Frame.Shrink)], Place(layer.Part)));
        Sprites = [.. outlines, .. fills];
        Parts = [.. order.Select(part => MakePart(part, joints[part], Place(tree.Parents[part]), outlines.Length))];
    }

    /// <summary>All that shows at rest, in each tint, at twice the size.</summary>
    public Bitmap[] Rest { get; }

    public PartData[] Parts { get; }

    public SpriteData[] Sprites { get; }

    private Layer Draw(Run run, Kit kit, string[] tints)
    {
        // A run without tint is rendered once, in the first colour; Layer.Fill falls back to that
        // one for every other tint.
        var colours = run.IsTinted ? tints : tints[..1];
        return new Layer(run.Part, run.IsMark, [.. colours.Select(tint => frame.Render(source.Markup(kit, tint, other => other == run)))]);
    }

    /// <summary>Gives what has no id to the part that it lies on, and joins neighbours that move together.</summary>
    private void Arrange(Layer[] drawn)
    {
        int partsBefore = 0;
        foreach (var layer in drawn)
        {
            // partsBefore is one more than the highest part met so far, so a loose layer can only
            // be given to a part numbered below it.
            if (layer.Part < 0) layer.Part = tree.FindGround(layer.Shape, partsBefore);
            else partsBefore = Math.Max(partsBefore, layer.Part + 1);
            // Only direct neighbours are joined, which keeps the order of drawing. A mark joins
            // nothing and so also keeps the fills on its two sides apart.
            if (layers.Count > 0 && layers[^1].Joins(layer)) layers[^1].Add(layer);
            else layers.Add(layer);
        }
    }

    private IEnumerable<SpriteData> MakeOutlines(Func<int, int> place)
    {
        if (!frame.IsFinished) yield break;
        var drawn = layers.Where(layer => !layer.IsMark).ToArray();
        // Only loose layers and grounds count as cover. Inner, hidden, swapped and gauge parts may
        // not be showing, so they can't be relied on to hide another part's outline.
        var ground = drawn.Where(layer => layer.Part < 0 || tree.IsGround(layer.Part)).Select(layer => layer.Shape).ToArray();
        var cover = ground.Length > 0 ? Bitmap.Join(ground) : null;
        foreach (var group in drawn.GroupBy(layer => layer.Part))
        {
            var own = group.Select(layer => layer.Shape);
            // Taken from the fills at twice the size and shrunk afterwards, to match the size of
            // the shapes it is compared with.
            var outline = Frame.Shrink(frame.Outline(Bitmap.Join([.. group.Select(layer => layer.Fills[0])])));
            if (Visible(outline, Bitmap.Join(cover is null ? [.. own] : [cover, .. own])) >= LeastOutline)
                yield return frame.MakeSprite([outline], place(group.Key), isContour: true);
        }
    }

    private static double Visible(Bitmap below, Bitmap above)
    {
        double sum = 0;
        // Adds up how much of each pixel shows through, in units of 255 × 255. A full pixel under
        // an alpha of 51 counts as 255 × 204 / 65025 = 0.8 of a pixel.
        for (int i = 3; i < below.Pixels.Length; i += 4) sum += below.Pixels[i] * (255 - above.Pixels[i]);
        return sum / (255 * 255);
    }

    /// <summary>
    /// Joints are in mask pixels with the margin included, so the margin comes off before they are
    /// divided into units of the drawing. Order is the number of sprites that lie before the part's
    /// mark: with 3 outlines and 2 fill layers ahead of it, 5. A part without a mark gets 0.
    /// </summary>
    private PartData MakePart(int part, (float X, float Y) joint, int parent, int outlines)
    {
        var drawn = source.Parts[part];
        int mark = layers.FindIndex(layer => layer.IsMark && layer.Part == part);
        return new PartData
        {
            Id = drawn.Id,
            Parent = parent,
            IsInner = drawn.Outer >= 0,
            PivotX = (joint.X - frame.Margin) / pixelsPerUnit,
            PivotY = (joint.Y - frame.Margin) / pixelsPerUnit,
            Hidden = drawn.IsHidden && !drawn.IsMark,
            Gauge = drawn.Element.Attribute("data-gauge")?.Value switch
            {
                null => GaugeDirection.None,
                "up" => GaugeDirection.Up,
                "right" => GaugeDirection.Right,
                var other => throw new ContentFault(source.Path, $"part \"{drawn.Id}\" has data-gauge=\"{other}\"; use up or right"),
            },
            Radius = drawn.IsMark ? masks[part].Bounds(alpha: 127).Width / 2f / pixelsPerUnit : 0,
            Order = mark < 0 ? 0 : outlines + layers.Take(mark).Count(layer => !layer.IsMark),
        };
    }

    /// <summary>In pixels of the masks.</summary>
    private (float X, float Y) Joint(int part)
    {
        if (source.Pivot(source.Parts[part]) is { } pivot)
        {
            if (pivot.Length != 2)
                throw new ContentFault(source.Path, $"part \"{source.Parts[part].Id}\" needs a data-pivot of two numbers");
            var (x, y) = frame.Place(pivot[0], pivot[1]);
            return (x * pixelsPerUnit + frame.Margin, y * pixelsPerUnit + frame.Margin);
        }
        // Without a pivot of its own, a mark turns around its middle and any other part around the
        // middle of its lower edge.
        var box = masks[part].Bounds(alpha: 24);
        return (box.MidX, source.Parts[part].IsMark ? box.MidY : box.Bottom);
    }

    /// <summary>
    /// Climbs through the enclosing parts. A part lies in itself, and a loose run (−1) lies in
    /// none.
    /// </summary>
    private bool LiesIn(int part, int outer)
    {
        while (part >= 0 && part != outer) part = source.Parts[part].Outer;
        return part == outer;
    }

    private bool IsHidden(int part)
    {
        // A part is also hidden when one that encloses it is.
        for (; part >= 0; part = source.Parts[part].Outer)
            if (source.Parts[part].IsHidden) return true;
        return false;
    }

    private int[] ParentsFirst()
    {
        var order = new List<int>();
        // Each round adds the parts whose parent is already placed. Parents [1, −1, 0] take three
        // rounds and give 1, 0, 2. The array is needed because the query reads the list that it
        // extends.
        while (order.Count < source.Parts.Count)
            order.AddRange(Enumerable.Range(0, source.Parts.Count)
                .Where(part => !order.Contains(part) && (tree.Parents[part] < 0 || order.Contains(tree.Parents[part]))).ToArray());
        return [.. order];
    }
}
