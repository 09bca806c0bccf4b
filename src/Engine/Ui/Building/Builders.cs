/*
 * Turns marked static methods into factories that SceneManager and Templates can call by name.
 * Register takes an assembly's findings from the shared cache and hands them on; Prepare fills the
 * same cache on a pool thread, so it may run earlier, at the same time or not at all. Searching
 * only makes delegates, and nothing is built until a recipe is called.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Noxa.Engine;

/// <summary>
/// Finds all methods marked with <see cref="SceneAttribute"/> or <see cref="TemplateAttribute"/> and makes them known by name.
/// </summary>
public static class Builders
{
    /// <summary>
    /// Racing callers may each make a Lazy, but just one is stored and searches; the others wait
    /// for its result. If the search throws, later calls get the same exception.
    /// </summary>
    private static readonly ConcurrentDictionary<Assembly, Lazy<Found>> Known = [];

    public static void Register(Assembly assembly)
    {
        var found = Known.GetOrAdd(assembly, static it => new(() => Search(it))).Value;
        foreach (var (name, recipe) in found.Scenes) SceneManager.Register(name, recipe);
        foreach (var (name, recipe) in found.Templates) Templates.Register(name, recipe);
    }

    /// <summary>Searches beside the game, before it asks.</summary>
    public static Task Prepare(Assembly assembly) => Task.Run(() => Known.GetOrAdd(assembly, static it => new(() => Search(it))).Value);

    /// <summary>
    /// One unfit method throws, and then nothing of the assembly is registered.
    /// </summary>
    private static Found Search(Assembly assembly)
    {
        var found = new Found([], []);
        foreach (var type in assembly.GetTypes())
        {
            // Only static classes hold builders; all others needn't be searched.
            if (!type.IsAbstract || !type.IsSealed) continue;
            foreach (var method in type.GetMethods(
                BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (method.GetCustomAttribute<SceneAttribute>() is { } scene) found.Scenes.Add((scene.Name, Recipe(method)));
                if (method.GetCustomAttribute<TemplateAttribute>() is { } template)
                    found.Templates.Add((template.Name, Recipe(method)));
            }
        }
        return found;
    }

    private static Func<SceneObject> Recipe(MethodInfo method)
    {
        if (method.ReturnType == typeof(SceneObject)) return method.CreateDelegate<Func<SceneObject>>();
        if (!typeof(Component).IsAssignableFrom(method.ReturnType) || method.GetParameters().Length > 0)
            throw new InvalidOperationException(
                $"{method.DeclaringType}.{method.Name} can't be a builder: it must take nothing and return a component or a scene object.");
        // A method that returns a subclass of Component fits too, since delegates allow a more
        // derived result.
        var build = method.CreateDelegate<Func<Component>>();
        // Climbs to the root, so a builder may answer a component deep in its tree and still yield
        // the whole.
        return () => build().Transform.Root.SceneObject;
    }

    private sealed record Found(
        List<(string Name, Func<SceneObject> Recipe)> Scenes, List<(string Name, Func<SceneObject> Recipe)> Templates);
}
