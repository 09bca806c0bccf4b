namespace Noxa.Switcher;

/// <summary>
/// Finds lines of equal pieces. The returned lists and combinations belong to the finder and change with its next call: copy what you keep.
/// </summary>
public interface IMatchFinder
{
    /// <summary>All matches, or the first one, that start in the range; -1 everywhere searches the whole board.</summary>
    /// <param name="startX">The right end of the range: columns are searched from right to left.</param>
    /// <param name="endX">The left end.</param>
    List<Match> FindMatches(Element?[,] elements, bool findAll, int startX, int endX, int startY, int endY);

    /// <summary>Matches that start close enough to the cell to run through it.</summary>
    List<Match> FindMatches(Element?[,] elements, bool findAll, Position pos);

    List<Position> GetMatchedElements(List<Match> matches);

    bool MatchHasAnyOfElements(Match match, List<Position> elementsPositions);

    List<Match> GetMatchesContainingAnyOfElements(List<Match> matches, List<Position> elements);

    int GetAmountOfNeighboursTriggeredByDifferentMatches(List<Match> matches, List<Position> neighbours);

    bool MatchesHaveCommonPositions(Match first, Match second);

    List<Combination> GetCombinationsFromMatches(List<Match> matches);
}
