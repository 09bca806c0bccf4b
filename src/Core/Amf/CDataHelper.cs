using System.Buffers.Binary;
using System.Globalization;
using System.Text;

namespace AmfData;

/// <summary>What both versions of the format share. Numbers come with their highest byte first; data that ends too early fails.</summary>
public static class CDataHelper
{
    /// <summary>Far deeper than any real data, and far from the end of the stack.</summary>
    private const int DeepestNesting = 64;

    public static byte ReadByte(Stream stream) => stream.ReadByte() is >= 0 and var read ? (byte)read : throw new EndOfStreamException();

    public static ushort BE_ReadUInt16(Stream stream) => BinaryPrimitives.ReadUInt16BigEndian(ReadBytes(stream, sizeof(ushort)));

    public static uint BE_ReadUInt32(Stream stream) => BinaryPrimitives.ReadUInt32BigEndian(ReadBytes(stream, sizeof(uint)));

    public static double BE_ReadDouble(Stream stream) => BinaryPrimitives.ReadDoubleBigEndian(ReadBytes(stream, sizeof(double)));

    public static string ReadUtfStr(Stream stream, long length) => Encoding.UTF8.GetString(ReadBytes(stream, length));

    public static string BE_ReadShortStr(Stream stream) => ReadUtfStr(stream, BE_ReadUInt16(stream));

    public static string BE_ReadLongStr(Stream stream) => ReadUtfStr(stream, BE_ReadUInt32(stream));

    public static void BE_WriteUInt16(Stream stream, int value) => Write(stream, (ulong)value, sizeof(ushort));

    public static void BE_WriteUInt32(Stream stream, uint value) => Write(stream, value, sizeof(uint));

    public static void BE_WriteDouble(Stream stream, double value) => Write(stream, BitConverter.DoubleToUInt64Bits(value), sizeof(double));

    /// <exception cref="OverflowException">The text is too long for this form.</exception>
    public static void BE_WriteShortStr(Stream stream, string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        BE_WriteUInt16(stream, checked((ushort)bytes.Length));
        stream.Write(bytes);
    }

    public static void BE_WriteLongStr(Stream stream, string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        BE_WriteUInt32(stream, (uint)bytes.Length);
        stream.Write(bytes);
    }

    /// <summary>A count that the data claims, of things that take at least a byte each.</summary>
    internal static int CheckCount(Stream stream, long count) =>
        count <= stream.Length - stream.Position ? (int)count : throw new EndOfStreamException($"There are no {count} bytes left.");

    /// <summary>The depth of a container's contents. A container that holds itself ends here too.</summary>
    internal static int Deeper(int depth) =>
        depth < DeepestNesting ? depth + 1 : throw new InvalidDataException("The data is nested too deep.");

    /// <summary>By way of its text, so that a single 0.1 stays 0.1.</summary>
    internal static double ToDouble(object number) => double.Parse(AmfValue.Text(number), CultureInfo.InvariantCulture);

    internal static byte[] Collect(Action<Stream> write)
    {
        using var stream = new MemoryStream();
        write(stream);
        return stream.ToArray();
    }

    private static byte[] ReadBytes(Stream stream, long count)
    {
        byte[] bytes = new byte[CheckCount(stream, count)];
        stream.ReadExactly(bytes);
        return bytes;
    }

    private static void Write(Stream stream, ulong value, int bytes)
    {
        for (int i = bytes - 1; i >= 0; i--) stream.WriteByte((byte)(value >> (8 * i)));
    }
}
