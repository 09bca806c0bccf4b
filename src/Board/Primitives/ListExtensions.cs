namespace Noxa.Switcher;

public static class ListExtensions
{
    /// <summary>Sorts in place and keeps the order of equals.</summary>
    public static void InsertionSort<T>(this IList<T> list, Comparison<T> comparison) =>
        list.InsertionSort(comparison, static (compare, first, second) => compare(first, second));

    /// <summary>The same for comparisons that need to know something: they get it handed in and make no garbage.</summary>
    public static void InsertionSort<T, TContext>(this IList<T> list, TContext context, Func<TContext, T, T, int> comparison)
    {
        for (int i = 1; i < list.Count; i++)
        {
            var item = list[i];
            int place = i;
            for (; place > 0 && comparison(context, list[place - 1], item) > 0; place--) list[place] = list[place - 1];
            list[place] = item;
        }
    }
}
