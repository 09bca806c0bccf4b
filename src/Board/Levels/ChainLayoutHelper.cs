using Noxa.Switcher;
using static Noxa.Switcher.ChainElement;

namespace Noxa.LevelEditor;

/// <summary>The layouts that make links join up. Sides are told by the layouts of ends: <see cref="ChainLayout.Up"/> is above.</summary>
public static class ChainLayoutHelper
{
    /// <summary>An end faces away from its only neighbour; a straight link names the side of the head first.</summary>
    /// <param name="path">The cells of a chain, head first.</param>
    /// <param name="index">Which of them.</param>
    public static ChainLayout GetLink(IReadOnlyList<Position> path, int index)
    {
        if (path.Count == 1) return ChainLayout.Up;
        if (index == 0) return GetSide(path[1], path[0]);
        if (index == path.Count - 1) return GetSide(path[index - 1], path[index]);
        return (GetSide(path[index], path[index - 1]), GetSide(path[index], path[index + 1])) switch
        {
            (ChainLayout.Up, ChainLayout.Down) => ChainLayout.UpDown,
            (ChainLayout.Down, ChainLayout.Up) => ChainLayout.DownUp,
            (ChainLayout.Right, ChainLayout.Left) => ChainLayout.RightLeft,
            (ChainLayout.Left, ChainLayout.Right) => ChainLayout.LeftRight,
            var (one, other) => GetBend(one, other),
        };
    }

    public static ChainType GetPart(int length, int index) =>
        index == 0 ? ChainType.Head : index == length - 1 ? ChainType.Tail : ChainType.Body;

    /// <summary>The side of one cell on which another lies.</summary>
    public static ChainLayout GetSide(Position from, Position to) =>
        to.x > from.x ? ChainLayout.Right : to.x < from.x ? ChainLayout.Left : to.y > from.y ? ChainLayout.Down : ChainLayout.Up;

    /// <summary>Bends are numbered by the corner that they go round.</summary>
    public static ChainLayout GetBend(ChainLayout one, ChainLayout other)
    {
        bool up = one == ChainLayout.Up || other == ChainLayout.Up;
        bool right = one == ChainLayout.Right || other == ChainLayout.Right;
        return up ? right ? ChainLayout.Down : ChainLayout.Right : right ? ChainLayout.Left : ChainLayout.Up;
    }
}
