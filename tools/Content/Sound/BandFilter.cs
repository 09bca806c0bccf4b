namespace Noxa.Content.Sound;

/// <summary>Keeps a band around a pitch that may move; twice in a row it leaves no hiss above.</summary>
internal struct BandFilter
{
    private double low, band, g, damping, scale;

    public void Tune(double hertz, double octaves)
    {
        damping = Math.Pow(2, octaves / 2) - Math.Pow(2, -octaves / 2);
        g = Math.Tan(Math.PI * hertz / Recording.Rate);
        scale = 1 / (1 + g * (g + damping));
    }

    public double Next(double input)
    {
        double high = (input - low - (g + damping) * band) * scale;
        double middle = band + g * high;
        band = middle + g * high;
        low += 2 * g * middle;
        return middle * damping;
    }
}
