/*
 * One static table serves the whole process: registering a name again replaces its template, and
 * for an unknown name Find gives null where Get throws.
 */
namespace Noxa.Engine;

/// <summary>Templates by name.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Template> Known = [];

    public static IEnumerable<string> Names => Known.Keys;

    public static Template Register(string name, Func<SceneObject> recipe) => Known[name] = new Template(name, recipe);

    public static Template? Find(string name) => Known.GetValueOrDefault(name);

    public static Template Get(string name) => Find(name) ?? throw new KeyNotFoundException($"There is no template named {name}.");
}
