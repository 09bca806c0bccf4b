using Noxa.Content;
using Noxa.Solver;

namespace Noxa.Tests;

public sealed class StarMarksTests
{
    /// <summary>Grass brings more points the longer one plays, so marks that look at scores alone would punish quick wins.</summary>
    [Fact]
    public void WhoWinsWithMostMovesLeftEarnsAllStarsAndEveryWinOne()
    {
        string file = Path.Combine(Place.Output, "Levels", "Level5.json");
        var trial = Trial.Run(LevelFile.Read(file), 100, (_, _) => new GreedyPlayer());
        int[] marks = StarMarks.Of(trial, boosted: null);
        Game[] wins = [.. trial.Games.Where(game => game.IsWon).OrderByDescending(game => game.MovesLeft)];

        Assert.Equal(marks.Order(), marks);
        Assert.All(wins, win => Assert.True(win.Score >= marks[0]));
        Assert.True(wins[..10].Count(win => win.Score >= marks[2]) >= 8);
    }
}
