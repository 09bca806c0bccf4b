/*
 * Decodes a version 3 value from a stream by recursion: ReadAmf picks a reader by the type byte,
 * and containers call it again for their contents. The three tables fill up in reading order and
 * serve the whole value, so an instance must not be reused for another one. An entry added too
 * early, too late or not at all shifts the numbers that later references use.
 */
using static AmfData.CAmf3Helper;
using static AmfData.CDataHelper;

namespace AmfData;

/// <summary>Reads one value. Texts, containers and traits are each numbered as they come, and later ones may refer to them.</summary>
internal sealed class Amf3Reader(Stream stream)
{
    private const int More = 0x80;
    /// <summary>
    /// Flags in the low bits of a header, with a count or table index above them. An object header
    /// of 0x0B is 1 + 2 + 8: in full, with its traits, dynamic, and with 0 fixed keys.
    /// </summary>
    private const uint InFull = 1, TraitsInFull = 2, IsDynamic = 8;

    private readonly List<string> texts = [];
    private readonly List<object> containers = [];
    private readonly List<CObjTraits> traits = [];

    /// <summary>Containers within each other cannot all claim the same bytes.</summary>
    private long unclaimed = stream.Length - stream.Position;

    /// <summary>What this game has no use for reads as absent, and so does the end of the data.</summary>
    public object? ReadAmf(int depth) => (DataType)stream.ReadByte() switch
    {
        DataType.False => false,
        DataType.True => true,
        DataType.Integer => (object)ReadInt(),
        DataType.Double => BE_ReadDouble(stream),
        DataType.String => ReadString(),
        DataType.Array => ReadArray(Deeper(depth)),
        DataType.Object => ReadHashObject(Deeper(depth)),
        _ => null,
    };

    private static bool IsRefrence(uint header) => (header & InFull) == 0;

    private static T Find<T>(List<T> table, uint index) =>
        index < table.Count ? table[(int)index] : throw new InvalidDataException($"A reference to number {index} of {table.Count}.");

    /// <summary>
    /// Up to three bytes give seven bits each, and a set top bit announces another. A fourth gives
    /// all eight, which makes 29 bits at most. The bytes 0x82 0x2C read as 2 * 128 + 44 = 300.
    /// </summary>
    private uint ReadInt()
    {
        uint value = 0;
        for (int i = 0; i < 3; i++)
        {
            byte next = ReadByte(stream);
            value = value << 7 | (uint)(next & ~More);
            if (next < More) return value;
        }
        return value << 8 | ReadByte(stream);
    }

    private string ReadString()
    {
        uint header = ReadInt();
        if (IsRefrence(header)) return Find(texts, header >> 1);
        string text = ReadUtfStr(stream, header >> 1);
        // Empty texts get no number, so adding them would shift later references.
        if (text != "") texts.Add(text);
        return text;
    }

    private object ReadArray(int depth)
    {
        uint header = ReadInt();
        if (IsRefrence(header)) return Find(containers, header >> 1);
        var array = new CMixArray(Claim(CheckCount(stream, header >> 1)));
        // Numbered before its contents are read, because they may refer back to this array and
        // their own containers take the later numbers.
        containers.Add(array);
        ReadMembers(array.Dynamic, depth);
        for (int i = 0; i < array.FixedLength; i++) array[i] = ReadAmf(depth);
        return array;
    }

    private object ReadHashObject(int depth)
    {
        uint header = ReadInt();
        if (IsRefrence(header)) return Find(containers, header >> 1);
        // Traits by reference use two flag bits, so their index starts at the third; traits in
        // full use four before the key count.
        var kind = (header & TraitsInFull) == 0 ? Find(traits, header >> 2) : ReadTraits(header);
        // Known traits bring their keys without spending bytes on names, so the values still to
        // come are claimed here.
        Claim(kind.Keys.Length);
        var members = new CNameObjDict(kind.Name);
        containers.Add(members);
        foreach (string key in kind.Keys) members[key] = ReadAmf(depth);
        if (kind.Dynamic) ReadMembers(members, depth);
        return members;
    }

    private CObjTraits ReadTraits(uint header)
    {
        var kind = new CObjTraits((header & IsDynamic) != 0, ReadString(), new string[CheckCount(stream, header >> 4)]);
        for (int i = 0; i < kind.Keys.Length; i++) kind.Keys[i] = ReadString();
        traits.Add(kind);
        return kind;
    }

    private void ReadMembers(OrderedDictionary<string, object?> members, int depth)
    {
        while (ReadString() is { Length: > 0 } name) members[name] = ReadAmf(depth);
    }

    /// <summary>
    /// Lowers one budget shared by all containers of the value. With 10 bytes at the start, claims
    /// of 6 and then 5 leave -1 and fail, even if each alone would fit.
    /// </summary>
    private int Claim(int values) => (unclaimed -= values) >= 0 ? values : throw new EndOfStreamException("More values than bytes.");

    private sealed record CObjTraits(bool Dynamic, string Name, string[] Keys);
}
