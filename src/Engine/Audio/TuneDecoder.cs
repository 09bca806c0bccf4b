using Concentus;

namespace Noxa.Engine;

/// <summary>Unpacks a tune beside the game, about a hundred times as fast as it plays. Once done, its loop costs nothing.</summary>
internal static class TuneDecoder
{
    static TuneDecoder() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    /// <param name="goesOn">Asked now and then; the work ends early when nobody wants the tune any more.</param>
    public static void Decode(SoundData tune, ClipSamples target, Func<bool> goesOn)
    {
        const int Channels = SoundData.Channels;
        using var decoder = OpusCodecFactory.CreateDecoder(SoundData.Rate, Channels);
        var packet = new float[SoundData.PacketLength * Channels];
        int at = -tune.Skip;
        foreach (var bytes in tune.Packets)
        {
            if (!goesOn()) return;
            int length = decoder.Decode(bytes, packet, SoundData.PacketLength, false);
            for (int i = 0; i < length; i++, at++)
            {
                if (at < 0) continue;
                var moment = packet.AsSpan(i * Channels, Channels);
                if (at < tune.Length) Put(target.Values, at, moment, share: 1);
                else if (tune.Role == SoundRole.Music && at < tune.Length + SoundData.Overlap)
                    // The end flows on over the beginning: without that the loop would close with a tick.
                    Put(target.Values, at - tune.Length, moment, share: 1 - (at - tune.Length) / (float)SoundData.Overlap);
            }
            target.Ready = Math.Clamp(at, 0, tune.Length);
        }
        target.Ready = tune.Length;
    }

    private static void Put(Span<short> target, int at, ReadOnlySpan<float> moment, float share)
    {
        for (int channel = 0; channel < moment.Length; channel++)
        {
            ref short value = ref target[at * moment.Length + channel];
            float mixed = moment[channel] * short.MaxValue * share + value * (1 - share);
            value = (short)Math.Clamp(MathF.Round(mixed), short.MinValue, short.MaxValue);
        }
    }
}
