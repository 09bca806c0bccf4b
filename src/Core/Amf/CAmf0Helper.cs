/*
 * Reads and writes version 0 values, each a type byte followed by its content. Read and Write
 * start the recursion at depth 0, and each container passes a greater depth to its contents, which
 * bounds the nesting. A value marked AMF3data is handed to CAmf3Helper, which reads it with a
 * depth count and reference tables of its own. Reading gives doubles for numbers, a list for an
 * array and a CNameObjDict for an object.
 */
using System.Collections;
using System.Text;
using static AmfData.CDataHelper;

namespace AmfData;

/// <summary>
/// The first version of the format, which may switch to the third for one value. Kinds that it does not know read as absent.
/// </summary>
public static class CAmf0Helper
{
    public enum DataType : byte
    {
        /// <summary>
        /// The position in this list is the byte in the stream, from Number = 0 to AMF3data = 17,
        /// so the order must stay and unused kinds must keep their places.
        /// </summary>
        Number, Boolean, String, Object, MovieClip, Null, Undefined, Reference, MixedArray, EndOfObject, Array, Date, LongString,
        Unsupported, Recordset, XML, TypedObject, AMF3data,
    }

    public static object? GetObject(byte[] bytes) => Read(new MemoryStream(bytes));

    public static object? Read(Stream stream) => ReadNext(stream, 0);

    public static byte[] GetBytes(object? value) => Collect(stream => Write(stream, value));

    public static void Write(Stream stream, object? value) => WriteAmf(stream, value, 0);

    /// <summary>
    /// Write itself does not switch versions; a caller that wants a version 3 value inside version
    /// 0 data calls this instead.
    /// </summary>
    public static void Write3(Stream stream, object? value)
    {
        stream.WriteByte((byte)DataType.AMF3data);
        CAmf3Helper.Write(stream, value);
    }

    private static object? ReadNext(Stream stream, int depth) => ReadAmf(stream, (DataType)stream.ReadByte(), depth);

    /// <summary>
    /// Takes the type as an argument because ReadHashObject has already read that byte to look for
    /// the end of the object.
    /// </summary>
    private static object? ReadAmf(Stream stream, DataType type, int depth)
    {
        // The count that such an array announces is of no use: it ends like any object.
        if (type == DataType.MixedArray) BE_ReadUInt32(stream);
        return type switch
        {
            DataType.Number => BE_ReadDouble(stream),
            DataType.Boolean => ReadByte(stream) != 0,
            DataType.String => BE_ReadShortStr(stream),
            DataType.LongString => BE_ReadLongStr(stream),
            DataType.Object or DataType.MixedArray => ReadHashObject(stream, Deeper(depth)),
            DataType.Array => ReadList(stream, Deeper(depth)),
            DataType.AMF3data => CAmf3Helper.Read(stream),
            _ => null,
        };
    }

    private static List<object?> ReadList(Stream stream, int depth)
    {
        var list = new List<object?>();
        // The announced count is checked against the bytes left before the loop starts, as each
        // item takes at least its type byte.
        for (int left = CheckCount(stream, BE_ReadUInt32(stream)); left > 0; left--) list.Add(ReadNext(stream, depth));
        return list;
    }

    private static CNameObjDict ReadHashObject(Stream stream, int depth)
    {
        var members = new CNameObjDict();
        while (true)
        {
            // The name comes before the type, and the tuple is evaluated in that order. Only the
            // type ends the object, so a member with an empty name is still read. A repeated name
            // overwrites the earlier value.
            var (name, type) = (BE_ReadShortStr(stream), (DataType)stream.ReadByte());
            if (type == DataType.EndOfObject) return members;
            members[name] = ReadAmf(stream, type, depth);
        }
    }

    private static void WriteAmf(Stream stream, object? value, int depth)
    {
        // The short form holds its length in 16 bits, so a text of 65,535 UTF-8 bytes still fits
        // and one more byte makes it a LongString. What matches no case is written as the lone
        // byte Unsupported.
        var type = value switch
        {
            null => DataType.Null,
            byte or int or uint or float or double => DataType.Number,
            bool => DataType.Boolean,
            string text => Encoding.UTF8.GetByteCount(text) > ushort.MaxValue ? DataType.LongString : DataType.String,
            Array => DataType.Array,
            IDictionary => DataType.Object,
            _ => DataType.Unsupported,
        };
        stream.WriteByte((byte)type);
        if (type == DataType.Number) BE_WriteDouble(stream, ToDouble(value!));
        else if (type == DataType.LongString) BE_WriteLongStr(stream, (string)value!);
        else if (value is string text) BE_WriteShortStr(stream, text);
        else if (value is bool flag) stream.WriteByte(Convert.ToByte(flag));
        else if (value is Array items)
        {
            BE_WriteUInt32(stream, (uint)items.Length);
            foreach (object? item in items) WriteAmf(stream, item, Deeper(depth));
        }
        else if (value is IDictionary members) WriteMembers(stream, members, Deeper(depth));
    }

    private static void WriteMembers(Stream stream, IDictionary members, int depth)
    {
        foreach (DictionaryEntry member in members)
        {
            BE_WriteShortStr(stream, AmfValue.Text(member.Key));
            WriteAmf(stream, member.Value, depth);
        }
        // The end mark stands where a further member would: an empty name, then its type, as the
        // bytes 0, 0, 9.
        BE_WriteShortStr(stream, "");
        stream.WriteByte((byte)DataType.EndOfObject);
    }
}
