/*
 * Turns the elapsed part of the way between two keys into the factor by which MotionKey.Sample
 * scales their difference.
 */
namespace Noxa.Engine;

public static class Easing
{
    /// <summary>
    /// At 1.7, Back passes its goal once part exceeds about 0.37 and peaks near 1.1.
    /// </summary>
    private const float Overshoot = 1.7f;

    /// <summary>Where a value is on its way from 0 to 1 when the given part of the time has passed.</summary>
    public static float At(this Ease ease, float part)
    {
        if (part <= 0) return 0;
        if (part >= 1) return 1;
        float left = 1 - part;
        return ease switch
        {
            Ease.Smooth => part * part * (3 - 2 * part),
            Ease.In => part * part,
            Ease.Out => 1 - left * left,
            Ease.Back => 1 - left * left * ((Overshoot + 1) * left - Overshoot),
            Ease.Spring => 1 - left * left * MathF.Cos(part * MathF.PI * 4.5f),
            Ease.Bounce => Bounce(part),
            Ease.Hold => 0,
            _ => part,
        };
    }

    /// <summary>
    /// Reaches 1 at part 0.46, dips to 0.78 at 0.63, is back at 0.8, then dips to 0.94 at 0.9.
    /// </summary>
    private static float Bounce(float part)
    {
        const float Fall = 0.46f, Hop = 0.34f;
        if (part < Fall) return part * part / (Fall * Fall);
        if (part < Fall + Hop) return 1 - Arc((part - Fall) / Hop) * 0.22f;
        return 1 - Arc((part - Fall - Hop) / (1 - Fall - Hop)) * 0.06f;
    }

    private static float Arc(float part) => 4 * part * (1 - part);
}
