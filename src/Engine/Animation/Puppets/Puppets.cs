namespace Noxa.Engine;

/// <summary>The puppets' data by the names of their drawings, loaded when first asked for.</summary>
public static class Puppets
{
    private const string ForAll = "all";

    [PerRun] private static readonly Dictionary<string, PuppetData> Known = [];
    [PerRun] private static MotionSheet? sheetForAll;

    /// <summary>The puppet of a drawing, as in "elements/Hamster".</summary>
    /// <exception cref="ContentException">There is no such drawing.</exception>
    public static PuppetData Get(string name) => Known.TryGetValue(name, out var known) ? known : Known[name] = Load(name);

    /// <summary>Makes a puppet known that comes from no file.</summary>
    public static void Add(PuppetData data) => Known[data.Name] = data;

    /// <summary>Lets go of all data that no living puppet shows.</summary>
    public static void ForgetUnused()
    {
        var used = World.Current.Scenes.Loaded.Append(World.Current.Scenes.Kept).SelectMany(scene => scene.Roots)
            .SelectMany(root => root.SceneObject.GetComponentsInChildren<Puppet>(includeInactive: true)).Select(puppet => puppet.Data?.Name).ToHashSet();
        foreach (string name in Known.Keys)
            if (!used.Contains(name)) Known.Remove(name);
    }

    private static PuppetData Load(string name)
    {
        sheetForAll ??= ReadSheet(ForAll) ?? MotionSheet.Read(ForAll, "");
        return new PuppetData(Drawing.Get(name), ReadSheet(name) is { } own ? new MotionBook(own, sheetForAll) : new MotionBook(sheetForAll));
    }

    private static MotionSheet? ReadSheet(string name)
    {
        string file = ContentFolder.Motions(name);
        return File.Exists(file) ? MotionSheet.Read(file, File.ReadAllText(file)) : null;
    }
}
