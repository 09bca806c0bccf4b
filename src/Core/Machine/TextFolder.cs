namespace Noxa;

/// <summary>Text resources that lie as files in one folder.</summary>
public sealed class TextFolder(string folder) : ITextResources
{
    private static readonly string[] Endings = [".json", ".txt"];

    public string? Read(string name)
    {
        foreach (string ending in Endings)
        {
            string path = Path.Combine(folder, name + ending);
            if (File.Exists(path)) return File.ReadAllText(path);
        }
        return null;
    }
}
