/*
 * Runs the game and looks, frame by frame or at set moments, at which jingles are playing. One
 * test skips the show after a win and follows the tunes up to the map; the other loses and starts
 * the level again. Both begin with Enter and must find all three jingles silent at the end.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.StateFlow;

namespace Noxa.Tests.Sound;

/// <summary>What plays as one level ends and the next thing begins, for a player in a hurry.</summary>
public sealed class LevelTuneTests : IDisposable
{
    private static readonly string[] Jingles = [Music.JingleLevelWon, Music.JingleThreeStars, Music.JingleLevelLost];
    private static readonly string[] Stars = [Sounds.Star1, Sounds.Star2, Sounds.Star3];

    private readonly Rehearsal game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AfterASkippedShowOneTunePlaysAndItIsNotHeardOnTheMap()
    {
        var board = Enter();
        board.DebugWinGame(50_000);
        game.Host.WaitUntil(() => IsPlaying(Music.JingleLevelWon), 60);
        // The stars of the praise, which came before, ring out by then.
        game.Host.Wait(.7);
        game.Host.Click(new Vector2(360, 640));
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is PopupBase);
        bool starsRing = false;
        int framesWithTwoTunes = 0;
        // Each frame is looked at, as an overlap of two tunes could be over before a single check
        // at the end.
        for (int frame = 0; frame < 180; frame++)
        {
            game.Host.Step();
            starsRing |= Stars.Any(IsPlaying);
            if (Jingles.Count(IsPlaying) > 1) framesWithTwoTunes++;
        }
        Assert.Equal((false, true), (starsRing, IsPlaying(Music.JingleThreeStars)));
        // The player of sounds notices in the next frame that one has ended.
        Assert.InRange(framesWithTwoTunes, 0, 1);

        game.Host.PressKey(KeyCode.Return);
        game.Host.WaitUntil(() => game.Screen == SceneNames.Map);
        game.Host.Step(2);
        Assert.DoesNotContain(Jingles, IsPlaying);
    }

    [Fact]
    public void TheSadTuneEndsWhenTheNextTryBegins()
    {
        var lost = Enter();
        lost.DebugLoseGame(LevelEndReason.OutOfMoves);
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelOutOfMoves { IsOpen: true });
        game.Click("GiveUp");
        game.Click("Again");
        // Without this the last check would also pass if the tune had never begun.
        Assert.True(IsPlaying(Music.JingleLevelLost));
        game.Host.PressKey(KeyCode.Return);
        // The lost board may still be found and ready, so the wait is for another one.
        game.Host.WaitUntil(() => game.Host.Find<GameBoardController>() is { IsReady: true } board && board != lost);
        Assert.DoesNotContain(Jingles, IsPlaying);
    }

    private GameBoardController Enter()
    {
        game.WaitForRest();
        // Progress is put at 30 so that level 25 lies behind the player.
        PlayerProgress.instance!.DebugResetProgressTo(new Level(30), withRocket: false);
        return game.EnterLevel(25, seed: 1);
    }

    private static bool IsPlaying(string name) => SoundController.instance!.IsPlayingAudioClip(AudioClip.Named(name));
}
