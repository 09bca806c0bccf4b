/*
 * Fills a level's Preset from a drawing, whose cells hold symbols made of ingredients. Paint goes
 * through the cells row by row, adds one floor tile for each and sends the other ingredients to
 * PaintElement or PaintChain. Elements and chains that take several cells are added once and note
 * their cells in the shared set of covered ones. Only after that can Paint look for links without
 * a head and let PartOpening see to the first free cells.
 */
using Noxa.LevelEditor;
using Noxa.Switcher;
using static Noxa.Switcher.ChainElement;

namespace Noxa.Levels;

/// <summary>Puts what the letters of a drawing stand for into the lists of a level.</summary>
internal sealed class Canvas(Preset preset, Symbol[][] rows)
{
    /// <summary>
    /// Rows count downwards, so up is y - 1. TrackLayout's patterns rely on this order: up, right,
    /// down, left.
    /// </summary>
    private static readonly (Position Step, ChainLayout Facing)[] Sides =
    [
        (new(0, -1), ChainLayout.Up), (new(1, 0), ChainLayout.Right), (new(0, 1), ChainLayout.Down), (new(-1, 0), ChainLayout.Left),
    ];

    /// <summary>
    /// Cells taken by big elements and by chains; a cell in it belongs to something already added.
    /// </summary>
    private readonly HashSet<Position> covered = [];

