/*
 * Plays shipped levels with a seeded hand that orders swaps while pieces are still falling. Each
 * round makes a regular move, waits a random while, picks two neighbours and orders their swap by
 * dragging or by two taps. It then steps frames until the order is carried out, the board rests or
 * the game ends, and checks that the right two pieces were swapped, or that they had been parted.
 * All choices come from one `Random`, so a seed names a game, and adding or reordering its calls
 * changes the games of all seeds.
 */
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>
/// A hand that waits for no piece to come to rest. FIRST_WALK and WALKS in the environment make other or more games.
/// </summary>
public sealed class EarlyMovesTests : IDisposable
{
    private static readonly Position[] Ways = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    private LevelStage stage = null!;

    public static TheoryData<int> Seeds
    {
        get
        {
            // Without the variables the seeds are 1 to 6. FIRST_WALK=20 with WALKS=3 gives 20, 21
            // and 22.
            int first = int.Parse(Environment.GetEnvironmentVariable("FIRST_WALK") ?? "1");
            return [.. Enumerable.Range(first, int.Parse(Environment.GetEnvironmentVariable("WALKS") ?? "6"))];
        }
    }

    private TestHost Host => stage.Host;

    private string Done => stage.Controller.PlayerActivity;

    private bool SeesMark
    {
        get
        {
            foreach (var picture in Host.World.Track<SpriteRenderer>())
                if (picture.Name == "Selection") return true;
            return false;
        }
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [MemberData(nameof(Seeds))]
    public void WhatTheHandMeansWhilePiecesFallHappensAsTheyRest(int seed)
    {
        // Spreads the seeds over levels 10 to 199: seed 1 gives 10 + 37 = 47, and seed 6 gives 10
        // + 222 % 190 = 42.
        int level = 10 + seed * 37 % 190;
        stage = new LevelStage(File.ReadAllText(Path.Combine(ContentFolder.Root, "Levels", $"Level{level}.json")), seed, level);
        var whim = new System.Random(seed);
        (string Done, Element? Piece, Element? Other) swap = ("[]", null, null);
        stage.Board.OnPillowSwapped += (_, _, piece, other, _, _, _) =>
        {
            // Keeps only the first swap seen for a given state of the player's activity; later
            // ones with the same text don't overwrite it.
            if (swap.Done != Done) swap = (Done, piece, other);
        };
        while (GameBoardController.GameState!.Moves > 1 && stage.PlayOn() is not null)
        {
            Host.Wait(2.5 * whim.NextDouble());
            Position from = new(whim.Next(9), whim.Next(9)), way = Ways[whim.Next(4)];
            var (piece, neighbour) = (stage.Board.GetPillowAtPosition(from), stage.Board.GetPillowAtPosition(from + way));
            string before = Done;
            // `Order` stands last because it touches the board; it must run only when the other
            // conditions hold.
            if (!stage.IsAtRest && !stage.Controller.IsGameEnding && Element.CanSwap(piece, neighbour) && Order(from, from + way, whim))
            {
                // The mark is asked for only in frames in which both pieces are shown and still
                // lie next to each other as ordered.
                for (; Done == before && !stage.IsAtRest && !stage.Controller.IsGameEnding; Host.Step())
                    if (LieTogether() && IsShown(piece) && IsShown(neighbour) && stage.Controller.IsQuitAllowed()) Assert.True(SeesMark);
                Host.Step(5);
                // When the activity has changed, exactly these two must have been swapped, in this
                // order. Otherwise the order may lapse only because the pieces were parted or the
                // game is ending.
                if (Done != before) Assert.Equal((piece, neighbour), (swap.Piece, swap.Other));
                else Assert.False(LieTogether() && !stage.Controller.IsGameEnding);
                Assert.False(SeesMark);
            }
            stage.Settle(60);

            // Follows the pieces and not the cells: both may have fallen since, as long as the
            // neighbour still lies in the same direction.
            bool LieTogether() => piece.IsPresent() && neighbour.IsPresent()
                && stage.Board.GetPillowPosition(piece.Id) is var place && place != Position.INVALID
                && ReferenceEquals(stage.Board.GetPillowAtPosition(place + way), neighbour);
        }
        Assert.Empty(stage.Errors);
    }

    /// <summary>What is still on its way to the board can't bear a mark.</summary>
    private bool IsShown(Element? piece) => stage.Controller.Elements.GetPillowForId(piece!.Id) is { ActiveInHierarchy: true };

    /// <returns>False when another piece has come there between two taps: nobody knows what the second means.</returns>
    private bool Order(Position from, Position to, System.Random whim)
    {
        if (whim.Next(2) == 0)
        {
            stage.DragRoughly(from, to, whim);
            return true;
        }
        // The pieces are remembered because the board may move on during the first tap.
        var (piece, neighbour) = (stage.Board.GetPillowAtPosition(from), stage.Board.GetPillowAtPosition(to));
        Host.Click(stage.PlaceOf(from));
        if (stage.Board.GetPillowAtPosition(from) != piece || stage.Board.GetPillowAtPosition(to) != neighbour) return false;
        Host.Click(stage.PlaceOf(to));
        return true;
    }
}
