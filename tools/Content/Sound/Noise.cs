namespace Noxa.Content.Sound;

/// <summary>Filtered noise: breath, brushes, splashes, crumbs.</summary>
internal static class Noise
{
    /// <param name="octaves">The width of the band.</param>
    /// <param name="grains">0: an even hiss. Otherwise so many separate ticks a second: embers, crumbs, cracks.</param>
    public static void AddBand(
        float[] target, double[] hertz, double ratio, double octaves, double grains, int seed, Func<double, double> level)
    {
        var chance = new Chance(seed);
        var first = new BandFilter();
        var second = new BandFilter();
        double last = 0, even = 0, now = Math.Max(0, level(0));
        double often = grains / Recording.Rate, strength = grains > 0 ? Math.Sqrt(1 / often) : 1;
        for (int start = 0, step = 0; start < target.Length; start += Tone.Step, step++)
        {
            double pitch = Math.Clamp(hertz[step] * ratio, 30, 12000);
            if (pitch != last)
            {
                first.Tune(pitch, octaves);
                second.Tune(pitch, octaves);
                // A narrow or low band holds less of the noise: level it.
                even = .5 * Math.Sqrt(Recording.Rate / (pitch * octaves + 100));
                last = pitch;
            }
            double next = level((start + Tone.Step) / (double)Recording.Rate);
            bool ends = next < 0;
            if (ends) next = 0;
            double slope = (next - now) / Tone.Step;
            int end = Math.Min(start + Tone.Step, target.Length);
            for (int i = start; i < end; i++)
            {
                double white = grains == 0 ? chance.Around() : chance.Next() < often ? chance.Around() * strength : 0;
                target[i] += (float)(second.Next(first.Next(white)) * even * now);
                now += slope;
            }
            now = next;
            if (ends) return;
        }
    }
}
