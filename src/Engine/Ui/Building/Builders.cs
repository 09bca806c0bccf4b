using System.Reflection;

namespace Noxa.Engine;

/// <summary>
/// Finds all methods marked with <see cref="SceneAttribute"/> or <see cref="TemplateAttribute"/> and makes them known by name.
/// </summary>
public static class Builders
{
    public static void Register(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            // Only static classes hold builders; all others needn't be searched.
            if (!type.IsAbstract || !type.IsSealed) continue;
            foreach (var method in type.GetMethods(
                BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (method.GetCustomAttribute<SceneAttribute>() is { } scene) SceneManager.Register(scene.Name, Recipe(method));
                if (method.GetCustomAttribute<TemplateAttribute>() is { } template) Templates.Register(template.Name, Recipe(method));
            }
        }
    }

    private static Func<SceneObject> Recipe(MethodInfo method)
    {
        if (method.ReturnType == typeof(SceneObject)) return method.CreateDelegate<Func<SceneObject>>();
        if (!typeof(Component).IsAssignableFrom(method.ReturnType) || method.GetParameters().Length > 0)
            throw new InvalidOperationException(
                $"{method.DeclaringType}.{method.Name} can't be a builder: it must take nothing and return a component or a scene object.");
        var build = method.CreateDelegate<Func<Component>>();
        return () => build().Transform.Root.SceneObject;
    }
}
