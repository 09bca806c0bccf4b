namespace Noxa.Switcher;

public sealed class MatchFinder : IMatchFinder
{
    public List<Match> FindMatches(Element?[,] elements, bool findAll, int startX, int endX, int startY, int endY) => throw new NotImplementedException();

    public List<Match> FindMatches(Element?[,] elements, bool findAll, Position pos) => throw new NotImplementedException();

    public List<Position> GetMatchedElements(List<Match> matches) => throw new NotImplementedException();

    public bool MatchHasAnyOfElements(Match match, List<Position> elementsPositions) => throw new NotImplementedException();

    public List<Match> GetMatchesContainingAnyOfElements(List<Match> matches, List<Position> elements) => throw new NotImplementedException();

    public int GetAmountOfNeighboursTriggeredByDifferentMatches(List<Match> matches, List<Position> neighbours) => throw new NotImplementedException();

    public bool MatchesHaveCommonPositions(Match first, Match second) => throw new NotImplementedException();

    public List<Combination> GetCombinationsFromMatches(List<Match> matches) => throw new NotImplementedException();
}
