namespace Noxa.Engine;

/// <summary>
/// A named selection of the baked content. The file is a list: what it names lies in the content folder and is loaded when it is first
/// asked for, or, like scenes and templates, written in code.
/// </summary>
public sealed class AssetBundle
{
    private const string FileKind = "BNDL";
    public const int Version = 1;

    private readonly OrderedDictionary<string, BundleEntry> entries = [];
    private readonly Dictionary<BundleEntry, object> loaded = [];

    /// <summary>Of two assets with one name the first counts.</summary>
    public AssetBundle(IEnumerable<BundleEntry> entries)
    {
        foreach (var entry in entries) this.entries.TryAdd(entry.Name, entry);
    }

    public IReadOnlyList<string> Names => entries.Keys;

    public bool HoldsScenes => entries.Values.Any(entry => entry.Kind == BundleKinds.Scene);

    /// <param name="crc">The checksum that the data must have; 0: any.</param>
    /// <exception cref="ContentException">The data is damaged or no bundle.</exception>
    public static AssetBundle Read(string name, byte[] data, uint crc = 0)
    {
        if (crc != 0 && Crc32.Of(data) != crc) throw new ContentException(name, "is damaged");
        using var reader = ContentFile.Open(name, data, FileKind, Version);
        return new AssetBundle(reader.ReadAll(() => new BundleEntry(reader.ReadString(), reader.ReadString(), reader.ReadString())));
    }

    /// <summary>A request whose answer is a bundle: read it from <see cref="WebRequest.Content{T}"/>.</summary>
    public static ContentRequest Request(string url, uint crc = 0) =>
        new(url) { ReadsAtOnce = true, Convert = data => Read(url, data, crc) };

    public byte[] ToBytes() => ContentFile.ToBytes(FileKind, Version, writer => writer.WriteAll(entries.Values.ToArray(), entry =>
    {
        writer.Write(entry.Name);
        writer.Write(entry.Kind);
        writer.Write(entry.Source);
    }));

    public bool Contains(string name) => entries.ContainsKey(name);

    /// <summary>The asset of that name; null when there is none or it is something else.</summary>
    public T? Load<T>(string name) where T : class => entries.TryGetValue(name, out var entry) ? Load<T>(entry) : null;

    public List<T> LoadAll<T>() where T : class => [.. entries.Values.Select(Load<T>).OfType<T>()];

    /// <summary>Lets go of every asset taken from it.</summary>
    public void Unload()
    {
        entries.Clear();
        loaded.Clear();
    }

    private T? Load<T>(BundleEntry entry) where T : class
    {
        if (loaded.TryGetValue(entry, out object? known)) return known as T;
        // Other kinds stay unread.
        if (!typeof(T).IsAssignableFrom(BundleKinds.TypeOf(entry.Kind)) || BundleKinds.Find(entry) is not T found) return null;
        loaded[entry] = found;
        return found;
    }
}
