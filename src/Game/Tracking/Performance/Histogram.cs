namespace Noxa;

/// <summary>Counts samples by size. Each goes into the first bucket whose limit is not below it.</summary>
public sealed class Histogram(params double[] limits)
{
    private readonly uint[] counts = new uint[limits.Length];

    public IReadOnlyList<uint> Counts => counts;

    public IReadOnlyList<double> Limits => limits;

    public uint Total
    {
        get
        {
            uint total = 0;
            foreach (uint count in counts) total += count;
            return total;
        }
    }

    public void Add(double sample)
    {
        for (int i = 0; i < limits.Length; i++)
        {
            if (sample > limits[i] || double.IsNaN(sample)) continue;
            counts[i]++;
            return;
        }
    }
}
