/*
 * Writes version 3 values and leaves their reading to a new Amf3Reader for each value. WriteAmf
 * picks the type byte and then the content, calling itself for the contents of containers with a
 * greater depth. Lengths and headers go through WriteInt, whose lowest bit tells the reader that
 * the content follows in full. Named members come before numbered items, in the order in which the
 * reader expects them.
 */
using System.Collections;
using System.Text;
using static AmfData.CDataHelper;

namespace AmfData;

/// <summary>Version 3 of the format in which the earlier edition has saved. Everything is written in full, never as a reference.</summary>
public static class CAmf3Helper
{
    public enum DataType : byte
    {
        /// <summary>
        /// The position in this list is the type byte in the stream, so the order must stay.
        /// </summary>
        Undefined, Null, False, True, Integer, Double, String, XmlDoc, Date, Array, Object, Xml, ByteArray,
    }

    public const uint MaxU29 = (1 << 29) - 1;

    /// <summary>Written in full with its traits, open to any member, and without fixed ones.</summary>
    private const byte OpenObject = 0x0B;
    private const uint More = 0x80;

    public static object? GetObject(byte[] bytes) => Read(new MemoryStream(bytes));

    public static object? Read(Stream stream) => new Amf3Reader(stream).ReadAmf(0);

    public static byte[] GetBytes(object? value) => Collect(stream => Write(stream, value));

    public static void Write(Stream stream, object? value) => WriteAmf(stream, value, 0);

    /// <summary>Seven bits a byte, but all eight of a fourth.</summary>
    public static void WriteInt(Stream stream, uint value)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(value, MaxU29);
        // From 2,097,152 on, 21 bits are too few and the four-byte form is needed, whose last byte
        // holds eight bits.
        int lastBits = value >> 21 > 0 ? 8 : 7;
        // Shorter numbers skip leading groups that are 0: 300 has nothing above bit 14, so it
        // becomes 0x82 0x2C. The four-byte form must keep them, since the reader takes eight bits
        // only from a fourth byte.
        for (int shift = lastBits == 8 ? 22 : 14; shift >= lastBits; shift -= 7)
            if (lastBits == 8 || value >> shift > 0) stream.WriteByte((byte)(value >> shift | More));
        stream.WriteByte((byte)(value & ((1u << lastBits) - 1)));
    }

    public static void WriteString(Stream stream, string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        // Doubling the length frees the lowest bit for the "in full" flag: three bytes of text
        // give the header 7. A text beyond 268,435,455 bytes makes WriteInt throw.
        WriteInt(stream, (uint)bytes.Length * 2 + 1);
        stream.Write(bytes);
    }

    private static void WriteAmf(Stream stream, object? value, int depth)
    {
        // Only 0 to 268,435,455 goes out as Integer. AmfValue.Int takes the upper half of the
        // 29-bit range as negative, so larger and negative numbers are written as Double.
        var type = value switch
        {
            null => DataType.Null,
            byte or int or uint when ToDouble(value) is >= 0 and <= MaxU29 / 2 => DataType.Integer,
            int or uint or float or double => DataType.Double,
            bool flag => flag ? DataType.True : DataType.False,
            string => DataType.String,
            CMixArray or Array => DataType.Array,
            IDictionary => DataType.Object,
            _ => DataType.Undefined,
        };
        stream.WriteByte((byte)type);
        if (type == DataType.Integer) WriteInt(stream, (uint)ToDouble(value!));
        else if (type == DataType.Double) BE_WriteDouble(stream, ToDouble(value!));
        else if (value is string text) WriteString(stream, text);
        else if (value is CMixArray mixed) WriteArray(stream, mixed.Fixed, mixed.Dynamic, Deeper(depth));
        else if (value is Array plain) WriteArray(stream, plain, new Hashtable(), Deeper(depth));
        else if (value is IDictionary members)
        {
            stream.WriteByte(OpenObject);
            WriteString(stream, (members as CNameObjDict)?.ClassName ?? "");
            WriteMembers(stream, members, Deeper(depth));
        }
    }

    private static void WriteArray(Stream stream, Array numbered, IDictionary named, int depth)
    {
        WriteInt(stream, (uint)numbered.Length * 2 + 1);
        WriteMembers(stream, named, depth);
        foreach (object? item in numbered) WriteAmf(stream, item, depth);
    }

    /// <summary>An empty name ends the list, so a member that has one is left out.</summary>
    private static void WriteMembers(Stream stream, IDictionary members, int depth)
    {
        foreach (DictionaryEntry member in members)
        {
            // Left in, an empty name would end the list early, and the reader would take the
            // member's value for what follows.
            if (AmfValue.Text(member.Key) is not { Length: > 0 } name) continue;
            WriteString(stream, name);
            WriteAmf(stream, member.Value, depth);
        }
        WriteString(stream, "");
    }
}
