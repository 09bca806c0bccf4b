using System.Runtime.InteropServices;

namespace Noxa.Engine;

/// <summary>
/// A baked sound: stereo at <see cref="Rate"/>. Effects are plain samples. Tunes are Opus packets of <see cref="PacketLength"/> each,
/// encoded with what comes before a loop's beginning and after its end, so that a decoder meets no edge there.
/// Lengths count samples of one channel.
/// </summary>
public sealed class SoundData
{
    public const int Rate = 48000;
    public const int Channels = 2;
    public const int PacketLength = Rate / 50;

    /// <summary>So much of the packets' sound follows the end of a tune: its beginning again, to close the loop with.</summary>
    public const int Overlap = Rate / 100;

    private const string Kind = "SND";
    public const int Version = 1;

    public required SoundRole Role { get; init; }

    public required int Length { get; init; }

    /// <summary>Left and right by turns; none when the sound is packed.</summary>
    public short[] Samples { get; init; } = [];

    public byte[][] Packets { get; init; } = [];

    /// <summary>So much of the packets' sound comes before the tune begins.</summary>
    public int Skip { get; init; }

    public byte[] ToBytes() => ContentFile.ToBytes(Kind, Version, Write);

    /// <exception cref="ContentException">The file is missing, damaged or of another version.</exception>
    public static SoundData Load(string path) => Read(ContentFile.Open(path, Kind, Version));

    private void Write(BinaryWriter writer)
    {
        writer.Write((byte)Role);
        writer.Write(Length);
        writer.Write(Skip);
        writer.Write(Samples.Length);
        writer.Write(MemoryMarshal.AsBytes(Samples.AsSpan()));
        writer.WriteAll(Packets, packet =>
        {
            writer.Write((ushort)packet.Length);
            writer.Write(packet);
        });
    }

    private static SoundData Read(BinaryReader reader)
    {
        using (reader)
            return new SoundData
            {
                Role = (SoundRole)reader.ReadByte(),
                Length = reader.ReadInt32(),
                Skip = reader.ReadInt32(),
                Samples = ReadSamples(reader),
                Packets = reader.ReadAll(() => reader.ReadBytes(reader.ReadUInt16())),
            };
    }

    private static short[] ReadSamples(BinaryReader reader)
    {
        var samples = new short[reader.ReadInt32()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
        return samples;
    }
}
