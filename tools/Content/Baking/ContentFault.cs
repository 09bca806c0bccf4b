namespace Noxa.Content;

/// <summary>A fault in a source file; the message names the file, the place and the remedy.</summary>
/// <param name="file">Its path, with ":12" behind it for a line.</param>
public sealed class ContentFault(string file, string fault, Exception? inner = null)
    : Exception($"{Place.Shown(file)}: {fault}", inner)
{
    /// <summary>The same as a compiler would say it, so that a build knows it for an error.</summary>
    public string AsBuildError { get; } =
        (Place.Shown(file).Split(':') is [var path, var line] ? $"{path}({line})" : Place.Shown(file)) + $": error: {fault}";
}
