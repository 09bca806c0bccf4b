using Noxa.Content;
using Noxa.Levels;
using Noxa.Solver;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>Looks over the levels as they ship, and plays them with a player who always takes the best-looking move.</summary>
public sealed class ShippedLevelTests
{
    private const int Games = 12;
    private const double LeastWins = 0.25;

    private static readonly string Folder = Path.Combine(Place.Output, "Levels");

    public static TheoryData<string> Files => [.. Directory.GetFiles(Folder, "*.json").Select(file => Path.GetFileName(file))];

    [Fact]
    public void LevelsHaveNoFaults() => Assert.Empty(new LevelsStep().Check());

    /// <summary>A ready match that always lies at the same place would make the levels begin alike. The first ones have a lesson.</summary>
    [Fact]
    public void EveryGameOpensInItsOwnWay()
    {
        const int Starts = 40, FirstWithoutLesson = 4;
        var alike = new List<string>();
        foreach (string file in Directory.GetFiles(Folder, "*.json"))
        {
            var level = LevelFile.Read(file);
            int often = Enumerable.Range(1, Starts).CountBy(seed => $"{level.Start(seed).Board.GetSuggestedMove()}").Max(it => it.Value);
            if (level.Number >= FirstWithoutLesson && often > Starts / 2) alike.Add($"{level.Number}: {often} of {Starts}");
        }
        Assert.Empty(alike);
    }

    /// <summary>The owl speaks of gold, and in the third level of a star. Anything else would puzzle a beginner.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3, ElementType.StellarField)]
    public void TheFirstMoveLeavesOnlyWhatTheOwlExplains(int number, params ElementType[] explained)
    {
        const int Starts = 100;
        string file = Path.Combine(LevelsStep.Folder, $"{number:00}{LevelDrawing.Extension}");
        var level = LevelFile.Read(file);
        var move = LevelDrawing.Read(file).FirstMove!;
        Assert.All(Enumerable.Range(1, Starts), seed =>
        {
            var run = level.Start(seed);
            ElementType[]? left = null;
            run.Board.OnElementsCollected += step => left ??= [.. step.CreatedBonuses.Select(created => created.Bonus.Type)];
            Assert.True(run.Swap(move.From, move.To));
            Assert.Equal(explained, left);
        });
    }

    [Theory]
    [MemberData(nameof(Files))]
    public void LevelCanBeWonAndLost(string name)
    {
        var level = LevelFile.Read(Path.Combine(Folder, name));
        var trial = Trial.Run(level, Games, (_, _) => new GreedyPlayer());
        Assert.Empty(trial.Errors);
        Assert.Equal(0, trial.Stuck);
        Assert.True(trial.WinRate >= LeastWins, $"{name}: won {trial.WinRate:P0} of {Games} games");
        AssertEveryWinHasAStar(level, trial);
    }

    /// <summary>Also those that boosters bring about, which collect little.</summary>
    private static void AssertEveryWinHasAStar(LevelFile level, Trial byHand)
    {
        int mark = LevelDrawing.Read(Path.Combine(LevelsStep.Folder, $"{level.Number:00}{LevelDrawing.Extension}")).Stars[0];
        var wins = byHand.Games.Concat(BoosterPlayer.Try(level, Games)?.Games ?? []).Where(game => game.IsWon);
        Assert.All(wins, win => Assert.True(win.Score >= mark, $"{level.Name}: {win.Score} points win, but a star takes {mark}"));
    }
}
