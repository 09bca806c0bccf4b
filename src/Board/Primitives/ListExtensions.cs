namespace Noxa.Switcher;

public static class ListExtensions
{
    /// <summary>Sorts in place and keeps the order of equals.</summary>
    public static void InsertionSort<T>(this IList<T> list, Comparison<T> comparison)
    {
        for (int i = 1; i < list.Count; i++)
        {
            var item = list[i];
            int place = i;
            for (; place > 0 && comparison(list[place - 1], item) > 0; place--) list[place] = list[place - 1];
            list[place] = item;
        }
    }
}
