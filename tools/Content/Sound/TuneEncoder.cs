/*
 * Encodes a finished tune into a row of Opus packets. The stream holds a run-up, the tune and an
 * overlap; Skip tells how many samples pass before the tune itself begins. For looping music the
 * run-up and the overlap are filled from the loop's other end, for a jingle with silence.
 */
using Concentus;
using Concentus.Enums;
using Noxa.Engine;

namespace Noxa.Content.Sound;

/// <summary>Packs a tune as Opus, about a megabyte each.</summary>
internal static class TuneEncoder
{
    /// <summary>
    /// 14,000 bytes a second, or 840,000 for a minute of music.
    /// </summary>
    private const int BitsPerSecond = 112_000;
    private const int LargestPacket = 4000;

    /// <summary>So much of a loop's end is played to the decoder before its beginning: it then starts in the middle of the music.</summary>
    private const int RunUp = 4 * SoundData.PacketLength;

    /// <summary>
    /// Selects the managed codec, and must be set before the first encoder is created.
    /// </summary>
    static TuneEncoder() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public static SoundData Encode(Recording tune, SoundRole role)
    {
        using var encoder = OpusCodecFactory.CreateEncoder(SoundData.Rate, SoundData.Channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = BitsPerSecond;
        encoder.SignalType = OpusSignal.OPUS_SIGNAL_MUSIC;
        // The encoder's own delay is added to the run-up, since the decoded tune comes out later
        // by that much.
        int skip = RunUp + encoder.Lookahead, whole = skip + tune.Length + SoundData.Overlap;
        var packets = new byte[(whole + SoundData.PacketLength - 1) / SoundData.PacketLength][];
        var samples = new float[SoundData.PacketLength * SoundData.Channels];
        var buffer = new byte[LargestPacket];
        for (int n = 0; n < packets.Length; n++)
        {
            for (int i = 0; i < SoundData.PacketLength; i++)
            {
                int at = n * SoundData.PacketLength + i - RunUp;
                bool sounds = role == SoundRole.Music || (at >= 0 && at < tune.Length);
                // Wraps both ways: -1 is the last sample, tune.Length the first. Music must be at
                // least as long as the run-up, or the index stays negative.
                int from = (at + tune.Length) % tune.Length;
                samples[i * 2] = sounds ? tune.Left[from] : 0;
                samples[i * 2 + 1] = sounds ? tune.Right[from] : 0;
            }
            // The buffer is used again for the next packet, and the range copies out the bytes
            // written. Packets must be encoded in order, because the encoder carries its state
            // from one to the next.
            packets[n] = buffer[..encoder.Encode(samples, SoundData.PacketLength, buffer, buffer.Length)];
        }
        return new SoundData { Role = role, Length = tune.Length, Skip = skip, Packets = packets };
    }
}
