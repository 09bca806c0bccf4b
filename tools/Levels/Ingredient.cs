/*
 * Turns a phrase from a drawing into one element with its colour, number, direction and wanted
 * element. Parse tries each word in a fixed order, as filler, "of", number, direction, colour and
 * at last kind, and calls itself for what follows "of". TypeNamed takes only kinds that the
 * catalogue knows and otherwise suggests the name with the smallest Distance. The computed
 * properties derive from Type or Direction whenever they are asked.
 */
using System.Globalization;
using Noxa.Switcher;

namespace Noxa.Levels;

/// <summary>One element in words: its kind or colour and, in any order, a colour, a number, a direction and what it waits for.</summary>
internal sealed record Ingredient(ElementType Type)
{
    private const string Wants = "of";
    private const string Every = "every";

    private static readonly Dictionary<string, Direction> Directions = new(StringComparer.Ordinal)
    {
        ["up"] = Direction.Up, ["down"] = Direction.Down, ["left"] = Direction.Left, ["right"] = Direction.Right,
        ["vertical"] = Direction.UpDown, ["horizontal"] = Direction.LeftRight,
    };

    public ElementColor Color { get; init; } = ElementColor.None;

    /// <summary>
    /// Stays 0 when the text gives no number; DrawingReader reads that in a goal as all there is.
    /// </summary>
    public int Number { get; init; }

    public Direction Direction { get; init; } = Direction.NotDefined;

    public Ingredient? Wanted { get; init; }

    public GameBoard.CellState Floor => LevelNumbers.Floors.NumberOf(Type, GameBoard.CellState.NotDefined);

    public bool IsFloor => Floor != GameBoard.CellState.NotDefined;

    public bool IsTrack => Type is ElementType.Rail or ElementType.Road or ElementType.MarsRoad;

    public bool IsBonus => LevelNumbers.BonusTypeToElementType.Values.Contains(Type);

    /// <summary>The lines in which a bonus works; all of them unless the drawing names one.</summary>
    public BonusElement.BonusFullAxis Axis => Direction switch
    {
        Direction.UpDown => BonusElement.BonusFullAxis.Vertical,
        Direction.LeftRight => BonusElement.BonusFullAxis.Horizontal,
        _ => BonusElement.BonusFullAxis.Full,
    };

    public static Ingredient Parse(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        ElementType? type = null;
        // The kind is only a placeholder, as the record demands one; Finish sets the real one.
        var result = new Ingredient(ElementType.Pillow);
        for (int i = 0; i < words.Length; i++)
        {
            string word = words[i];
            if (word == Every) continue;
            // All words after "of" belong to the wanted element, so the loop ends here. "red 3 of
            // every blue 2" gives a red Pillow with number 3 that wants a blue Pillow with number
            // 2.
            if (word == Wants) return Finish(result with { Wanted = Parse(string.Join(' ', words[(i + 1)..])) });
            // Numbers must be tried before kinds, because Enum.TryParse also accepts digits as an
            // enum value.
            if (int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out int number))
                result = result with { Number = number };
            else if (Directions.TryGetValue(word, out var direction)) result = result with { Direction = direction };
            else if (ColorNamed(word) is { } color) result = result with { Color = color };
            else if (type is null) type = TypeNamed(word);
            else throw new FormatException($"'{text}' names two kinds; join elements of one cell by '+'");
        }
        return Finish(result);

        // Reads type at the moment of the call, so both exits share the rule: a colour alone means
        // a Pillow, and "any" counts as a colour, but a text with neither is refused.
        Ingredient Finish(Ingredient ingredient) => type is null && ingredient.Color == ElementColor.None
            ? throw new FormatException($"'{text}' names no kind of element and no colour")
            : ingredient with { Type = type ?? ElementType.Pillow };
    }

    public static ElementColor? ColorNamed(string word) => word switch
    {
        "any" => ElementColor.Randomized,
        "blue" => ElementColor.Blue,
        "pink" => ElementColor.Pink,
        "green" => ElementColor.Green,
        "red" => ElementColor.Red,
        "orange" => ElementColor.Orange,
        "purple" => ElementColor.Purple,
        _ => null,
    };

    private static ElementType TypeNamed(string word)
    {
        // Case counts here but not in Distance, so "pillow" is refused with Pillow as the
        // suggestion, at distance 0.
        if (Enum.TryParse<ElementType>(word, out var type) && ElementCatalog.Knows(type)) return type;
        string nearest = Enum.GetNames<ElementType>().MinBy(name => Distance(name, word))!;
        throw new FormatException($"there is no kind '{word}'; did you mean {nearest}?");
    }

    /// <summary>How many letters have to be changed, added or left out.</summary>
    private static int Distance(string one, string other)
    {
        // One row of the edit distance table is enough: row[j] is the distance between the letters
        // of one read so far and the first j of other. It begins as 0, 1, 2 and so on, the cost of
        // adding j letters. "Road" and "Rod" end at 1.
        var row = Enumerable.Range(0, other.Length + 1).ToArray();
        for (int i = 1; i <= one.Length; i++)
        {
            int diagonal = row[0];
            row[0] = i;
            for (int j = 1; j <= other.Length; j++)
            {
                int changed = diagonal + (char.ToLowerInvariant(one[i - 1]) == char.ToLowerInvariant(other[j - 1]) ? 0 : 1);
                // Keeps the old value before it is overwritten, since the next column needs it as
                // its upper left neighbour.
                diagonal = row[j];
                row[j] = Math.Min(changed, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
