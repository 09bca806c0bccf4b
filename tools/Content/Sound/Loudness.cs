namespace Noxa.Content.Sound;

/// <summary>Loudness as ears judge it, in LUFS (ITU-R BS.1770).</summary>
internal static class Loudness
{
    private const int Hop = Recording.Rate / 10;

    /// <summary>Of a whole tune, without its silences.</summary>
    public static double Whole(Recording sound)
    {
        var windows = Windows(sound.Left, sound.Right).Where(p => ToLufs(p) > -70).ToList();
        if (windows.Count == 0) return -99;
        double gate = ToLufs(windows.Average()) - 10;
        return ToLufs(windows.Where(p => ToLufs(p) > gate).Average());
    }

    /// <summary>Of the loudest 0.4 seconds: what counts for an effect.</summary>
    public static double Loudest(Recording sound) => ToLufs(Windows(sound.Left, sound.Right).Max());
    public static double Loudest(float[] mono) => ToLufs(Windows(mono, mono).Max());

    private static double ToLufs(double power) => -.691 + 10 * Math.Log10(power + 1e-12);

    private static List<double> Windows(float[] left, float[] right)
    {
        int hops = (left.Length + Hop - 1) / Hop;
        var power = new double[hops + 3];
        foreach (var channel in (float[][])[left, right])
        {
            double a1 = 0, a2 = 0, b1 = 0, b2 = 0;
            for (int i = 0; i < channel.Length; i++)
            {
                // A shelf for the head, then a high-pass for the ear.
                double s = channel[i] + 1.69065929318241 * a1 - .73248077421585 * a2;
                double y = 1.53512485958697 * s - 2.69169618940638 * a1 + 1.19839281085285 * a2;
                a2 = a1; a1 = s;
                double u = y + 1.99004745483398 * b1 - .99007225036621 * b2;
                double z = u - 2 * b1 + b2;
                b2 = b1; b1 = u;
                power[i / Hop] += z * z / Hop;
            }
        }
        return [.. Enumerable.Range(0, hops).Select(i => (power[i] + power[i + 1] + power[i + 2] + power[i + 3]) / 4)];
    }
}
