/*
 * Joins the motion files that fit a drawing into one text for it, and those for all drawings into
 * a text of their own. FindJobs chooses the files, and Make reads and checks them when a job is
 * run, stopping at the first fault. Check looks at shared files across all their drawings, which a
 * job for a single drawing cannot do. MakePuppet runs the same jobs in memory, so it meets the
 * same faults as baking.
 */
using System.Text;
using Noxa.Engine;

namespace Noxa.Content;

/// <summary>
/// Gives every drawing the motions written for it: the file beside it, and those that name it in their "for" line. Faults are found while
/// baking, not while playing.
/// </summary>
internal sealed class MotionsStep : IContentStep
{
    private const string ForAll = "all";
    private static readonly string Art = Path.Combine(Place.Sources, "art");
    /// <summary>
    /// Found on the first call of MakePuppet and kept by output name. Film calls that method from
    /// several threads, and Lazy lets only one of them do the search.
    /// </summary>
    private static readonly Lazy<Dictionary<string, BakeJob>> Jobs =
        new(() => new MotionsStep().FindJobs().ToDictionary(job => job.Output));

    public string Name => "motions";

    public string CodeFolder => "Motions";

    public IEnumerable<BakeJob> FindJobs()
    {
        var files = FindFiles();
        string[] drawings = [.. ArtFile.FindAll().Where(file => !file.IsLarge).Select(file => file.Name)];
        foreach (var file in files)
            if (file.Name != ForAll && !drawings.Any(file.IsFor))
                throw new ContentFault(file.Path, "is for no drawing; name it like one, or begin it with \"for NAME…\"");
        yield return new BakeJob($"{Name}/{ForAll}.motion", [Path.Combine(Art, ForAll + ".motion")],
            () => Make([Path.Combine(Art, ForAll + ".motion")], null));
        foreach (string drawing in drawings)
        {
            // False sorts before true, so the file named like the drawing comes first; the sort is
            // stable and leaves the others in the order of their paths.
            string[] written =
            [
                .. files.Where(file => file.IsFor(drawing)).OrderBy(file => file.Name != drawing).Select(file => file.Path),
            ];
            // A drawing without motions gets no job, which is why MakePuppet must be ready to find
            // none.
            if (written.Length == 0) continue;
            string picture = Path.Combine(Art, drawing + ".svg");
            // The picture counts as a source as well, because Make checks the motions against its
            // parts.
            yield return new BakeJob($"{Name}/{drawing}.motion", [.. written, picture], () => Make(written, picture));
        }
    }

    /// <summary>What several drawings share must be good for at least one of them.</summary>
    public IEnumerable<string> Check()
    {
        string[] drawings = [.. ArtFile.FindAll().Where(file => !file.IsLarge).Select(file => file.Name)];
        foreach (var file in FindFiles())
        {
            // C# allows no yield return inside a try block with a catch, so the message is carried
            // out in this variable.
            string? fault = null;
            try
            {
                var sheet = MotionSheet.Read(Place.Shown(file.Path), File.ReadAllText(file.Path));
                // Only shared files are checked here, against one list of parts for each of their
                // drawings; Make checks the others.
                if (sheet.Drawings.Length > 0) sheet.CheckParts([.. drawings.Where(file.IsFor).Select(PartsOf)]);
            }
            catch (MotionException found) { fault = found.Message; }
            if (fault is not null) yield return fault;
        }
    }

    /// <summary>The motions of a drawing straight from their sources.</summary>
    public static PuppetData MakePuppet(string drawing)
    {
        var all = MotionSheet.Read(ForAll, Encoding.UTF8.GetString(Jobs.Value[$"motions/{ForAll}.motion"].Make()));
        var own = Jobs.Value.TryGetValue($"motions/{drawing}.motion", out var found)
            ? MotionSheet.Read(drawing, Encoding.UTF8.GetString(found.Make()))
            : null;
        return new PuppetData(new Drawing(ArtFile.Find(drawing).First().Bake()),
            own is null ? new MotionBook(all) : new MotionBook(own, all));
    }

    /// <summary>
    /// Sorted, because the file system promises no order and the joined texts depend on it.
    /// </summary>
    private static MotionFile[] FindFiles() =>
        [.. Directory.EnumerateFiles(Art, "*.motion", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(file => new MotionFile(Art, file))];

    private static string[] PartsOf(string drawing) =>
        [.. new DrawingSource(Path.Combine(Art, drawing + ".svg")).Parts.Select(part => part.Id)];

    private static byte[] Make(string[] files, string? picture)
    {
        // Turns the path back into the drawing's name, as "board/tile-gold" from
        // "board/tile-gold.svg" in the art folder. Without a picture there are no parts to check
        // against.
        string[]? parts = picture is null ? null : PartsOf(Path.ChangeExtension(Path.GetRelativePath(Art, picture), null));
        var text = new StringBuilder();
        var shared = new List<MotionSheet>();
        foreach (string file in files)
        {
            string written = File.ReadAllText(file);
            try
            {
                var sheet = MotionSheet.Read(Place.Shown(file), written);
                // What several drawings share may move a part that only some of them have.
                if (parts is not null && sheet.Drawings.Length == 0) sheet.CheckParts([parts]);
                // Compares only with shared sheets read before this one. The drawing's own file is
                // not put on that list, so it may hide a shared motion, but two shared files may
                // not hide each other's.
                if (shared.Find(former => former.FindHidden(sheet) is not null) is { } other)
                {
                    string drawing = Path.GetFileNameWithoutExtension(picture) ?? "";
                    throw new ContentFault(file, $"{drawing} has \"{other.FindHidden(sheet)}\" from {other.File}, which hides this one");
                }
                if (sheet.Drawings.Length > 0) shared.Add(sheet);
            }
            catch (MotionException fault) { throw new ContentFault(file, fault.Fault, fault); }
            // The added line break keeps the last line of one file from running into the first of
            // the next.
            text.Append(written).Append('\n');
        }
        return Encoding.UTF8.GetBytes(text.ToString());
    }
}
