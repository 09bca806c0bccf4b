namespace Noxa.Engine;

/// <summary>Empty folders that are gone after the run; the content is the real one unless a test brings its own.</summary>
public sealed class TestFolders : IFolders, IDisposable
{
    private readonly DirectoryInfo root = Directory.CreateTempSubdirectory("quillmere-");

    public string PersistentData => root.CreateSubdirectory("data").FullName;

    public string TemporaryCache => root.CreateSubdirectory("cache").FullName;

    public string StreamingAssets { get; init; } = ContentFolder.Root;

    public void Dispose() => root.Delete(recursive: true);
}
