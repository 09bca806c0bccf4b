namespace Noxa.Content;

/// <summary>A fault in a source file; the message names the file, the place and the remedy.</summary>
public sealed class ContentFault(string file, string fault, Exception? inner = null)
    : Exception($"{Place.Shown(file)}: {fault}", inner);
