using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>What the boosters of a step have hit; the same index in each list.</summary>
public sealed class OnBoardBoosterCollectionData
{
    /// <summary>Where the booster acted, in the world.</summary>
    public Vector3 InitialPosition;

    public List<Element?> Elements { get; } = [];

    public List<Position> Positions { get; } = [];

    public List<BoosterType> BoosterTypes { get; } = [];

    public void Add(Element? element, BoosterType type, Position position)
    {
        BoosterTypes.Add(type);
        Elements.Add(element);
        Positions.Add(position);
    }

    public void Clear()
    {
        Elements.Clear();
        Positions.Clear();
        BoosterTypes.Clear();
        InitialPosition = default;
    }
}
