/*
 * Checks how MatchFinder finds lines of three or more and how it joins those that share cells.
 * Boards are drawn as text, and Describe turns the matches back into text, so a case fixes their
 * order as well as their place. The later tests feed the matches found into
 * GetCombinationsFromMatches and GetAmountOfNeighboursTriggeredByDifferentMatches.
 */
namespace Noxa.Switcher.Tests;

public class MatchFinderTests
{
    private readonly MatchFinder finder = new();

    /// <summary>Matches are written as start, direction (left or down) and length.</summary>
    public static TheoryData<string, string, string> Boards => new()
    {
        { "lines start at the right end and at the top", "B B B\nB R G\nB G R", "(2,0) left 3, (0,0) down 3" },
        { "two are no match", "B B R B B", "" },
        { "five are one match", "B B B B B", "(4,0) left 5" },
        { "blanks and holes end a line", "B B . B B # B B", "" },
        { "a matchable cover shows its piece", "B WandBooster(B) B", "(2,0) left 3" },
        { "rows come first, from the top", "G R R R\nG G G R\nG P O R", "(3,0) left 3, (2,1) left 3, (3,0) down 3, (0,0) down 3" },
    };

    [Theory]
    [MemberData(nameof(Boards))]
    public void Finds_lines(string rule, string board, string expected)
    {
        // The rule only labels the case in the test output.
        Assert.NotEmpty(rule);
        // Four times -1 sets no range, so the whole board is searched.
        Assert.Equal(expected, Describe(finder.FindMatches(BoardText.ReadPieces(board), true, -1, -1, -1, -1)));
    }

    [Fact]
    public void Searches_a_range_or_stops_at_the_first_match()
    {
        var board = BoardText.ReadPieces("B B B R\nG G G R\nP O P R");

        Assert.Equal("(2,0) left 3", Describe(finder.FindMatches(board, false, -1, -1, -1, -1)));
        // The range shuts out the line in row 0 and the one down column 3, which a full search
        // would find.
        Assert.Equal("(2,1) left 3", Describe(finder.FindMatches(board, true, 2, 0, 1, 2)));
    }

    /// <summary>Only lines that start at most two cells away are found: a move puts its piece no further from the start.</summary>
    [Fact]
    public void Searches_around_a_cell()
    {
        var board = BoardText.ReadPieces("B B B B\nR O P O\nR P O P\nR O P O");

        Assert.Equal("(3,0) left 4", Describe(finder.FindMatches(board, true, new Position(1, 0))));
        // Nothing is found although two lines are near: the row starts three cells to the right,
        // and the column starts at (0, 1), below the cell, so it doesn't run through it.
        Assert.Equal("", Describe(finder.FindMatches(board, true, new Position(0, 0))));
        Assert.Equal("(0,1) down 3", Describe(finder.FindMatches(board, true, new Position(0, 3))));
    }

    public static TheoryData<string, string, string> Combinations => new()
    {
        { "an L counts its corner once", "B B B\nB R G\nB G R", "5" },
        { "a cross counts its middle once", "R B G\nB B B\nG B R", "5" },
        { "a bridge joins the first of two lines only", "B B B\nB R G\nB B B", "4 3" },
        { "lines apart stay apart", "B B B\nR P O\nG G G", "3 3" },
    };

    [Theory]
    [MemberData(nameof(Combinations))]
    public void Joins_matches_that_share_cells(string rule, string board, string expected)
    {
        Assert.NotEmpty(rule);
        var matches = finder.FindMatches(BoardText.ReadPieces(board), true, -1, -1, -1, -1);
        var combinations = finder.GetCombinationsFromMatches(matches);
        // In the bridge case the three lines cover seven cells, and 4 + 3 = 7: the corner shared
        // with the lower line counts in one combination only.
        Assert.Equal(expected, string.Join(' ', combinations.Select(combination => combination.Length)));
        Assert.All(combinations, combination => Assert.Equal(combination.Length, combination.MatchedPositions.Distinct().Count()));
    }

    [Fact]
    public void Credits_each_touching_cell_to_a_match_of_its_own()
    {
        // Two matches meet at (0, 0): the top row and the left column.
        var matches = finder.FindMatches(BoardText.ReadPieces("B B B\nB R G\nB G R"), true, -1, -1, -1, -1);
        int Count(params Position[] cells) => finder.GetAmountOfNeighboursTriggeredByDifferentMatches(matches, [.. cells]);

        Assert.Equal(2, Count(new(1, 0), new(0, 1)));
        // Both cells lie in the row alone, so they share one match; (1, 1) below lies in none,
        // although matched cells surround it.
        Assert.Equal(1, Count(new(1, 0), new(2, 0)));
        Assert.Equal(0, Count(new Position(1, 1)));
    }

    /// <summary>
    /// Anything that doesn't point left is written as down.
    /// </summary>
    private static string Describe(List<Match> matches) =>
        string.Join(", ", matches.Select(match => $"{match.Position} {(match.Direction.x < 0 ? "left" : "down")} {match.Length}"));
}
