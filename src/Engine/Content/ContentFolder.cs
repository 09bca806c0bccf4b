namespace Noxa.Engine;

/// <summary>Where the baked content lies: beside a published program, else in the working copy that it was built from.</summary>
public static class ContentFolder
{
    /// <summary>Written last by the baker, so that a half-baked folder is never taken.</summary>
    public const string Manifest = "manifest.txt";

    private static readonly Lazy<string?> Found = new(Find);

    /// <summary>False for a program that was taken out of its folder.</summary>
    public static bool Exists => Found.Value is not null;

    public static string Root =>
        Found.Value ?? throw new ContentException("The content folder", $"wasn't found above {AppContext.BaseDirectory}");

    public static string Drawing(string name) => Path.Combine(Root, "pictures", name + ".drawing");

    /// <summary>The motions written for a drawing; "all" for those that every drawing shares.</summary>
    public static string Motions(string drawing) => Path.Combine(Root, "motions", drawing + ".motion");

    public static string Font(string name) => Path.Combine(Root, "fonts", name + ".font");

    public static string Data(string name) => Path.Combine(Root, "data", name + ".json");

    public static string Sound(string name) => Path.Combine(Root, "sounds", name + ".sound");

    private static string? Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            foreach (var place in (string[])["content", "artifacts/content"])
                if (File.Exists(Path.Combine(folder.FullName, place, Manifest)))
                    return Path.GetFullPath(place, folder.FullName);
        return null;
    }
}
