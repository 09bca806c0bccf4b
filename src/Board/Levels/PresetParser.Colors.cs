namespace Noxa.Switcher;

public static partial class PresetParser
{
    private const int MappedColors = 7;
    private const int ShuffledColors = 5;

    /// <summary>Every colour number stands for its own colour.</summary>
    public static ElementColor[] GenerateDefaultColorMapping()
    {
        var mapping = new ElementColor[MappedColors];
        for (int i = 0; i < mapping.Length; i++) mapping[i] = (ElementColor)i;
        return mapping;
    }

    /// <summary>
    /// The colours 1 to 5 change places by the seed, with a generator of their own. Pieces and goals build the same mapping.
    /// </summary>
    public static ElementColor[] GenerateRandomColorMapping(int seed)
    {
        var random = new Random(seed);
        var mapping = GenerateDefaultColorMapping();
        List<ElementColor> left = [.. mapping[1..(ShuffledColors + 1)]];
        for (int i = 1; i <= ShuffledColors; i++)
        {
            int index = random.Next(left.Count);
            mapping[i] = left[index];
            left.RemoveAt(index);
        }
        return mapping;
    }
}
