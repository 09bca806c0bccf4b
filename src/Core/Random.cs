namespace Noxa;

/// <summary>
/// The game's own subtractive generator: equal seeds give equal sequences on every machine, so a level replays from its seed.
/// The sums wrap at 32 bits on purpose.
/// </summary>
public partial class Random
{
    private const int MBIG = int.MaxValue;
    private const int MSEED = 161803398;
    private const double SampleScale = 1.0 / MBIG;

    private readonly int[] SeedArray = new int[56];
    private int inext;
    private int inextp = 31;

    public Random() : this(Environment.TickCount)
    {
    }

    public Random(int seed)
    {
        unchecked
        {
            int mj = MSEED - (seed < 0 ? -seed : seed);
            int mk = 1;
            SeedArray[55] = mj;
            for (int i = 1; i < 55; i++)
            {
                int ii = 21 * i % 55;
                SeedArray[ii] = mk;
                mk = mj - mk;
                if (mk < 0) mk += MBIG;
                mj = SeedArray[ii];
            }
            for (int round = 0; round < 4; round++)
            {
                for (int i = 1; i < 56; i++)
                {
                    SeedArray[i] -= SeedArray[1 + (i + 30) % 55];
                    if (SeedArray[i] < 0) SeedArray[i] += MBIG;
                }
            }
        }
    }

    /// <summary>An integer from 0 up to, but not including, 2147483647.</summary>
    public int Next() => (int)(Sample() * MBIG);

    /// <summary>An integer below <paramref name="maxValue"/>. Always draws, also when only 0 can come out.</summary>
    public int Next(int maxValue)
    {
        if (maxValue < 0) throw new ArgumentOutOfRangeException(nameof(maxValue), "Max value is less than min value.");
        return (int)(Sample() * maxValue);
    }

    /// <summary>An integer of the range, its end excluded. A range of one value answers it WITHOUT drawing.</summary>
    public int Next(int minValue, int maxValue)
    {
        if (maxValue < minValue) throw new ArgumentOutOfRangeException(nameof(minValue), "Min value is greater than max value.");
        unchecked
        {
            uint span = (uint)(maxValue - minValue);
            return span <= 1 ? minValue : minValue + (int)(uint)(Sample() * span);
        }
    }

    /// <summary>A number of the range, its end excluded. A range narrower than 0.0001 answers its start without drawing.</summary>
    public float Range(float minValue, float maxValue)
    {
        if (minValue > maxValue) throw new ArgumentOutOfRangeException(nameof(minValue), "Min value is greater than max value.");
        float span = maxValue - minValue;
        return span <= 0.0001f ? minValue : (float)(Sample() * span + minValue);
    }

    public double NextDouble() => Sample();

    public void NextBytes(byte[] buffer)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        for (int i = 0; i < buffer.Length; i++) buffer[i] = (byte)(Sample() * 256);
    }

    protected virtual double Sample()
    {
        unchecked
        {
            if (++inext >= 56) inext = 1;
            if (++inextp >= 56) inextp = 1;
            int value = SeedArray[inext] - SeedArray[inextp];
            if (value < 0) value += MBIG;
            SeedArray[inext] = value;
            return value * SampleScale;
        }
    }
}
