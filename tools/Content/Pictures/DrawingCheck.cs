/*
 * Reads drawings as plain XML and reports their faults as text, without rendering anything. One
 * overload goes through the art files in parallel and hands each to the other, which looks for
 * repeated ids, for paints found neither in the file nor in the kit, and for data- options that
 * are unknown or stand on an element without an id.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Noxa.Content;

/// <summary>Finds what a renderer passes over in silence: paints that don't exist, misspelt options, kinds that nobody has drawn.</summary>
internal static partial class DrawingCheck
{
    private static readonly string[] DrawingOptions = ["fit", "finish", "size", "large", "slice", "facing", "hides", "colours"];
    private static readonly string[] PartOptions = ["pivot", "parent", "gauge"];

    /// <summary>
    /// AsOrdered keeps the report in file order, whichever file is done first.
    /// </summary>
    public static IEnumerable<string> FindFaults() =>
        ArtFile.FindAll().Where(picture => !picture.IsLarge).AsParallel().AsOrdered()
            .SelectMany(picture => FindFaults(picture.File, ArtFile.Kit));

    public static IEnumerable<string> FindFaults(string file, Kit kit)
    {
        // Add needs the line info asked for here. A malformed file has no tree to check, so its
        // one fault is returned at once.
        XElement root;
        try { root = XElement.Load(file, LoadOptions.SetLineInfo); }
        catch (XmlException e) { return [$"{Place.Shown(file)}: line {e.LineNumber} isn't well-formed: {e.Message}"]; }

        var ids = root.Descendants().Select(Svg.Id).OfType<string>().ToArray();
        var faults = new List<string>();
        foreach (var twice in ids.GroupBy(id => id).Where(group => group.Count() > 1))
            faults.Add($"{Place.Shown(file)}: the id \"{twice.Key}\" is given {twice.Count()} times; rename all but one");
        foreach (var element in root.DescendantsAndSelf())
            foreach (var attribute in element.Attributes())
            {
                var name = attribute.Name.LocalName;
                if (Reference().Match(attribute.Value) is { Success: true } reference
                    && !ids.Contains(reference.Groups[1].Value) && !kit.Contains(reference.Groups[1].Value))
                    Add(element, $"{name} names \"{reference.Groups[1].Value}\", which is neither here nor in kit.xml");
                // The first five characters are "data-": data-pivot becomes pivot, which is known
                // on inner elements but reported on the root.
                if (name.StartsWith("data-") && !(element == root ? DrawingOptions : PartOptions).Contains(name[5..]))
                    Add(element, $"{name} isn't known; use {string.Join(", ", element == root ? DrawingOptions : PartOptions)}");
                // DrawingSource makes parts only of elements with an id, so an option elsewhere
                // would belong to no part.
                if (name.StartsWith("data-") && element != root && element.Id() is null)
                    Add(element, $"{name} stands on something without an id; give it one");
            }
        return faults;

        void Add(XElement element, string fault) =>
            faults.Add(
                $"{Place.Shown(file)}: line {((IXmlLineInfo)element).LineNumber}, {element.Id() ?? element.Name.LocalName}: {fault}");
    }

    /// <summary>
    /// The reference must be the whole value: url(#gold) gives gold, while a plain #gold doesn't
    /// match.
    /// </summary>
    [GeneratedRegex(@"^url\(#([^)]+)\)$")]
    private static partial Regex Reference();
}
