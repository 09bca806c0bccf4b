/*
 * Prints a running account of a level to the console. Listen turns the events of the board into
 * lines, and WatchHolds adds a line whenever the reason for the board's waiting changes. Both
 * write through the same method, so their lines share one count of frames and can be read together
 * in order.
 */
using Noxa.Engine;
using Noxa.Switcher;

namespace Noxa.LevelFilm;

/// <summary>Writes down what the board tells its views, with the frame.</summary>
internal static class EventLog
{
    /// <summary>
    /// Call it before the events of interest, as earlier ones are not made up for. A second call on
    /// the same board would print every line twice.
    /// </summary>
    public static void Listen(GameBoard board)
    {
        board.OnPillowAdded += (element, cell, onInit) => Write($"added {element} at {cell}{(onInit ? " at once" : "")}");
        board.OnPillowFall += (element, from, to, into, outOf, _, _, _, _) => Write($"falls {element} {from}-{to} {into} {outOf}");
        board.OnPillowMoved += (element, from, to, into, outOf, destroyed, _, destroysSelf, destroysTarget) =>
            Write(
                $"moves {element} {from}-{to} into {into} out of {outOf} destroys {destroyed} self {destroysSelf} target {destroysTarget}");
        board.OnPillowSwapped += (from, to, element, other, _, _, _) => Write($"swaps {element} {from}-{to} with {other}");
        board.OnSpecialMoved += (element, from, to, onto) => Write($"jumps {element} {from}-{to} onto {onto}");
        board.OnPillowGenerated += (from, to, generator, generated, landed, _) =>
            Write($"generated {generated} {from}-{to} by {generator} onto {landed}");
        board.OnBigElementGenerated += (from, to, generator, generated, _, _) => Write($"generated {generated} {from}-{to} by {generator}");
        board.OnPillowGeneratedByMove += (from, to, generator, generated, landed) =>
            Write($"left {generated} at {from}, {generator} goes to {to} onto {landed}");
        // Only the first element is named, with the number of all, so the list must not be empty.
        board.OnPillowsGenerated += (from, cells, elements, _, generator) =>
            Write($"generated {elements.Count} {elements[0].Type} from {from} by {generator}");
        board.OnPillowGeneratedInCage += (element, former, cage, cell, _) =>
            Write($"generated {element} instead of {former} in {cage} at {cell}");
        board.OnPillowReplacedInCage += (element, former, cage, cell, _) => Write($"replaced {former} by {element} in {cage} at {cell}");
        board.OnPillowReplaced += (element, cell, _) => Write($"replaced by {element} at {cell}");
        board.OnMoveCreated += (data, element) => Write($"turned {data.Id} into {element}");
        board.OnBonusSpawned += (element, cell, _, _) => Write($"bonus {element} at {cell}");
        board.OnElementsCollected += step =>
        {
            // Types for which nothing was collected, whether null or empty, leave no line.
            foreach (var type in Enum.GetValues<GameBoardStepData.CollectionType>())
                if (step.Get(type) is { Count: > 0 } collected)
                    Write($"collected {type}: {string.Join(", ", collected.Select(it => $"{it.Type} {it.Color} #{it.Id}{it.Position}"))}");
            foreach (var (id, element) in step.ReplacedElements) Write($"#{id} is followed by {element}");
        };
    }

    /// <summary>Shows where the time between two moves goes.</summary>
    public static void WatchHolds(World world, GameBoardController controller)
    {
        // Kept between frames by the handler below. As it starts empty, a board that nothing holds
        // at first writes nothing.
        string former = "";
        world.OnPhase(FramePhase.Render, () =>
        {
            string holds = controller.DescribeWhatHoldsTheBoard();
            // Only changes are written, so the distance between two lines is the length of a hold:
            // from frame 120 to 150 it lasted 30 frames.
            if (holds != former) Write(former = holds);
        });
    }

    /// <summary>
    /// The frame is set to the right in five places, so 42 gets three spaces before it and the
    /// texts stay in one column up to frame 99999.
    /// </summary>
    private static void Write(string text) => Console.WriteLine($"{Time.FrameCount,5} {text}");
}
