using System.Xml.Linq;

namespace Noxa.Content;

/// <summary>Neighbours in a drawing that move together and become one sprite.</summary>
internal sealed class Run(int part, bool isMark)
{
    /// <summary>The part that these elements lie in, or −1.</summary>
    public int Part { get; } = part;

    /// <summary>Not drawn: it only says where a number or a held picture goes.</summary>
    public bool IsMark { get; } = isMark;

    public List<XElement> Elements { get; } = [];

    public bool IsTinted { get; set; }
}
