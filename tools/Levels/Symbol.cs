using Noxa.Switcher;

namespace Noxa.Levels;

/// <summary>Chains are drawn with two letters.</summary>
internal enum ChainPart
{
    None,
    Head,
    Link,
}

/// <summary>What a letter of the drawing stands for, from the floor up.</summary>
internal sealed record Symbol(string Letter, Ingredient[] Ingredients, ChainPart Part = ChainPart.None)
{
    private const string Hole = "#";

    /// <summary>The letters that every drawing knows.</summary>
    public static IEnumerable<Symbol> Common { get; } =
    [
        new(Hole, []),
        new(".", []),
        new("|", [new Ingredient(ElementType.PassingTile)]),
        Piece("b", ElementColor.Blue),
        Piece("p", ElementColor.Pink),
        Piece("g", ElementColor.Green),
        Piece("r", ElementColor.Red),
        Piece("o", ElementColor.Orange),
        Piece("u", ElementColor.Purple),
    ];

    public bool IsHole => Letter == Hole;

    private static Symbol Piece(string letter, ElementColor color) => new(letter, [new Ingredient(ElementType.Pillow) { Color = color }]);
}
