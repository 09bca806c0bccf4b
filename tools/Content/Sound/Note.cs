namespace Noxa.Content.Sound;

/// <summary>How one note is played. Pitch in hertz, through which it glides; lengths in seconds.</summary>
internal sealed record Note(double[] Hertz, double Length, double Strength = .8, int Seed = 1)
{
    /// <summary>Take the place of the instrument's own attack and release.</summary>
    public double? Attack { get; init; }
    public double? Release { get; init; }
    /// <summary>Vibrato: times a second, and depth in semitones.</summary>
    public (double Rate, double Depth)? Shake { get; init; }
    /// <summary>Beats in loudness: times a second, and depth from 0 to 1.</summary>
    public (double Rate, double Depth)? Flutter { get; init; }
    /// <summary>Vowels to sing through, of a e i o u.</summary>
    public string? Vowels { get; init; }
}
