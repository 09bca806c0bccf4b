using System.Runtime.CompilerServices;

namespace Noxa.Engine;

/// <summary>The puppets' data by the names of their drawings. Made when first asked for, kept as long as the drawing is.</summary>
public static class Puppets
{
    private const string ForAll = "all";

    private static readonly ConditionalWeakTable<Drawing, PuppetData> Known = [];
    [PerRun] private static MotionSheet? sheetForAll;

    /// <summary>The puppet of a drawing, as in "elements/Hamster".</summary>
    /// <exception cref="ContentException">There is no such drawing.</exception>
    public static PuppetData Get(string name) => Known.GetValue(Drawing.Get(name), Make);

    private static PuppetData Make(Drawing drawing)
    {
        sheetForAll ??= ReadSheet(ForAll) ?? MotionSheet.Read(ForAll, "");
        return new PuppetData(
            drawing, ReadSheet(drawing.Data.Name) is { } own ? new MotionBook(own, sheetForAll) : new MotionBook(sheetForAll));
    }

    private static MotionSheet? ReadSheet(string name)
    {
        string file = ContentFolder.Motions(name);
        return File.Exists(file) ? MotionSheet.Read(file, File.ReadAllText(file)) : null;
    }
}
