using Noxa.Engine;

namespace Noxa.Content.Sound;

/// <summary>A stereo recording.</summary>
internal sealed class Recording(int length)
{
    public const int Rate = SoundData.Rate;

    public float[] Left { get; private set; } = new float[length];
    public float[] Right { get; private set; } = new float[length];
    public int Length => Left.Length;
    public double Seconds => Length / (double)Rate;

    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    /// <param name="pan">From -1, left, to 1, right.</param>
    public void Add(float[] wave, int at, double gain, double pan)
    {
        double angle = (pan + 1) * Math.PI / 4;
        AddTo(Left, wave, at, gain * Math.Cos(angle) * Math.Sqrt(2));
        AddTo(Right, wave, at, gain * Math.Sin(angle) * Math.Sqrt(2));
    }

    public static void AddTo(float[] target, float[] wave, int at, double gain)
    {
        float g = (float)gain;
        int end = Math.Min(wave.Length, target.Length - at);
        for (int i = Math.Max(0, -at); i < end; i++) target[at + i] += wave[i] * g;
    }

    public void Apply(double gain)
    {
        float g = (float)gain;
        for (int i = 0; i < Length; i++) { Left[i] *= g; Right[i] *= g; }
    }

    /// <summary>Lays what rings on after the end over the beginning, so that the loop closes without a seam.</summary>
    public void Fold(int length)
    {
        for (int i = length; i < Length; i++) { Left[i % length] += Left[i]; Right[i % length] += Right[i]; }
        Cut(length);
    }

    /// <summary>Turns a loop back by a moment, to where its curve crosses zero: beginning there makes no click.</summary>
    public void StartQuietly()
    {
        int back = Enumerable.Range(1, Rate / 25).MinBy(i => Math.Abs(Left[^i]) + Math.Abs(Right[^i]));
        Left = [.. Left[^back..], .. Left[..^back]];
        Right = [.. Right[^back..], .. Right[..^back]];
    }

    public void Cut(int length) { Left = Left[..length]; Right = Right[..length]; }

    /// <summary>16 bits, left and right by turns. A little noise below the last bit keeps quiet endings smooth.</summary>
    public short[] ToSamples()
    {
        var samples = new short[Length * 2];
        var chance = new Chance(1);
        for (int i = 0; i < Length; i++)
        {
            samples[i * 2] = Round(Left[i]);
            samples[i * 2 + 1] = Round(Right[i]);
        }
        return samples;

        short Round(float value)
        {
            double dither = value == 0 ? 0 : chance.Next() + chance.Next() - 1;
            return (short)Math.Clamp(Math.Round(value * short.MaxValue + dither), -short.MaxValue, short.MaxValue);
        }
    }
}
