/*
 * Reflection picks the members to copy once for each type, and the result is kept in a shared
 * table. Copy then passes every value through Twin, which decides whether the copy shares it, gets
 * a container of its own, or is led to the matching object of the copied tree. The map of twins
 * comes from TreeCopy; a DataAsset is copied without one, so its references and handlers stay
 * shared.
 */
using System.Collections;
using System.Reflection;

namespace Noxa.Engine;

/// <summary>
/// The settings of a component or data asset: its public fields and public read-write properties. Copies take these and nothing
/// else, so private state starts afresh. Lists are copied, their contents shared, but for objects that the copy has twins of.
/// </summary>
internal sealed class Settings
{
    private static readonly Dictionary<Type, Settings> Known = [];

    private readonly FieldInfo[] fields;
    private readonly PropertyInfo[] properties;

    private Settings(Type type)
    {
        const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;
        fields = [.. type.GetFields(Public).Where(field => !field.IsInitOnly && IsCopied(field))];
        // Indexers have no single value to copy. An override of an EngineObject property names the
        // subclass as its declaring type, so the setter's base definition is checked too.
        properties = [.. type.GetProperties(Public).Where(property =>
            property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true }
            && property.GetIndexParameters().Length == 0
            && property.DeclaringType != typeof(EngineObject)
            && property.SetMethod.GetBaseDefinition().DeclaringType != typeof(EngineObject)
            && IsCopied(property))];
    }

    public static void Copy(object from, object to, IReadOnlyDictionary<object, object>? twins = null)
    {
        Settings? settings;
        // The lock covers lookup and creation; an entry doesn't change afterwards, so the copying
        // itself runs outside it.
        lock (Known)
            if (!Known.TryGetValue(from.GetType(), out settings)) Known[from.GetType()] = settings = new Settings(from.GetType());
        foreach (var field in settings.fields) field.SetValue(to, Twin(field.GetValue(from), twins));
        foreach (var property in settings.properties) property.SetValue(to, Twin(property.GetValue(from), twins));
    }

    private static bool IsCopied(MemberInfo member) => member.GetCustomAttribute<NotCopiedAttribute>() is null;

    private static object? Twin(object? value, IReadOnlyDictionary<object, object>? twins)
    {
        switch (value)
        {
            case null or string:
                return value;
            case Array array:
                var newArray = (Array)array.Clone();
                // Clone has already copied the elements, which is enough for value types.
                // References in a one-dimensional array are looked up one by one; arrays of more
                // dimensions keep theirs.
                if (array.Rank == 1 && !array.GetType().GetElementType()!.IsValueType)
                    for (int i = 0; i < array.Length; i++) newArray.SetValue(Twin(array.GetValue(i), twins), i);
                return newArray;
            // Exactly List<T>: other collections, classes derived from it included, fall through
            // to the default and are shared.
            case IList list when list.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(List<>):
                var newList = (IList)Activator.CreateInstance(type)!;
                foreach (object? item in list) newList.Add(Twin(item, twins));
                return newList;
            // Each handler is bound anew on its own and the order stays. Of two handlers, one on a
            // component of the tree and one static, the first moves to the twin and the second is
            // kept as it is.
            case MulticastDelegate call when twins is not null:
                // A handler that belongs to the copied tree must call its twin.
                return Delegate.Combine([.. call.GetInvocationList().Select(single =>
                    single.Target is { } target && twins.TryGetValue(target, out object? newTarget)
                        ? Delegate.CreateDelegate(single.GetType(), newTarget, single.Method)
                        : single)]);
            default:
                return twins is not null && twins.TryGetValue(value, out object? twin) ? twin : value;
        }
    }
}
