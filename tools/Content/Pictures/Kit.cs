using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Noxa.Content;

/// <summary>The paints and filters of kit.xml, put into a drawing when it is rendered.</summary>
internal sealed partial class Kit
{
    /// <summary>What takes an element's colour is painted with this.</summary>
    public const string Tint = "tint";

    /// <summary>The colours of the pieces; the first is what kit.xml paints a tint with.</summary>
    public static readonly string[] Colours = ["blue", "pink", "green", "red", "orange", "purple"];

    private readonly Dictionary<string, XElement> entries;

    public Kit(string path)
    {
        Path = path;
        try
        {
            // The file is a bare block of definitions without the namespace of SVG.
            var text = $"<kit xmlns=\"{Svg.Space}\">{File.ReadAllText(path)}</kit>";
            entries = XElement.Parse(text).Elements().Elements().ToDictionary(entry => entry.Attribute("id")!.Value);
        }
        catch (System.Xml.XmlException e) { throw new ContentFault(path, $"isn't well-formed: {e.Message}", e); }
    }

    public string Path { get; }

    public bool Contains(string id) => entries.ContainsKey(id);

    /// <summary>Adds the definitions that a drawing names, with its tint in the given colour.</summary>
    public void AddTo(XElement svg, string tint)
    {
        var definitions = new XElement(Svg.Space + "defs");
        var added = new HashSet<string>();
        int uses = 0;
        foreach (var attribute in svg.DescendantsAndSelf().Attributes().ToArray())
        {
            var reference = Reference().Match(attribute.Value);
            if (!reference.Success || !entries.TryGetValue(reference.Groups[1].Value, out var entry)) continue;
            var id = reference.Groups[1].Value;
            if (entry.Name.LocalName == "filter")
            {
                // The renderer reuses a filter's result for equal outlines, so each use gets a filter of its own.
                attribute.Value = $"url(#{id}-{++uses})";
                definitions.Add(Named(entry, $"{id}-{uses}"));
            }
            else if (added.Add(id)) definitions.Add(id == Tint ? Named(entries[tint], id) : entry);
        }
        svg.AddFirst(definitions);
    }

    private static XElement Named(XElement entry, string id)
    {
        var copy = new XElement(entry);
        copy.SetAttributeValue("id", id);
        return copy;
    }

    [GeneratedRegex(@"^url\(#([^)]+)\)$")]
    private static partial Regex Reference();
}
