using System.Numerics;
using Noxa.Switcher;
using Noxa.TestTool.Helper;

namespace Noxa.TestTool;

/// <summary>Where a swap begins and ends on the screen, and the ids of its two pieces.</summary>
public sealed record MovePos(Vector2 From, Vector2 To, int FromId, int ToId);

/// <summary>Tells a driver how to play the board.</summary>
public static class OrvioTestTools
{
    public static void SwitchScene() => World.Current.Scenes.Load(EngineHelper.ScenesInBuild[1]);

    public static bool CanMove() => CheatRootController.FindBoard()?.State == ControllerState.WaitingForInput;

    /// <summary>The move that the game would suggest; none while the board is busy.</summary>
    public static MovePos? MakeRandomMove() =>
        CheatRootController.FindBoard() is { IsAwaitingMove: true } board && board.GetSuggestedMovePosition() is { } move
            ? TransformMoveFromGameToScreenPosition(move.From, move.To, checkMatch: true)
            : null;

    /// <param name="checkMatch">Gives none unless the swap can be made now and matches.</param>
    public static MovePos? TransformMoveFromGameToScreenPosition(Position from, Position to, bool checkMatch)
    {
        var board = CheatRootController.Board;
        if (checkMatch && !(board.IsAwaitingMove && board.GameBoard.SwapWouldCauseMatch(from, to))) return null;
        return new MovePos(board.GetScreenPoint(from), board.GetScreenPoint(to), IdAt(from), IdAt(to));

        int IdAt(Position cell) => board.GameBoard.GetPillowAtPosition(cell)!.Id;
    }
}
