using System.Globalization;
using Noxa;

namespace AmfData;

/// <summary>How decoded values turn into numbers and texts.</summary>
internal static class AmfValue
{
    private const int SignShift = 32 - 29;

    /// <summary>References let a small file stand for a tree without end: a dump stops at about so many characters.</summary>
    private const int LongestDump = 200_000, CharactersPerNode = 8;

    /// <summary>The format's own integers are held as they came, and get their sign only here.</summary>
    public static int Int(object? value) =>
        value is uint raw ? (int)(raw << SignShift) >> SignShift : Convert.ToInt32(value, CultureInfo.InvariantCulture);

    public static string Text(object? value) =>
        Convert.ToString(value ?? throw new InvalidDataException("A value is absent."), CultureInfo.InvariantCulture)!;

    public static JsonNode Dump(object container)
    {
        int room = LongestDump;
        return Dump(container, "", 0);

        JsonNode Dump(object? value, string name, int depth)
        {
            room -= CharactersPerNode + name.Length + (value is string text ? text.Length : 0);
            if (room < 0) throw new InvalidDataException("The data is too large to be dumped.");
            return value switch
            {
                null => JsonNode.Null,
                CMixArray array => JsonNode.NewArray(array.Fixed.Select(item => Dump(item, "", CDataHelper.Deeper(depth)))),
                CNameObjDict members => JsonNode.NewObject(
                    [.. members.Select(member => (member.Key, Dump(member.Value, member.Key, CDataHelper.Deeper(depth))))]),
                _ => Text(value),
            };
        }
    }
}