    public void Paint()
    {
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++) Paint(rows[y][x], new(x, y));
        // Has to wait until all cells are painted, as a link may come before its head in reading
        // order.
        foreach (var (symbol, place) in Cells())
            if (symbol.Part == ChainPart.Link && !covered.Contains(place))
                throw Fault(place, $"'{symbol.Letter}' hangs on no head; let it touch one");
        PartOpening();
    }

    /// <summary>
    /// The game lets the first pieces that it colours open with a ready match. Side by side they would begin each game of the level alike,
    /// so one of them gets its colour before.
    /// </summary>
    private void PartOpening()
    {
        // A cell without ingredients counts too, since All is true for an empty list.
        Position[] first = [.. Cells().Where(cell => !cell.Symbol.IsHole && cell.Symbol.Ingredients.All(part => part.IsFloor))
            .Select(cell => cell.Place).Take(4)];
        // In reading order, a fourth cell three to the right of the first means that all four are
        // neighbours in one row. With cells (2,0) to (5,0), the piece is set at (4,0). Fewer than
        // four free cells don't fit the pattern.
        if (first is [var one, _, var third, var last] && last == one + new Position(3, 0))
            preset.Elements.Add(new PresetElement(third, ElementType.Pillow, ElementColor.Randomized, 0, Direction.NotDefined));
    }

    private static FormatException Fault(Position place, string text) => new($"row {place.y + 1}, cell {place.x + 1}: {text}");

    private IEnumerable<(Symbol Symbol, Position Place)> Cells() =>
        rows.SelectMany((row, y) => row.Select((symbol, x) => (symbol, new Position(x, y))));

    /// <summary>
    /// Null outside the drawing, so callers may ask for neighbours at its edge. Rows may differ in
    /// length.
    /// </summary>
    private Symbol? At(Position place) =>
        place.y >= 0 && place.y < rows.Length && place.x >= 0 && place.x < rows[place.y].Length ? rows[place.y][place.x] : null;

    private void Paint(Symbol symbol, Position place)
    {
        // Only the starting value: an ingredient that is a floor or a track replaces it, and the
        // last one wins.
        var floor = new PresetTile(symbol.IsHole ? GameBoard.CellState.Blocked : GameBoard.CellState.Available);
        foreach (var ingredient in symbol.Ingredients)
        {
            if (ingredient.Type == ElementType.PassingTile) floor = new PresetTile(GameBoard.CellState.Passable);
            else if (ingredient.IsTrack) floor = new PresetChainTile(ingredient.Floor, ChainType.Body, TrackLayout(symbol, place));
            else if (ingredient.IsFloor) floor = new PresetTile(ingredient.Floor);
            else if (symbol.Part != ChainPart.None) PaintChain(symbol, ingredient, place);
            else PaintElement(symbol, ingredient, place);
        }
        // Added once for each cell, holes and covered cells included, and in reading order.
        preset.Tiles.Add(floor);
    }

    private void PaintElement(Symbol symbol, Ingredient what, Position place)
    {
        if (what.IsBonus)
        {
            preset.Bonuses.Add(new PresetBonus(place, what.Type, what.Axis, Direction.None));
            return;
        }
        bool isCage = PresetParser.IsLockerType(what.Type), isSwitcher = PresetParser.IsSwitcherType(what.Type);
        var list = isCage ? preset.Cages
            : isSwitcher ? preset.Switchers
            : what.Type == ElementType.HoneyPot ? preset.Experiments
            : what.Type == ElementType.Bottle ? preset.Milks
            : preset.Elements;
        // Claim is false in the further cells of a big element, which its first cell has already
        // added. Cages and switchers take no part in this.
        if (!isCage && !isSwitcher && !Claim(symbol, what, place)) return;
        if (what.Type == ElementType.Locomotive)
        {
            // A level keeps a locomotive's direction in the place of its layout.
            list.Add(new PresetChain((ChainLayout)what.Direction, ChainType.Head, place, what.Type, what.Color, 0));
            return;
        }
        var wanted = what.Wanted;
        list.Add(new PresetElement(
            place,
            what.Type,
            what.Color,
            what.Number,
            what.Direction,
            wanted?.Type ?? ElementType.None,
            wanted?.Color ?? ElementColor.None,
            wanted is not null && PresetParser.IsLockerType(wanted.Type),
            wanted is not null && PresetParser.IsSwitcherType(wanted.Type)));
    }

    /// <summary>Big elements are drawn in all of their cells; the first one counts.</summary>
    private bool Claim(Symbol symbol, Ingredient what, Position place)
    {
        // Builds a trial element just to learn whether its type is big and what shape it has;
        // others need no claim.
        if (Element.Create(what.Type, ElementColor.None, 0, what.Number, what.Direction) is not BigElement big) return true;
        if (covered.Contains(place)) return false;
        bool[,] shape = big.GetShape();
        int width = shape.GetLength(0), height = shape.GetLength(1);
        for (int x = 0; x < width; x++)
        {
            for (int y = 0; y < height; y++)
            {
                var cell = place + new Position(x, y);
                // Each cell must show the same symbol and be free. An element two by two at (3,1)
                // takes (3,1), (4,1), (3,2) and (4,2); when painting reaches the last three, they
                // are covered and add nothing.
                if (At(cell) != symbol || !covered.Add(cell))
                    throw Fault(place, $"{what.Type} is {width} wide and {height} high; draw '{symbol.Letter}' in all of its cells");
            }
        }
        return true;
    }

    /// <summary>Follows the chain from its head and lets each part face away from the part that holds it.</summary>
    private void PaintChain(Symbol symbol, Ingredient what, Position place)
    {
        // Links are added by their head, so nothing happens when painting comes to one.
        if (symbol.Part != ChainPart.Head) return;
        List<Position> path = [place];
        // The path grows while exactly one further link touches its end.
        for (var next = FindLink(path); next is { } cell; next = FindLink(path)) path.Add(cell);
        covered.UnionWith(path);
        // Only the head carries a number, and at least 1; the other parts have 0. Layout and part
        // depend on the place in the whole path, so it must be complete first.
        preset.Chains.Add([.. path.Select((cell, i) => (PresetElement)new PresetChain(
            ChainLayoutHelper.GetLink(path, i),
            ChainLayoutHelper.GetPart(path.Count, i),
            cell,
            what.Type,
            ElementColor.None,
            i == 0 ? Math.Max(1, what.Number) : 0))]);

        Position? FindLink(List<Position> path)
        {
            // Leaving out cells of the path keeps the search from turning back. In a block of two
            // by two with the head in one corner, two links touch the head, and the drawing is
            // refused as ambiguous.
            var links = Sides.Select(side => path[^1] + side.Step)
                .Where(cell => At(cell) is { Part: ChainPart.Link } link && link.Ingredients == symbol.Ingredients && !path.Contains(cell))
                .ToArray();
            return links.Length switch
            {
                0 => null,
                1 => links[0],
                _ => throw Fault(path[^1], $"{what.Type} could go on two ways; leave a cell between its parts"),
            };
        }
    }

    /// <summary>Tracks join the cells beside them that are drawn with a track of their kind.</summary>
    private ChainLayout TrackLayout(Symbol symbol, Position place)
    {
        var kind = symbol.Ingredients.First(part => part.IsTrack).Type;
        var joins = Sides.Where(side => At(place + side.Step)?.Ingredients.Any(part => part.Type == kind) == true)
            .Select(side => side.Facing)
            .ToArray();
        // Neighbours come in the order of Sides, so down before up can't occur. One neighbour
        // makes a straight end piece: right alone gives RightLeft. Up and right together make a
        // bend; none, or more than two, is a fault.
        return joins switch
        {
            [ChainLayout.Up, ChainLayout.Down] or [ChainLayout.Up] or [ChainLayout.Down] => ChainLayout.UpDown,
            [ChainLayout.Right, ChainLayout.Left] or [ChainLayout.Right] or [ChainLayout.Left] => ChainLayout.RightLeft,
            [var one, var other] => ChainLayoutHelper.GetBend(one, other),
            _ => throw Fault(place, $"{kind} joins {joins.Length} others; a track has one way only, and at least two cells"),
        };
    }
}
