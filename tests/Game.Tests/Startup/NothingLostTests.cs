/*
 * Tests that gold, lives and won levels survive failing disks, wrong clocks, silent servers and
 * sudden ends. The usual path is to change something in a running game, disturb it, then close and
 * reopen it and compare what the player has left. BecomeRich and GoldAfterRestart are the two ends
 * of that path, and Purse is the amount looked for. Other tests work directly on the parts below:
 * web requests, folder locks and the first scene.
 */
using Noxa.Solver;
using Noxa.StateFlow;
using Noxa.Tests.Backend;
using Noxa.Ui;

namespace Noxa.Tests.Startup;

/// <summary>Disks, clocks and servers fail, and players close the window at the worst moment.</summary>
public sealed class NothingLostTests : IDisposable
{
    private const int Purse = 291;

    private readonly Rehearsal game = new();

    private static string PlayerFile =>
        Machine.Folders.PersistentData + ProtectedApplicationDataCache.STATE_CACHE_SUBDIR + Player.CacheName;

    private static IPlayerState Me => (IPlayerState)Player.instance!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(Player.CacheName)]
    [InlineData("Together.dat")]
    public void ADocumentThatCannotBeReadEndsTheGameAndStaysWhole(string name)
    {
        BecomeRich();
        string file = Path.Combine(Path.GetDirectoryName(PlayerFile)!, name);
        game.Reopen();
        // The second document may not exist yet, and a missing file couldn't be locked. An empty
        // one is written in the protected form the game reads.
        if (!File.Exists(file)) File.WriteAllBytes(file, ProtectedApplicationDataCache.SaveProtected(name, "{}"));
        // The exclusive lock makes the file unreadable while the reopened game starts. It is
        // released before the restart below, where the full purse shows that the game didn't
        // overwrite what it couldn't read.
        using (File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            var device = new TestDevice();
            game.Host.WaitUntil(() => game.Host.IsOver);
            Assert.Contains("can’t be read", Assert.Single(device.Alerts));
        }
        Assert.Equal(Purse, GoldAfterRestart());
    }

    [Fact]
    public void ADamagedPlayerComesBackFromTheBackup()
    {
        BecomeRich();
        File.WriteAllText(PlayerFile, "what a power cut may leave of a document");
        Assert.Equal(Purse, GoldAfterRestart());
        Assert.True(File.Exists(PlayerFile + ".bad"));
    }

    [Fact]
    public void AFailedSaveIsToldOnceAndMadeUpFor()
    {
        game.WaitForRest();
        // A folder stands where the unfinished file would be written, so saving fails until it is
        // removed.
        var obstacle = Directory.CreateDirectory(PlayerFile + SafeFile.UnfinishedEnding);
        Me.AddGold(Purse);
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is InteractivePopup { SceneName: NoticePopups.SaveFailed, IsOpen: true });
        game.WaitForRest();
        game.Host.PressKey(KeyCode.Return);
        // Saving stays impossible all this time, yet no second notice may appear.
        game.Host.Wait(10);
        Assert.False(Flow.instance!.IsBusy);
        obstacle.Delete();
        // Nothing changes in the game after the obstacle is gone, so only a retry by the game
        // itself can bring the gold to disk.
        game.Host.Wait(3);
        Assert.Contains($"{Purse}", ProtectedApplicationDataCache.LoadProtected(Player.CacheName, File.ReadAllBytes(PlayerFile)));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(3, false)]
    [InlineData(7, false)]
    [InlineData(0.1, true)]
    [InlineData(7, true)]
    public void ALevelIsWonEvenWhenTheGameEndsInItsShow(double secondsAfterLastMove, bool isKilled)
    {
        game.Click("Play");
        game.SkipTutorial();
        var (board, state, player) = (game.Host.Find<GameBoardController>(), GameBoardController.GameState!, new GreedyPlayer());
        // Enough moves that the greedy player doesn't run out before the goal is met.
        state.Moves = 99;
        while (!state.IsWon())
        {
            game.Host.WaitUntil(() => !board.IsBusy || state.IsWon(), 60);
            // Asked again because the wait also ends when the level is won, and then no more moves
            // may be made. Without a possible move the loop just waits for the next chance.
            if (!state.IsWon() && player.Choose(board.GameBoard, state.Requirements) is { } move)
                game.Host.Drag(board.GetScreenPoint(move.From), board.GetScreenPoint(move.To), 0.1);
        }
        game.Host.Wait(secondsAfterLastMove);
        // From here on nothing is saved.
        if (isKilled) SavedData.GiveUp();
        game.Reopen();
        game.WaitForRest();
        // The win must be stored and the level must have cost no life, even if the game was killed
        // a tenth of a second after the last move.
        Assert.Equal((true, Me.MaxLives), (PlayerProgress.instance!.IsLevelWon(Level.Min), Me.Lives));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AWinIsKeptThatTheServerHasNotAnsweredAndAnEmptyUserChangesNothing()
    {
        using var server = new TestServer();
        _ = new TestDevice { Server = server.Url, Settings = config => config["backend"].Remove("mobile_url") };
        // Signs the player in as 7 with a full purse. The call that ends a level is taken but
        // never answered, and every other path returns a user without any values.
        server.Answer = call => call.Path switch
        {
            "api/login" =>
                new Reply("""{"id":7}""") { Headers = "Set-Cookie: sessionid=abc; expires=Sat, 01 Jan 2033 00:00:00 GMT; Path=/\r\n" },
            "api/sync" => new Reply($$$"""{"user":{"id":7,"gold":{{{Purse}}}}}"""),
            "api/endGame" => new Reply("{}") { After = new TaskCompletionSource().Task },
            _ => new Reply("""{"user":{}}"""),
        };
        Await(() => Player.instance?.Gold == Purse);
        game.Click("Play");
        bool isAnswered = false;
        // This poll gets the empty user. The gold and id compared below show that missing values
        // are not taken for zero.
        Session.instance!.Poll((_, _) => isAnswered = true);
        Await(() => isAnswered);
        game.Host.Find<GameBoardController>().DebugWinGame(1000);
        // Restarts only once the call has arrived, so the win is still waiting for its answer.
        Await(() => server.Calls.Any(call => call.Path == "api/endGame"));
        Assert.Equal((Purse, 7), (GoldAfterRestart(), Me.Id.Id));
        Assert.Equal((true, Me.MaxLives), (PlayerProgress.instance!.IsLevelWon(Level.Min), Me.Lives));
    }

    [Fact]
    public void ValuesOutOfRangeBlockNobody()
    {
        game.WaitForRest();
        Session.instance!.ClearAllData();
        Write(Player.CacheName, """{"Gold":-3,"Lives":-7,"MaxLives":5}""");
        Write(PlayerProgressState.CacheName,
            """{"LevelLimit":2147483647,"Progress":[{"Level":1,"Score":9},{"Level":2147483647,"Score":9}]}""");
        // The tuple is evaluated from left to right, so the restart comes before lives and
        // progress are read. Negative gold and lives become 0, and the entry for the impossible
        // level is ignored: with level 1 won, level 2 is current.
        Assert.Equal((0, 0, 2), (GoldAfterRestart(), Me.Lives, PlayerProgress.instance!.CurrentLevel.ToInt()));
        game.Host.Clock.UtcNow += TimeSpan.FromDays(1);
        game.Host.Step();
        Assert.Equal(5, Me.Lives);

        // Stores the text in the protected form, so that its values are tested and not its
        // encoding.
        static void Write(string name, string text) => Machine.Disk.Replace(
            Path.Combine(Path.GetDirectoryName(PlayerFile)!, name), ProtectedApplicationDataCache.SaveProtected(name, text), toDisk: false);
    }

    [Fact]
    public void GatesAndLivesWorkWithAClockBefore1970()
    {
        game.Host.Clock.UtcNow = new DateTime(1960, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        game.WaitForRest();
        // A progress of its own, kept in memory, so the gate doesn't touch the running game's
        // progress.
        var progress = new PlayerProgressState(new InMemoryStatePersistence(), new TimeProvider(),
            Universe.instance!, Config.instance!, null);
        var gate = new Level(Level.LevelsPerEpisode);
        // With the clock in 1960 the time at which the gate opens lies before 1970 as well. The
        // next level must still be locked for the minute and open once the lock is removed.
        progress.MergeProgressForLevel(gate, 1000, 1, null, secondsToUnlock: 60, saveImmediately: true);
        Assert.False(progress.IsLevelUnlocked(gate + 1));
        progress.RemoveTimeLock(gate);
        Assert.True(progress.IsLevelUnlocked(gate + 1));
        Me.AddLives(-1, false);
        game.Host.Clock.UtcNow += TimeSpan.FromDays(1);
        game.Host.Step();
        Assert.Equal(Me.MaxLives, Me.Lives);
    }

    [Fact]
    public void AnAnswerWithoutEndFails()
    {
        // One character more than the limit, each a single byte. The request must fail and keep
        // nothing of what it has read.
        using var server = new TestServer { Answer = _ => new Reply(new string('x', WebRequest.MostBytes + 1)) };
        using var request = new WebRequest(server.Url);
        request.Send();
        Assert.True(SpinWait.SpinUntil(() => request.IsDone, TimeSpan.FromMinutes(1)));
        Assert.False(request.IsSuccess());
        Assert.Empty(request.Data);
    }

    [Fact]
    public void AFolderHoldsOneGameAtATime()
    {
        // Both locks are held at once, so the second finds the folder taken. After both are
        // disposed, the next one gets it.
        using (var first = new FolderLock(Machine.Folders.PersistentData))
        using (var second = new FolderLock(Machine.Folders.PersistentData))
            Assert.Equal((false, true), (first.IsTaken, second.IsTaken));
        using var later = new FolderLock(Machine.Folders.PersistentData);
        Assert.False(later.IsTaken);
    }

    [Fact]
    public void AFolderIsItsOwnersAloneAndStaysTakenWhenItIsDeletedBeneathAGame()
    {
        string folder = Path.Combine(Machine.Folders.PersistentData, "new");
        using var running = new FolderLock(folder);
        Assert.False(running.IsTaken);
        if (!OperatingSystem.IsWindows()) Assert.Equal(FolderLock.OwnerOnly, File.GetUnixFileMode(folder));
        using var pipe = new LinkPipe(folder, new IncomingLinks());
        Assert.True(LinkPipe.Send(folder, ""));
        Directory.Delete(folder, recursive: true);
        // The path is free again on disk, but the first lock is still held and must be noticed all
        // the same.
        using var second = new FolderLock(folder);
        Assert.True(second.IsTaken);
    }

    [Fact]
    public void AFirstSceneThatCannotBeBuiltEndsTheGameWithAWord()
    {
        var device = new TestDevice();
        // Registered before the game runs its first frames, so the startup scene is built by this
        // failing function.
        SceneManager.Register(SceneNames.Startup, SceneObject () => throw new ContentException("The font", "is cut"));
        game.Host.WaitUntil(() => game.Host.IsOver);
        Assert.Equal(FatalError.Damaged, Assert.Single(device.Alerts));
        Assert.Contains(game.Errors, error => error.Contains("The font is cut"));
    }

    private void BecomeRich()
    {
        game.WaitForRest();
        Me.AddGold(Purse);
    }

    private int GoldAfterRestart()
    {
        game.Reopen();
        game.WaitForRest();
        return Me.Gold;
    }

    /// <summary>The server lives in real time.</summary>
    private void Await(Func<bool> condition) => game.Host.WaitUntil(() =>
    {
        // Gives the server's threads real time between checks, since the host's seconds may pass
        // much faster than the clock on the wall.
        Thread.Sleep(1);
        return condition();
    }, 120);
}
