namespace Noxa.Switcher.Tests;

/// <summary>Boards for tests that need no level.</summary>
internal static class TestBoard
{
    /// <summary>A settled board with the game's own searches, exactly as drawn. See <see cref="BoardText"/> for the drawing.</summary>
    public static GameBoard From(string text, int seed = 1, int colors = 5)
    {
        var (pieces, floor) = BoardText.Read(text);
        var board = NewBoard();
        board.UseGrids(pieces, floor, seed, colors, PresetParser.GenerateDefaultColorMapping());
        board.Stable = true;
        return board;
    }

    public static GameBoard NewBoard()
    {
        var matchFinder = new MatchFinder();
        var moveFinder = new MoveFinder(matchFinder);
        return new GameBoard(matchFinder, moveFinder, new BoardShuffler(matchFinder, moveFinder), new MoveCreator());
    }

    public static void AssertPieces(this GameBoard board, string expected) =>
        BoardText.AssertEqual(expected, board.GetBoardForLayer(GameBoard.BoardLayer.Pillows));

    public static void AssertBoard(this GameBoard board, string expected) =>
        BoardText.AssertEqual(
            expected, board.GetBoardForLayer(GameBoard.BoardLayer.Pillows), board.GetBoardForLayer(GameBoard.BoardLayer.Tiles));
}
