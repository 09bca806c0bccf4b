namespace Noxa.Solver;

/// <summary>How often players should win a level, so that the way through the game rises gently and ends for nobody.</summary>
/// <param name="Careful">Of one who always takes the best move.</param>
/// <param name="Ordinary">Of one who takes the best of a few.</param>
/// <param name="Careless">Of one who takes any move.</param>
public readonly record struct Curve(double Careful, double Ordinary, double Careless = 0)
{
    /// <summary>So many levels teach the rules.</summary>
    public const int Lessons = 5;

    private const int LevelsOfLand = 20, Lands = 10;

    /// <summary>The first land is there to be won: it goes by the ordinary player alone.</summary>
    private const double CarefulInFirstLand = 0.75;

    private const double CarefulInSecondLand = 0.8, CarefulInLastLand = 0.65;
    private const double LeastOrdinary = 0.4, LeastOrdinaryInFinale = 0.3;

    private static readonly double[] OrdinaryInFirstLand =
        [0.99, 0.99, 0.99, 0.98, 0.97, 0.9, 0.84, 0.8, 0.75, 0.62, 0.74, 0.76, 0.72, 0.68, 0.74, 0.7, 0.68, 0.66, 0.64, 0.54];

    /// <summary>The first levels teach, and nobody should fail a lesson.</summary>
    private static readonly double[] CarelessInLessons = [0.8, 0.8, 0.8, 0.8, 0.6];

    /// <summary>Every tenth level is hard and the one behind it a breather; the fifth and fifteenth bring old friends back.</summary>
    private static readonly double[] Rhythm =
        [0.08, 0.04, -0.01, -0.02, 0.05, 0.03, -0.01, 0, 0, -0.08, 0.06, 0.02, 0, -0.01, 0.05, 0.03, -0.02, -0.02, -0.03, -0.12];

    public static Curve At(int level)
    {
        int land = (level - 1) / LevelsOfLand;
        int place = (level - 1) % LevelsOfLand;
        if (land == 0) return new Curve(CarefulInFirstLand, OrdinaryInFirstLand[place], CarelessInLessons.ElementAtOrDefault(place));
        double way = Math.Min((land - 1) / (Lands - 2.0), 1);
        return new Curve(
            double.Lerp(CarefulInSecondLand, CarefulInLastLand, way) + Rhythm[place],
            place == LevelsOfLand - 1 ? LeastOrdinaryInFinale : LeastOrdinary);
    }

    public bool Reaches(Curve wanted) => Careful >= wanted.Careful && Ordinary >= wanted.Ordinary && Careless >= wanted.Careless;
}
