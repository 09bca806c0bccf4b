/*
 * Cuts both strings into runs of digits and runs of other characters and compares them pair by
 * pair, digits by value and the rest by culture. The first clear difference decides. A slight one
 * is held in soft and counts only if both strings end together. Unless a culture is given, the
 * current one rules, so the order can vary between machines.
 */
using System.Globalization;

namespace Noxa;

/// <summary>The order that people expect of names with numbers in them: "level 9" before "level 10".</summary>
public static class SortUtil
{
    public static IComparer<string?> Natural { get; } = Comparer<string?>.Create((a, b) => CompareNatural(a ?? "", b ?? ""));

    public static int CompareNatural(string strA, string strB) =>
        CompareNatural(strA, strB, CultureInfo.CurrentCulture, CompareOptions.IgnoreCase);

    public static int CompareNatural(string strA, string strB, CultureInfo culture, CompareOptions options)
    {
        var compare = culture.CompareInfo;
        // The first difference that would not decide by itself, such as an accent or a foreign digit.
        int soft = 0;
        bool softIsOfDigits = false;
        int a = 0;
        int b = 0;
        while (a < strA.Length && b < strB.Length)
        {
            bool digits = char.IsDigit(strA[a]);
            if (digits != char.IsDigit(strB[b])) return compare.Compare(strA, a, strB, b, options);
            int endA = EndOfRun(strA, a, digits);
            int endB = EndOfRun(strB, b, digits);
            if (digits)
            {
                int order = CompareNumbers(strA.AsSpan(a, endA - a), strB.AsSpan(b, endB - b));
                if (order != 0) return order;
                // Equal numbers written in digits of different scripts: the first such pair
                // replaces an accent noted earlier.
                if (!softIsOfDigits && ZeroOf(strA[a]) != ZeroOf(strB[b]))
                {
                    soft = compare.Compare(strA, a, 1, strB, b, 1, options);
                    softIsOfDigits = true;
                }
            }
            else
            {
                string runA = strA[a..endA];
                string runB = strB[b..endB];
                int order = compare.Compare(runA, runB, options);
                if (order != 0)
                {
                    // Puts digits in opposite order behind the runs. If the result follows the
                    // digits, the runs differ too slightly to outrank what comes later, and their
                    // order only goes to soft.
                    int forwards = compare.Compare(runA + "1", runB + "2", options);
                    int backwards = compare.Compare(runA + "2", runB + "1", options);
                    if (Math.Sign(forwards) == Math.Sign(backwards)) return compare.Compare(strA, a, strB, b, options);
                    if (soft == 0) soft = order;
                }
            }
            a = endA;
            b = endB;
        }
        // The string with something left comes later: "a1" follows "a".
        return a < strA.Length ? 1 : b < strB.Length ? -1 : soft;
    }

    private static int EndOfRun(string text, int start, bool digits)
    {
        int end = start;
        while (end < text.Length && char.IsDigit(text[end]) == digits) end++;
        return end;
    }

    /// <summary>By value; of equal values the one with more leading zeros comes first.</summary>
    private static int CompareNumbers(ReadOnlySpan<char> a, ReadOnlySpan<char> b)
    {
        // Nothing is parsed, so long numbers can't overflow: once zeros are cut, 9 against 10
        // gives 1 - 2 = -1. A plain 0 becomes empty and so sorts below 1.
        var valueA = a.TrimStart(ZeroOf(a[0]));
        var valueB = b.TrimStart(ZeroOf(b[0]));
        if (valueA.Length != valueB.Length) return valueA.Length - valueB.Length;
        for (int i = 0; i < valueA.Length; i++)
        {
            int order = (int)(char.GetNumericValue(valueA[i]) - char.GetNumericValue(valueB[i]));
            if (order != 0) return order;
        }
        // 007 against 7 gives 1 - 3 = -2, so 007 comes first.
        return b.Length - a.Length;
    }

    /// <summary>
    /// The decimal digits of a script lie in a row: '7' is 55, and 55 - 7 = 48 is '0'.
    /// </summary>
    private static char ZeroOf(char digit) => (char)(digit - (int)char.GetNumericValue(digit));
}
