using System.Collections.Concurrent;

namespace Noxa.Switcher;

/// <summary>Numbers the classes of elements, so that a table can say what each of them is.</summary>
internal static class ElementClass
{
    /// <summary>More than there are; further ones are asked the slow way.</summary>
    public const int TableLength = 1024;

    private static readonly ConcurrentDictionary<Type, int> Numbers = new();
    private static int count;

    /// <returns>1 and up; 0 is that of all plain pieces.</returns>
    public static int NumberOf(Type type) => Numbers.GetOrAdd(type, static _ => Interlocked.Increment(ref count));
}
