namespace Noxa.Engine;

/// <summary>The named layers in which everything is drawn, lowest first. The game names them once.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    private static readonly Dictionary<string, int> Places = new() { [Default] = 0 };

    /// <param name="lowestFirst">A layer may have several names, separated by blanks.</param>
    public static void Define(params ReadOnlySpan<string> lowestFirst)
    {
        Places.Clear();
        for (int place = 0; place < lowestFirst.Length; place++)
            foreach (string name in lowestFirst[place].Split(' ')) Places.Add(name, place);
    }

    /// <summary>An unknown layer counts as the lowest one.</summary>
    public static int IndexOf(string name) => Places.GetValueOrDefault(name);
}
