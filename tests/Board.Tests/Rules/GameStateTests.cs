/*
 * Checks how GameState turns the elements of a step into points and progress on goals, and when a
 * game is won or lost. Line and Collect fill the shared step; ScoreOfStep hands it to the state,
 * empties it and returns only the points it brought. Within a test the state keeps its score,
 * goals and place in the cascade, so the order of the steps matters. xUnit makes a new instance
 * for each test and each row of data, so nothing carries over between them.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher.Tests;

public class GameStateTests
{
    private readonly GameState state = new(10, 0, false, false);
    private readonly GameBoardStepData step = new();
    private int nextId = 1;

    [Fact]
    public void LinesScoreByLengthAndCascadeAndGoalsAddABonus()
    {
        state.AddRequirement(ElementType.Pillow, ElementColor.Red, 5);
        Line(3, ElementColor.Red);
        // 360 is 3 * (20 + 100): 20 for each piece in a line of three, and 100 more because red is
        // a goal.
        Assert.Equal(360, ScoreOfStep());
        Line(3, ElementColor.Red);
        // In the second step of the cascade 20 has become 40, while the 100 for the goal does not
        // grow. Only two red pieces were still wanted, yet all three earn it.
        Assert.Equal(3 * (40 + 100), ScoreOfStep());
        Line(5, ElementColor.Blue);
        // Blue is no goal and earns no extra. A piece in a line of five is worth 40 instead of 20,
        // times 3 for the third step.
        Assert.Equal(5 * 40 * 3, ScoreOfStep());
        Assert.True(state.IsWon());
    }

    [Fact]
    public void GoldScoresBySquaresAndFirstGoalsAreServedFirst()
    {
        state.AddRequirement(ElementType.Pillow, ElementColor.Red, 1);
        state.AddRequirement(ElementType.Pillow, ElementColor.Red, 5);
        for (int i = 0; i < 3; i++) Collect(ElementType.Pillow, CollectionType.Gold, ElementColor.Red);
        Assert.Equal(3 * 400, ScoreOfStep());
        // The three pieces fill the first goal with one and leave two for the second: 1 - 1 = 0
        // and 5 - 2 = 3.
        Assert.Equal([0, 3], state.Requirements.Select(goal => goal.Amount));
    }

    [Theory]
    [InlineData(ElementType.Moon, CollectionType.Matched, true, false, 600)]
    [InlineData(ElementType.Moon, CollectionType.Matched, false, false, 500)]
    [InlineData(ElementType.Grass, CollectionType.Tiles, true, false, 1000)]
    [InlineData(ElementType.Grass, CollectionType.Tiles, false, false, 50)]
    [InlineData(ElementType.Nut, CollectionType.Other, true, true, 0)]
    [InlineData(ElementType.Apple, CollectionType.Other, true, true, 600)]
    public void OtherElementsScoreByKindAndByWhereTheyGo(ElementType type, CollectionType way, bool isGoal, bool intoCollector, int score)
    {
        if (isGoal) state.AddRequirement(type, ElementColor.None, 2);
        var element = Collect(type, way);
        if (intoCollector) step.AddToCollector(999, element);
        Assert.Equal(score, ScoreOfStep());
        // An element that goes into a collector is not taken off the goal in this step, so 2 are
        // still wanted, even where it has scored as the Apple does.
        if (isGoal) Assert.Equal(intoCollector ? 2 : 1, state.GetRequiredAmountOfElementType(type));
    }

    /// <summary>
    /// The bus takes off after two hits and has two planets to see, a hamster misses two candies, and two hamsters are still to come.
    /// </summary>
    [Fact]
    public void WorkThatIsLeftCountsByPlacesAndByWhatCollectorsMiss()
    {
        var board = TestBoard.From("FlyingBus=2 R Planet R\nR Hamster Planet B");
        Requirement[] goals =
        [
            new(ElementType.FlyingBus, ElementColor.None, 1), new(ElementType.Hamster, ElementColor.None, 3),
            new(ElementType.Pillow, ElementColor.Red, 9),
        ];
        // The terms follow the order of the goals: 4 for the bus, 2 for the hamster on the board,
        // 2 for the hamsters to come, and 9 for the red pieces, one each.
        Assert.Equal(4 + 2 + 2 + 9, GoalSteps.Count(board, goals));
    }

    [Fact]
    public void TheLastMoveDecides()
    {
        var withoutGoals = new GameState(1, 0, false, false);
        int before = 0;
        withoutGoals.OnCurrentMoves += (_, moves) => before = moves;
        // Having no goals is not enough to win while a move is left; the game is won only when the
        // last one is made.
        Assert.False(withoutGoals.IsWon());
        withoutGoals.Moved();
        // The event passes on the number of moves before the move, 1, while Moves is already 0.
        Assert.Equal((1, 0, true, false), (before, withoutGoals.Moves, withoutGoals.IsWon(), withoutGoals.IsLost()));

        state.AddRequirement(ElementType.Moon, ElementColor.None, 1);
        state.Moves = 0;
        Assert.True(state.IsLost());
        state.AllowNegativeMoves = true;
        Assert.False(state.IsLost());
    }

    /// <summary>
    /// Adds a row of one colour to the step, both as matched elements and as a combination that
    /// carries the length. For a length of 3 the cells are x = 0 to 2, and the match is given by
    /// its right end (2,0), the direction (-1,0) and 3.
    /// </summary>
    private void Line(int length, ElementColor color)
    {
        var match = new Match(new Position(length - 1, 0), new Position(-1, 0), length);
        var combination = new Combination { Length = length };
        for (int x = 0; x < length; x++)
        {
            combination.MatchedPositions.Add(new Position(x, 0));
            step.Add(new ElementData(ElementType.Pillow, color, nextId++, new Position(x, 0), true, false), CollectionType.Matched);
        }
        combination.Matches.Add(match);
        step.Combinations.Add(combination);
    }

    private ElementData Collect(ElementType type, CollectionType way, ElementColor color = ElementColor.None)
    {
        var element = new ElementData(type, color, nextId++, new Position(0, 0), true, false);
        step.Add(element, way);
        return element;
    }

    private int ScoreOfStep()
    {
        int before = state.Score;
        state.CollectElements(step);
        // Without the reset the next call would count these elements again.
        step.Reset();
        return state.Score - before;
    }
}
