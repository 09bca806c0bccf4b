using Noxa.Switcher;

namespace Noxa;

/// <param name="Amount">How many views to make ahead.</param>
public readonly record struct PoolData(ElementType Type, ElementColor Color, int Amount);

/// <summary>What a level makes ahead; only these kinds are used again.</summary>
public sealed class PreloadPoolData
{
    public List<PoolData> Preload = [];
}
