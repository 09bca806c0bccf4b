namespace Noxa.Content.Sound;

/// <summary>Vowels, for creatures that speak: how much of a frequency passes an open mouth.</summary>
internal static class Mouth
{
    private static readonly Dictionary<char, double[]> Vowels = new()
    {
        ['a'] = [820, 1250, 2700], ['e'] = [480, 1800, 2500], ['i'] = [320, 2150, 2900], ['o'] = [480, 860, 2500], ['u'] = [330, 720, 2300],
    };
    private static readonly double[] Strength = [1, .5, .16];

    /// <param name="vowels">One or more; the mouth moves from one to the next as <paramref name="progress"/> goes from 0 to 1.</param>
    public static double Open(string vowels, double progress, double hertz)
    {
        double at = progress * (vowels.Length - 1);
        int from = Math.Min((int)at, Math.Max(0, vowels.Length - 2));
        double[] a = Vowels[vowels[from]], b = Vowels[vowels[Math.Min(from + 1, vowels.Length - 1)]];
        double mix = Instrument.Smooth(at - from), sum = .03;
        for (int i = 0; i < 3; i++)
        {
            double off = (hertz - (a[i] + (b[i] - a[i]) * mix)) / (110 + 60 * i);
            sum += Strength[i] / (1 + off * off);
        }
        return sum;
    }
}
