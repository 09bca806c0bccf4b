namespace Noxa.Content;

/// <summary>
/// Finds out which part moves with which other one, from how they lie: eyes follow the head that they are drawn on, an ear follows the
/// head that its joint lies in. "data-parent" on a part names another one.
/// </summary>
internal sealed class PartTree
{
    private const int Solid = 128;
    private const float MostlyOn = .85f;

    private readonly DrawingSource source;
    private readonly Bitmap[] masks;
    private readonly (float X, float Y)[] joints;
    private readonly int[] areas;

    /// <param name="source">The drawing.</param>
    /// <param name="masks">Each part as drawn, with what lies in it.</param>
    /// <param name="joints">The pivot of each part, in pixels of the masks.</param>
    public PartTree(DrawingSource source, Bitmap[] masks, (float X, float Y)[] joints)
    {
        this.source = source;
        this.masks = masks;
        this.joints = joints;
        areas = [.. masks.Select(Area)];
        Parents = new int[masks.Length];
        for (int i = 0; i < masks.Length; i++) Parents[i] = FindParent(i);
    }

    public int[] Parents { get; }

    /// <summary>The part on which something without an id lies, or −1 when it stands by itself.</summary>
    public int FindGround(Bitmap loose, int partsBefore)
    {
        int area = Area(loose);
        for (int i = partsBefore - 1; i >= 0; i--)
            if (IsGround(i) && areas[i] > area && Overlap(loose, masks[i]) >= MostlyOn * area) return i;
        return -1;
    }

    private int FindParent(int part)
    {
        var drawn = source.Parts[part];
        if (drawn.Element.Attribute("data-parent")?.Value is { } named)
        {
            int found = source.Parts.ToList().FindIndex(other => other.Id == named);
            return found >= 0
                ? found
                : throw new ContentFault(source.Path, $"part \"{drawn.Id}\" has the parent \"{named}\", which isn't there");
        }
        if (drawn.Outer >= 0) return drawn.Outer;
        int ground = FindGround(masks[part], part);
        if (ground >= 0) return ground;
        var (x, y) = joints[part];
        int best = -1;
        for (int i = 0; i < masks.Length; i++)
            if (i != part && IsGround(i) && areas[i] > areas[part] && Covers(masks[i], x, y) && (best < 0 || areas[i] > areas[best]))
                best = i;
        return best;
    }

    /// <summary>What is swapped for another look or filled like a gauge carries nothing.</summary>
    public bool IsGround(int part)
    {
        var drawn = source.Parts[part];
        return drawn.Outer < 0 && !drawn.IsHidden && drawn.Element.Attribute("data-gauge") is null
            && drawn.Id is not ("single" or "on" or "off" or "load") && !drawn.Id.StartsWith("stage-");
    }

    private static bool Covers(Bitmap mask, float x, float y) =>
        x >= 0 && y >= 0 && x < mask.Width && y < mask.Height && mask.Alpha((int)x, (int)y) >= Solid;

    private static int Area(Bitmap mask) => Overlap(mask, mask);

    private static int Overlap(Bitmap a, Bitmap b)
    {
        int count = 0;
        for (int i = 3; i < a.Pixels.Length; i += 4)
            if (a.Pixels[i] >= Solid && b.Pixels[i] >= Solid) count++;
        return count;
    }
}
