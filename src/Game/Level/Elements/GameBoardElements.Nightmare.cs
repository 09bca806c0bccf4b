/*
 * Shows the coming element type on the balls and lets a new element fly from one of them to its
 * cell. OnNightmareGenerated has the view placed on the cell first, to learn the goal, then puts
 * it at the ball and queues a generated move. From there the movement queue plays the flight.
 */
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Nightmares come out of the balls beside the board, which show what is next.</summary>
public sealed partial class GameBoardElements
{
    public NightmareBall[] NightmareBalls = [];

    public void OnNightmareGenerated(Element? element, Position position, Element? landed, Position clearTile, ElementType next)
    {
        NightmareBall? thrower = null;
        // Live, active balls show the next type even when no element comes out now; the last of
        // them throws.
        foreach (var ball in NightmareBalls)
        {
            if (!ball.IsAlive() || !ball.SceneObject.ActiveInHierarchy) continue;
            ball.SetSpawn(next);
            thrower = ball;
        }
        if (element is null || position == Position.INVALID || Show(element, position) is not { } view) return;
        foreach (var ball in NightmareBalls)
            if (ball.IsAlive() && ball.SceneObject.ActiveInHierarchy) ball.PlayGenerationSound();

        var cell = view.Transform.LocalPosition;
        view.Transform.Position = thrower?.BallPosition.Position ?? default;
        var move = new MoveData
        {
            MovingObject = view.SceneObject,
            ElementView = view,
            Type = element.Type,
            Color = element.Color,
            From = view.Transform.LocalPosition,
            Current = view.Transform.LocalPosition,
            To = cell,
            WasGenerated = true,
            ClearTile = clearTile == Position.INVALID ? null : clearTile,
        };
        SetLanding(move, landed, destroyBeforeLanding: false);
        view.LookTo(cell);
        // MovementSpeed acts as time per unit of way: were it 0.1, a distance of 3 would take 0.3.
        move.TimeNeeded = move.Distance * ElementView.MovementSpeed;
        QueueMove(move);
    }
}
