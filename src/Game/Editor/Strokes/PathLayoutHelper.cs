using Noxa.Switcher;
using static Noxa.Switcher.ChainElement;
using static Noxa.Switcher.ChainElement.ChainLayout;

namespace Noxa.LevelEditor;

/// <summary>The layouts that make the cells of a track join up.</summary>
public static class PathLayoutHelper
{
    private static readonly Position Above = new(0, -1), Below = new(0, 1), OnLeft = new(-1, 0), OnRight = new(1, 0);

    /// <summary>A new cell lies straight along the stroke.</summary>
    public static ChainLayout GetNext(Position previousPos, Position nextPos) => previousPos.x != nextPos.x ? RightLeft : UpDown;

    /// <summary>The layout of a cell that a stroke leaves.</summary>
    /// <exception cref="ArgumentException">The cell has a layout that only chains take.</exception>
    public static ChainLayout GetUpdatedPrevious(
        Position previousPos, bool hadPrevious, ChainLayout currentLayout, Position currentPos, Position nextPos)
    {
        var steps = GetJoinedSteps(currentLayout);
        if (steps.Length == 0)
            throw new ArgumentException($"Unsupported setup! Previous layout: {currentLayout}, diff: {nextPos - currentPos}");
        if (hadPrevious)
        {
            bool turns = steps.Contains(previousPos - currentPos) && nextPos != previousPos;
            return turns ? MergeExisting(previousPos, currentPos, nextPos) : currentLayout;
        }
        return (currentLayout, ChainLayoutHelper.GetSide(currentPos, nextPos)) switch
        {
            (Down, Down) or (Left, Up) => UpDown,
            (Down, Left) or (Up, Up) => Right,
            (Right or RightLeft, Down) => Up,
            (RightLeft, Up) => Down,
            (Left or UpDown, Left) or (Up or Right or UpDown, Right) => RightLeft,
            _ => currentLayout,
        };
    }

    /// <summary>The layout that joins two neighbours of a cell.</summary>
    /// <exception cref="ArgumentException">Both lie on one side.</exception>
    public static ChainLayout MergeExisting(Position previousPos, Position currentPos, Position nextPos) =>
        (ChainLayoutHelper.GetSide(currentPos, previousPos), ChainLayoutHelper.GetSide(currentPos, nextPos)) switch
        {
            (Up, Down) or (Down, Up) => UpDown,
            (Left, Right) or (Right, Left) => RightLeft,
            var (one, other) when one != other => ChainLayoutHelper.GetBend(one, other),
            _ => throw new ArgumentException("Unsupported merge conditions!"),
        };

    /// <summary>From a cell to the two that it leads to.</summary>
    public static Position[] GetJoinedSteps(ChainLayout layout) => layout switch
    {
        Down => [Above, OnRight],
        Left => [Below, OnRight],
        Up => [Below, OnLeft],
        Right => [Above, OnLeft],
        UpDown => [Above, Below],
        RightLeft => [OnLeft, OnRight],
        _ => [],
    };
}
