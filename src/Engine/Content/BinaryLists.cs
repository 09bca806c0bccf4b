/*
 * Stores an array as an Int32 count followed by its items, so the two callbacks must handle the
 * same fields in order.
 */
namespace Noxa.Engine;

internal static class BinaryLists
{
    public static void WriteAll<T>(this BinaryWriter writer, T[] items, Action<T> write)
    {
        writer.Write(items.Length);
        foreach (var item in items) write(item);
    }

    public static T[] ReadAll<T>(this BinaryReader reader, Func<T> read)
    {
        var items = new T[reader.ReadInt32()];
        for (int i = 0; i < items.Length; i++) items[i] = read();
        return items;
    }
}
