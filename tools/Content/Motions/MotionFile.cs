namespace Noxa.Content;

/// <summary>A motion file of the art folder and the drawings that it is for.</summary>
internal sealed class MotionFile
{
    private const string Sharing = "for ";
    private readonly string[] patterns;

    public MotionFile(string art, string path)
    {
        Path = path;
        Name = System.IO.Path.ChangeExtension(System.IO.Path.GetRelativePath(art, path), null).Replace('\\', '/');
        string folder = Name[..(Name.LastIndexOf('/') + 1)];
        string[] named = [.. File.ReadLines(path).Where(line => line.StartsWith(Sharing))
            .SelectMany(line => line[Sharing.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries)).Select(name => folder + name)];
        patterns = named.Length > 0 ? named : [Name];
    }

    public string Path { get; }

    /// <summary>Folder and name, without its ending.</summary>
    public string Name { get; }

    public bool IsFor(string drawing) =>
        Array.Exists(patterns,
            pattern => pattern.EndsWith('*') ? drawing.StartsWith(pattern[..^1], StringComparison.Ordinal) : pattern == drawing);
}
