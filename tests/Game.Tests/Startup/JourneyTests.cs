namespace Noxa.Tests.Startup;

public sealed class JourneyTests
{
    /// <summary>A whole evening: twenty levels in a row, some lost, with the game closed and opened again in between.</summary>
    [Fact]
    public void APatientPlayerFindsNoDeadEnd()
    {
        using var game = new Rehearsal();
        var journey = new Journey(game, new Solver.GreedyPlayer().Choose);
        for (int level = 1; level <= 20; level++)
        {
            journey.PlayThrough(level);
            int gold = Player.instance!.Gold, stars = Stars(level);
            if (level % 7 != 0) continue;
            game.Reopen();
            game.WaitForRest();
            Assert.Equal((gold, stars, level + 1), (Player.instance.Gold, Stars(level), PlayerProgress.instance!.CurrentLevel.ToInt()));
        }
        Assert.Empty(game.Errors);
    }

    private static int Stars(int upTo) =>
        Enumerable.Range(1, upTo).Sum(level => PlayerProgress.instance!.GetStarsForLevel(new Level(level)));
}
