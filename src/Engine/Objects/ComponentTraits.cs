/*
 * Tells by reflection which per-frame and application methods a component type overrides. Of looks
 * the type up in a shared table and has the constructor inspect it on the first request only. The
 * lock spans lookup and filling, so two threads can't both fill the same entry.
 */
using System.Reflection;

namespace Noxa.Engine;

/// <summary>Which per-frame and application calls a component type answers, so that the others cost nothing.</summary>
internal sealed class ComponentTraits
{
    private static readonly Dictionary<Type, ComponentTraits> Known = [];

    private ComponentTraits(Type type)
    {
        Update = Overrides(type, "Update");
        LateUpdate = Overrides(type, "LateUpdate");
        Application = Overrides(type, "OnPause") || Overrides(type, "OnFocus") || Overrides(type, "OnQuit");
    }

    public bool Update { get; }

    public bool LateUpdate { get; }

    public bool Application { get; }

    public static ComponentTraits Of(Type type)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(type, out var traits)) Known[type] = traits = new ComponentTraits(type);
            return traits;
        }
    }

    /// <summary>
    /// A method that merely hides Component's with new doesn't count, as a call through Component
    /// wouldn't reach it. The type must derive from Component, or the walk ends in null.
    /// </summary>
    private static bool Overrides(Type type, string method)
    {
        for (var at = type; at != typeof(Component); at = at!.BaseType!)
        {
            var own = at.GetMethod(
                method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly);
            if (own is { IsVirtual: true } && own.GetBaseDefinition().DeclaringType == typeof(Component)) return true;
        }
        return false;
    }
}
