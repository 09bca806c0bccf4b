namespace Noxa.Switcher;

/// <summary>Reads the goals of a level.</summary>
public static class RequirementsParser
{
    /// <summary>Null when the text names no goals at all.</summary>
    public static Requirement[]? Parse(string data, int seed, bool randomizeColors) => throw new NotImplementedException();
}
