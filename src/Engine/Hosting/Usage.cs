namespace Noxa.Engine;

/// <summary>
/// For tools that are told in plain words what to do, and never by switches: a stray one must not be taken for a file's name and written
/// to.
/// </summary>
public static class Usage
{
    /// <returns>The exit code, when there was a switch and the usage has been told instead; null lets the tool begin.</returns>
    public static int? Answer(string usage, ReadOnlySpan<string> args)
    {
        foreach (string arg in args)
        {
            if (!arg.StartsWith('-')) continue;
            bool isAsked = arg is "--help" or "-h" or "-?";
            if (!isAsked) Console.Error.WriteLine($"There is no switch {arg}.");
            (isAsked ? Console.Out : Console.Error).WriteLine(usage);
            return isAsked ? 0 : 2;
        }
        return null;
    }
}
