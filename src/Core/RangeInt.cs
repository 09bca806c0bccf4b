namespace Noxa;

/// <summary>Whole numbers from one to another, both included.</summary>
[Serializable]
public sealed class RangeInt
{
    private static readonly Random Random = new();

    public int From;
    public int To;

    public int RandomInclusive() => Random.Next(From, To + 1);
}
