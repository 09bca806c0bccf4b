/*
 * Lists the lines of three or more equal pieces on a board and groups lines that touch into
 * combinations. Both FindMatches methods first read colour numbers into colors, then try cells as
 * line starts through FindMatchFrom, which appends to matches. The remaining public methods work
 * on match lists and positions alone. Returned lists are fields that the next call of the same
 * method clears and refills, so a caller that needs a result for longer has to copy it.
 */
namespace Noxa.Switcher;

public sealed class MatchFinder : IMatchFinder
{
    private const int MinLength = 3;

    /// <summary>
    /// Left and down, so a line is recorded from its right or its top end. The search around one
    /// position relies on the order: index 0 for its row, index 1 for its column.
    /// </summary>
    private static readonly Position[] Directions = [new(-1, 0), new(0, 1)];

    private readonly MatchColors colors = new();

    private readonly List<Match> matches = [];
    private readonly List<Position> elements = [];
    private readonly List<Match> neighbouringMatches = [];
    private readonly List<Match> usedMatches = [];
    private readonly List<Combination> combinations = [];
    private readonly List<Combination> spareCombinations = [];
    private readonly List<Position> processedPositions = [];

    /// <summary>
    /// The bounds limit where a line may start, not how far it runs. Columns are scanned from right
    /// to left, so startX is the right bound and endX the left one. A negative bound means the
    /// edge: four times -1 on a board of 9 by 9 gives columns 8 to 0 and rows 0 to 8. With findAll
    /// false the list holds one match at most.
    /// </summary>
    public List<Match> FindMatches(Element?[,] elements, bool findAll, int startX, int endX, int startY, int endY)
    {
        matches.Clear();
        colors.Read(elements);
        int right = startX < 0 || startX >= colors.Width ? colors.Width - 1 : startX;
        int left = Math.Max(endX, 0);
        int top = Math.Max(startY, 0);
        int bottom = endY < 0 || endY >= colors.Height ? colors.Height - 1 : endY;
        foreach (var direction in Directions)
        {
            for (int y = top; y <= bottom; y++)
                for (int x = right; x >= left; x--)
                    if (FindMatchFrom(x, y, direction) && !findAll) return matches;
        }
        return matches;
    }

    /// <summary>
    /// Finds lines through pos, which must lie on the board. Only its row and column are fresh in
    /// colors; other cells may still hold numbers from an earlier read, so no start off this cross
    /// may be tried.
    /// </summary>
    public List<Match> FindMatches(Element?[,] elements, bool findAll, Position pos)
    {
        matches.Clear();
        colors.ReadCross(elements, pos);
        // With pos.x at 4 the right ends 6, 5 and 4 are tried, and a line of at least three
        // running left from any of them covers column 4. Near the right edge the width cuts the
        // range.
        for (int x = Math.Min(pos.x + MinLength, colors.Width) - 1; x >= pos.x; x--)
            if (FindMatchFrom(x, pos.y, Directions[0]) && !findAll) return matches;
        for (int y = Math.Max(pos.y - MinLength + 1, 0); y <= pos.y; y++)
            if (FindMatchFrom(pos.x, y, Directions[1]) && !findAll) return matches;
        return matches;
    }

    public List<Position> GetMatchedElements(List<Match> matches)
    {
        elements.Clear();
        foreach (var match in matches) AddNew(match, elements);
        return elements;
    }

    public bool MatchHasAnyOfElements(Match match, List<Position> elementsPositions)
    {
        for (int i = 0; i < match.Length; i++)
            if (elementsPositions.Contains(match[i])) return true;
        return false;
    }

    public List<Match> GetMatchesContainingAnyOfElements(List<Match> matches, List<Position> elements)
    {
        // The argument must not be this method's own earlier result, which is emptied here before
        // the loop reads it.
        neighbouringMatches.Clear();
        foreach (var match in matches)
            if (MatchHasAnyOfElements(match, elements)) neighbouringMatches.Add(match);
        return neighbouringMatches;
    }

    /// <summary>Credits each cell to a match of its own, as long as there are any.</summary>
    public int GetAmountOfNeighboursTriggeredByDifferentMatches(List<Match> matches, List<Position> neighbours)
    {
        usedMatches.Clear();
        foreach (var neighbour in neighbours)
        {
            foreach (var match in matches)
            {
                // Two crossing matches A and B share the first neighbour, and only B holds the
                // second: the first takes A, the second takes B, and the result is 2. Matches
                // compare by value, so equal entries count as one.
                if (!Contains(match, neighbour) || usedMatches.Contains(match)) continue;
                usedMatches.Add(match);
                break;
            }
        }
        return usedMatches.Count;
    }

    public bool MatchesHaveCommonPositions(Match first, Match second)
    {
        for (int i = 0; i < first.Length; i++)
            if (Contains(second, first[i])) return true;
        return false;
    }

    /// <summary>Joins each match to the first combination that it touches. Two combinations never become one.</summary>
    public List<Combination> GetCombinationsFromMatches(List<Match> matches)
    {
        combinations.Clear();
        processedPositions.Clear();
        foreach (var match in matches)
        {
            var combination = FindTouching(match);
            if (combination is null)
            {
                combination = BeginCombination(match.Length);
                AddNew(match, combination.MatchedPositions);
                AddNew(match, processedPositions);
            }
            else
            {
                for (int i = 0; i < match.Length; i++)
                {
                    // The processed cells are those of all combinations, so a shared cell counts
                    // once: a row of three and a column of three that cross give a Length of 3 + 2
                    // = 5.
                    if (processedPositions.Contains(match[i])) continue;
                    combination.MatchedPositions.Add(match[i]);
                    processedPositions.Add(match[i]);
                    combination.Length++;
                }
            }
            combination.Matches.Add(match);
        }
        return combinations;
    }

    private static void AddNew(Match match, List<Position> positions)
    {
        for (int i = 0; i < match.Length; i++)
            if (!positions.Contains(match[i])) positions.Add(match[i]);
    }

    private static bool Contains(Match match, Position position)
    {
        for (int i = 0; i < match.Length; i++)
            if (match[i] == position) return true;
        return false;
    }

    /// <summary>
    /// Adds a line only when asked at its starting end, because colors answers 0 for a cell in its
    /// middle. That keeps a line from being listed again for each of its cells.
    /// </summary>
    private bool FindMatchFrom(int x, int y, Position direction)
    {
        int length = colors.FindMatchingTowards(x, y, direction.x, direction.y);
        if (length < MinLength) return false;
        matches.Add(new Match(new(x, y), direction, length));
        return true;
    }

    private Combination BeginCombination(int length)
    {
        // The first combinations.Count spares are in use, so the one at that index is free, and
        // the pool grows only when none is left. Combinations handed out by the previous call are
        // emptied and used again.
        if (spareCombinations.Count == combinations.Count) spareCombinations.Add(new Combination());
        var combination = spareCombinations[combinations.Count];
        combination.Matches.Clear();
        combination.MatchedPositions.Clear();
        combination.Length = length;
        combinations.Add(combination);
        return combination;
    }

    private Combination? FindTouching(Match match)
    {
        foreach (var combination in combinations)
            foreach (var other in combination.Matches)
                if (MatchesHaveCommonPositions(match, other)) return combination;
        return null;
    }
}
