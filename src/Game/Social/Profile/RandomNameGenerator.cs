/*
 * Joins a random adjective and noun with a space. 19 adjectives and 5 nouns give 95 names, so they
 * are not unique.
 */
namespace Noxa;

/// <summary>Nicknames for players who choose none.</summary>
public static class RandomNameGenerator
{
    private static readonly Random _random = new(DateTime.UtcNow.Millisecond);

    private static readonly string[] _adjectives =
    [
        "Happy", "Cute", "Best", "Great", "Angry", "Serious", "Good", "Pretty", "Clever", "Smart", "Bright", "Nice", "Lovable", "Grateful",
        "Sweet", "Excellent", "Huge", "Ideal", "Perfect",
    ];

    private static readonly string[] _nouns = ["Pillow", "Friend", "Mate", "Pal", "Buddy"];

    public static string Generate() => $"{AnyOf(_adjectives)} {AnyOf(_nouns)}";

    /// <summary>
    /// Next leaves out its upper bound, so the index stays valid; an empty list would throw.
    /// </summary>
    private static string AnyOf(string[] words) => words[_random.Next(0, words.Length)];
}
