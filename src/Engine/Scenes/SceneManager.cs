namespace Noxa.Engine;

/// <summary>
/// The scenes that stand now. Loads and unloads wait for the start of the next frame, in the order in which they were asked for.
/// </summary>
public sealed class SceneManager
{
    private static readonly Dictionary<string, Func<IEnumerable<SceneObject>>> Builders = [];

    private readonly List<Scene> loaded = [];
    private readonly Queue<Action> waiting = new();

    // The nameless first scene is one of the loaded ones: what was put there goes with the first scene that takes its place.
    internal SceneManager() => loaded.Add(Active = new Scene("") { IsLoaded = true });

    public event Action<Scene>? OnLoaded;

    public event Action<Scene>? OnUnloaded;

    /// <summary>The scene that new objects enter.</summary>
    public Scene Active { get; private set; }

    /// <summary>Home of the objects that outlive every scene.</summary>
    public Scene Kept { get; } = new("(kept)") { IsLoaded = true };

    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Names a scene and the recipe that makes its root objects.</summary>
    public static void Register(string name, Func<IEnumerable<SceneObject>> builder) => Builders[name] = builder;

    public static void Register(string name, Func<SceneObject> builder) => Builders[name] = () => [builder()];

    public static bool Exists(string name) => Builders.ContainsKey(name);

    public static IEnumerable<string> Names => Builders.Keys;

    public SceneLoad Load(string name, SceneLoadMode mode = SceneLoadMode.Single)
    {
        var load = new SceneLoad(name);
        waiting.Enqueue(() => Build(load, mode));
        return load;
    }

    public SceneLoad Unload(Scene scene)
    {
        var load = new SceneLoad(scene.Name);
        waiting.Enqueue(() =>
        {
            bool wasLoaded = loaded.Remove(scene);
            if (wasLoaded) Dismiss(scene);
            if (scene == Active && loaded.Count > 0) Active = loaded[^1];
            load.Complete(scene, wasLoaded ? null : $"The scene {scene.Name} is not loaded.");
        });
        return load;
    }

    public Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    public bool SetActive(Scene scene)
    {
        if (!loaded.Contains(scene)) return false;
        Active = scene;
        return true;
    }

    internal void Step()
    {
        for (int count = waiting.Count; count > 0; count--) waiting.Dequeue()();
    }

    internal void Clear()
    {
        waiting.Clear();
        foreach (var scene in loaded.ToArray()) scene.Clear();
        loaded.Clear();
        Active.Clear();
        Kept.Clear();
    }

    private void Build(SceneLoad load, SceneLoadMode mode)
    {
        if (!Builders.TryGetValue(load.Name, out var builder))
        {
            load.Complete(null, $"There is no scene named {load.Name}.");
            return;
        }
        List<SceneObject> roots;
        try
        {
            roots = [.. builder()];
        }
        catch (Exception error) when (ContentException.Within(error) is { } missing)
        {
            Logger.LogError(missing.Message);
            load.Complete(null, missing.Message);
            return;
        }
        catch (Exception error)
        {
            Logger.LogException(error);
            load.Complete(null, $"The scene {load.Name} can't be built: {error.Message}");
            return;
        }

        var scene = new Scene(load.Name) { IsLoaded = true };
        if (mode == SceneLoadMode.Single)
        {
            var old = loaded.ToArray();
            loaded.Clear();
            foreach (var other in old) Dismiss(other);
            Active.Clear();
        }
        loaded.Add(scene);
        if (mode == SceneLoadMode.Single || !Active.IsLoaded || Active.Name == "") Active = scene;
        foreach (var root in roots) scene.Adopt(root);
        load.Complete(scene);
        OnLoaded?.Invoke(scene);
    }

    private void Dismiss(Scene scene)
    {
        scene.Clear();
        OnUnloaded?.Invoke(scene);
    }
}
