using System.Xml.Linq;

namespace Noxa.Content;

/// <summary>
/// An element with an id: something that can be moved, or a mark. <paramref name="Outer"/> is the part it lies in, or −1.
/// </summary>
internal sealed record DrawnPart(string Id, XElement Element, int Outer)
{
    public bool IsHidden { get; } = Element.IsHidden();

    /// <summary>A hidden circle marks where a number or a held picture goes.</summary>
    public bool IsMark => IsHidden && Element.Name.LocalName == "circle";
}
