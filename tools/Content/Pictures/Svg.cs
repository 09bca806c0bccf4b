/*
 * Reads attributes of SVG elements, where a missing one gives null or false instead of an error.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Noxa.Content;

internal static class Svg
{
    public static readonly XNamespace Space = "http://www.w3.org/2000/svg";

    public static string? Id(this XElement element) => element.Attribute("id")?.Value;

    /// <summary>
    /// Looks at the element's own display attribute only, not at its style or at what encloses it.
    /// </summary>
    public static bool IsHidden(this XElement element) => element.Attribute("display")?.Value == "none";

    /// <summary>
    /// Compares the name without its namespace; any element not listed counts as drawn, groups
    /// included.
    /// </summary>
    public static bool IsDrawn(this XElement element) =>
        element.Name.LocalName
            is not ("defs" or "title" or "desc" or "clipPath" or "mask" or "linearGradient" or "radialGradient" or "filter");

    /// <summary>Numbers parted by spaces or commas, or null when there is no such attribute.</summary>
    public static float[]? Numbers(this XElement element, string name) =>
        element.Attribute(name)?.Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
            .Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
}
