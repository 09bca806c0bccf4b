namespace Noxa.Tests;

public class MixedLevelTests
{
    /// <summary>More of them: <c>dotnet run --project tests/LevelFilm -- mix:1-999 moves=6</c>.</summary>
    [Theory]
    [InlineData(1, 15)]
    [InlineData(16, 30)]
    // A test tube and a paint brush lay their floor over another one.
    [InlineData(435, 435)]
    [InlineData(1918, 1918)]
    // A tornado strikes a piece on gold that has just been cashed in.
    [InlineData(44, 44)]
    // Wands that hold a piece go with the gold and fire.
    [InlineData(20097, 20097)]
    // A lychee falls with a frog in it, which sits on a piece.
    [InlineData(20144, 20144)]
    public void WhateverKindsMeetTheViewsKeepUpWithTheBoard(int first, int last)
    {
        for (int seed = first; seed <= last; seed++) Assert.Equal([], MixedGame.Play(seed, moves: 3));
    }
}
