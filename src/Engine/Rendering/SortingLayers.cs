namespace Noxa.Engine;

/// <summary>The named layers in which everything is drawn, lowest first. The game names them once.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    private static readonly Dictionary<string, int> Places = new() { [Default] = 0 };

    public static void Define(params ReadOnlySpan<string> lowestFirst)
    {
        Places.Clear();
        foreach (string name in lowestFirst) Places.Add(name, Places.Count);
    }

    /// <summary>An unknown layer counts as the lowest one.</summary>
    public static int IndexOf(string name) => Places.GetValueOrDefault(name);
}
