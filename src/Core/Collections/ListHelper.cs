namespace Noxa;

/// <summary>Looks numbers up among ascending thresholds.</summary>
public static class ListHelper
{
    /// <summary>The largest threshold reached; the number itself when it reaches none.</summary>
    public static int FloorOnIntArray(int number, IReadOnlyList<int> array)
    {
        for (int i = array.Count - 1; i >= 0; i--)
            if (array[i] <= number) return array[i];
        return number;
    }

    /// <summary>The smallest threshold not yet passed; the number itself when it has passed all.</summary>
    public static int CeilOnIntArray(int number, IReadOnlyList<int> array)
    {
        for (int i = 0; i < array.Count; i++)
            if (array[i] >= number) return array[i];
        return number;
    }

    /// <summary>How far the number is above the largest threshold reached.</summary>
    public static int RestOnIntArray(int number, IReadOnlyList<int> array) => number - FloorOnIntArray(number, array);
}
