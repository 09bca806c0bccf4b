/*
 * Clear walks the loaded assemblies whose names begin with the prefix, builds a list of wiping
 * actions for each by reflection, and keeps it for later calls. WipersOf makes the actions:
 * settable static fields become null or zero, readonly collections are emptied, and marked static
 * methods are called. Initializers don't run again, so code must cope with a field that is wiped.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Noxa;

/// <summary>
/// Wipes what a run of the game leaves in static places, so that the next run in the same process starts clean.
/// Slots named "instance" and static events need no mark; all else carries <see cref="PerRunAttribute"/>.
/// </summary>
public static class RunState
{
    private const string HousePrefix = "Quillmere.";
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Assembly, Action[]> Wipers = [];

    public static void Clear()
    {
        lock (Wipers)
        {
            foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            {
                if (assembly.GetName().Name?.StartsWith(HousePrefix, StringComparison.Ordinal) != true) continue;
                if (!Wipers.TryGetValue(assembly, out var wipers))
                    Wipers[assembly] = wipers = [.. assembly.GetTypes().SelectMany(WipersOf)];
                foreach (var wipe in wipers) wipe();
            }
        }
    }

    private static IEnumerable<Action> WipersOf(Type type)
    {
        if (type.ContainsGenericParameters || type.IsDefined(typeof(CompilerGeneratedAttribute))) yield break;
        var events = type.GetEvents(Statics).Select(e => e.Name).ToHashSet();
        foreach (var field in type.GetFields(Statics))
        {
            // A field-like event keeps its handlers in a private field of the same name, which is
            // how it is found here.
            bool belongsToRun = field.IsDefined(typeof(PerRunAttribute)) || IsInstanceSlot(field) || events.Contains(field.Name);
            if (field.IsLiteral || !belongsToRun) continue;
            yield return field.IsInitOnly ? () => Empty(field) : () => field.SetValue(null, null);
        }
        // A marked method must be void and take no parameters, or making the delegate throws.
        foreach (var method in type.GetMethods(Statics))
            if (method.IsDefined(typeof(PerRunAttribute))) yield return method.CreateDelegate<Action>();
    }

    /// <summary>
    /// The "or" joins only the names, so a readonly field is no slot, whatever its name.
    /// </summary>
    private static bool IsInstanceSlot(FieldInfo field) =>
        !field.IsInitOnly && field.Name is "instance" or "Instance" or "<instance>k__BackingField" or "<Instance>k__BackingField";

    private static void Empty(FieldInfo field)
    {
        // A readonly field that holds null throws here too, like a type without a parameterless
        // Clear.
        object? collection = field.GetValue(null);
        var clear = collection?.GetType().GetMethod("Clear", Type.EmptyTypes)
            ?? throw new InvalidOperationException($"{field.DeclaringType}.{field.Name} can neither be set nor emptied.");
        clear.Invoke(collection, null);
    }
}
