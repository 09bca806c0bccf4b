using System.Text;

namespace Noxa.Switcher;

/// <summary>Boards as text for logs: the colour number of plain pieces, the type number of everything else.</summary>
public static class BoardLogger
{
    public static string ToString(Element?[,] elements)
    {
        var text = new StringBuilder();
        for (int y = 0; y < elements.GetLength(1); y++)
        {
            for (int x = 0; x < elements.GetLength(0); x++)
            {
                if (elements[x, y] is not { } element) text.Append('x');
                else text.Append('[').Append(element.Type == ElementType.Pillow ? (int)element.Color : (int)element.Type).Append(']');
            }
            text.Append('\n');
        }
        return text.ToString();
    }
}
