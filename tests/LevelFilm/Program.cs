/*
 * Reads the command line into Wishes and runs the first mode that fits. The batch modes for mixed
 * games, meetings, whole levels and lives without a picture only list problems, and return 1 if
 * there were any. Speeches, lives and kinds with a picture write sheets into a folder. What
 * remains is a single level: one stage is built, the options act on it or moves are played, and a
 * Film shared by these steps gathers the pictures. Each mode returns, so the order of the tests
 * decides which one wins.
 */
using System.Diagnostics;
using Noxa;
using Noxa.Engine;
using Noxa.LevelFilm;
using Noxa.Solver.Stress;
using Noxa.Switcher;
using Noxa.Tests;
using GreedyPlayer = Noxa.Solver.GreedyPlayer;

// Plays a level without a display and shows a moment of it as a sheet of frames.
if (Usage.Answer(Wishes.Usage, args) is { } told) return told;
var options = new Wishes(args);
if (options.Level == "")
{
    Console.WriteLine(Wishes.Usage);
    return 2;
}
if (options.MixedGames is { } range)
{
    int failed = 0;
    for (int seed = range.First; seed <= range.Last; seed++)
    {
        var problems = MixedGame.Play(seed, options.Moves.Count);
        if (problems.Count == 0) continue;
        failed++;
        Console.WriteLine($"mix:{seed} {string.Join("\n    ", problems.Take(4))}");
    }
    Console.WriteLine($"{failed} of {range.Last - range.First + 1} games went wrong");
    return failed == 0 ? 0 : 1;
}
if (options.Meetings is { } guests)
{
    int failed = 0;
    // Meetings are numbered from 1: "meet:3-5" takes five and skips two, which leaves the third to
    // the fifth.
    foreach (var meeting in MeetingRun.All.Take(guests.Last).Skip(guests.First - 1))
    {
        // A meeting for which no level comes back is passed over and not counted as wrong.
        if (LevelMixer.Meet(meeting, options.Seed) is not { } level) continue;
        var problems = MixedGame.Play(level, options.Seed, options.Moves.Count);
        if (problems.Count == 0) continue;
        failed++;
        Console.WriteLine($"{meeting}: {string.Join("\n    ", problems.Take(4))}");
    }
    Console.WriteLine($"{failed} meetings went wrong");
    return failed == 0 ? 0 : 1;
}
if (options.WholeLevels is { } levels)
{
    int failed = 0;
    for (int number = levels.First; number <= levels.Last; number++)
    {
        var watches = new List<MotionWatch>();
        // Handed to WholeLevel.Play to prepare a stage; the watches it adds are read only after
        // the games below have been played.
        Action<LevelStage> observe = stage =>
        {
            stage.Host.FrameTime = 1 / options.Rate;
            if (options.ShowsJerks) watches.Add(new MotionWatch(stage));
        };
        // The list forces the games to be played here and once. Left lazy, they would be played
        // again for each of the queries below, and the watches would fill up again.
        var games = Enumerable.Range(options.Seed, options.Count)
            .Select(seed => (seed, game: WholeLevel.Play(number, seed, observe, options.MostMoves))).ToList();
        // A lone zero stands in when no move was made, so that the indexes below stay valid. With
        // 40 waits, the median is entry 20 and the other mark entry 38.
        double[] waits = [.. games.SelectMany(it => it.game.MoveSeconds).DefaultIfEmpty().Order()];
        string usual = $"half within {waits[waits.Length / 2]:F1} s, 19 of 20 within {waits[waits.Length * 19 / 20]:F1} s";
        Console.WriteLine($"{number,3}: {waits.Length} moves, {usual}, longest {waits[^1]:F1} s");
        foreach (string jerk in watches.SelectMany(it => it.Found)) Console.WriteLine($"     frame {jerk}");
        foreach (var (seed, game) in games.Where(it => it.game.Problems.Count > 0))
        {
            failed++;
            Console.WriteLine($"     seed {seed}: {string.Join("\n     ", game.Problems.Take(4))}");
        }
    }
    return failed == 0 ? 0 : 1;
}
if (options is { ShowsLives: true, Kinds: { } played, Picture: null })
{
    int failed = 0;
    // The query is lazy: a kind is played only when the loop reaches it, so its faults are printed
    // before the next one begins.
    foreach (var faults in played.Select(kind => KindLife.Play(kind, options.ShowsJerks)).Where(faults => faults.Count > 0))
    {
        failed++;
        Console.WriteLine(string.Join('\n', faults));
    }
    Console.WriteLine($"{failed} of {played.Length} kinds went wrong");
    return failed == 0 ? 0 : 1;
}
await BoardWarmUp.Begin();
if (options is { Speeches: { } taught, Picture: { } speeches })
{
    Speeches.Shoot(taught, options, speeches);
    return 0;
}
// Kinds is set for "lives:" as well as for "kinds:", so this test has to come before the next one,
// which would otherwise film lives as resting kinds.
if (options is { ShowsLives: true, Kinds: { } filmed, Picture: { } album })
{
    Directory.CreateDirectory(album);
    foreach (var kind in filmed)
    {
        using var life = new KindLife(kind, options.Way, options.Details, draws: true, options.Scale, options.IsGoal);
        var strip = new Film(life.Stage, options);
        // Hit returns false when nothing is left to hit, which ends either film early.
        if (options.ShowsActs) strip.ShootActs(kind, life.Hit);
        else strip.ShootBlows(options.Count, _ => life.Hit());
        strip.Save(Path.Combine(album, $"{kind}.png"));
        foreach (string error in life.Stage.Errors.Distinct()) Console.WriteLine(error);
    }
    return 0;
}
if (options is { Kinds: { } kinds, Picture: { } folder })
{
    Directory.CreateDirectory(folder);
    foreach (var kind in kinds)
    {
        using var room = new LevelStage(Showroom.For(kind, options.Details), options.Seed, number: 51, draws: true, options.Scale);
        var strip = new Film(room, options);
        if (options.Tap is { } asked) strip.ShootTip(asked);
        else strip.ShootHits(Showroom.Place);
        strip.Save(Path.Combine(folder, $"{kind}.png"));
        foreach (string error in room.Errors.Distinct()) Console.WriteLine(error);
    }
    return 0;
}
// Pictures are drawn only if a file was named; otherwise the level is just played.
using var stage = new LevelStage(
    options.LevelText, options.Seed, options.Preview.TestLevel.ToInt(), draws: options.Picture is not null, options.Scale, options.Stars,
    options.Tutorial, isNightmare: options.IsNightmare, coins: options.CoinsOfEvent, items: options.ItemsOfEvent,
    language: options.Language, window: options.Window);
// Preview is created once and kept, so this is the same object whose TestLevel gave the stage its
// number.
stage.Controller.SceneObject.Add(options.Preview);
stage.Echoes = options.ShowsLog;
if (options.Boosters is { Length: > 0 } boosters) stage.Board.AddBoosterMachineBoosters(boosters);
if (options.ShowsEvents) EventLog.Listen(stage.Board);
if (options.ShowsHolds) EventLog.WatchHolds(stage.Host.World, stage.Controller);
var film = new Film(stage, options);
var frames = new FrameTimes();
stage.Host.World.OnPhase(FramePhase.Input, frames.Begin);
stage.Host.World.OnPhase(FramePhase.Render, frames.End);
var moves = options.Moves;
var watch = Stopwatch.StartNew();
try
{
    // The blocks from here to the move loop each replace the moves by emptying the list. The board
    // gets 60 frames first, which already count as frames of the film.
    if (options.Booster is { } booster)
    {
        film.Shoot(1);
        film.ShootBooster(booster.Name, booster.Cell);
        moves = [];
    }
    if (options.Strikes is { } strikes)
    {
        // The blow's number picks the cell, and a game that is ending stops the film before its
        // row is begun.
        film.ShootBlows(strikes.Length, blow =>
        {
            if (stage.Controller.IsGameEnding) return false;
            stage.Aim(BoosterType.Wand, strikes[blow]);
            return true;
        });
        moves = [];
    }
    // Tap, purchase and end only set something going; the film of it is shot after the move loop,
    // which their empty list skips.
    if (options.Tap is { } cell)
    {
        stage.Settle();
        stage.Host.Click(stage.PlaceOf(cell));
        moves = [];
    }
    if (options.Actor is { } actor)
    {
        var player = new GreedyPlayer();
        // Chooses a move only when the film asks for the next blow, so it sees the board as the
        // last one left it.
        film.ShootActs(actor, () =>
        {
            if (stage.Controller.IsGameEnding || player.Choose(stage.Board, GameBoardController.GameState!.Requirements) is not { } move)
                return false;
            stage.Swap(move.From, move.To);
            return true;
        });
        moves = [];
    }
    if (options.Purchase is { } product)
    {
        stage.Settle();
        stage.PlayOn();
        stage.Settle();
        Game.instance!.ProductBuyEndNotify(product, success: true);
        moves = [];
    }
    if (options.End != "")
    {
        stage.Settle();
        // The best score is the last of the given stars: 3000 for "900,1800,3000", and 0 if none
        // were given.
        if (options.End == "won") stage.Controller.DebugWinGame(options.Stars?[^1] ?? 0);
        else stage.Controller.DebugLoseGame(LevelEndReason.OutOfMoves);
        moves = [];
    }
    for (int i = 0; i < moves.Count; i++)
    {
        bool isLast = i == moves.Count - 1;
        // With from=-0.5, the 30 frames before the last move are filmed too. Earlier moves step
        // the stage directly and leave the film's own frame count at zero.
        if (isLast && options.From < 0) film.Shoot(-options.From);
        // A null move is looked up only now, on the board that the moves before it have left.
        var (from, to) = moves[i] ?? FindMove();
        Console.WriteLine($"{from} -> {to}");
        if (isLast && options.Picture is not null) film.ShootSwap(from, to);
        else stage.Swap(from, to);
        // The views are compared with the board only once it has come to rest, as pieces in motion
        // are not yet in their places.
        stage.Settle();
        foreach (string problem in ViewAudit.Check(stage.Controller)) Console.WriteLine(problem);
    }
    // Booster, strikes and actor have filmed themselves by now. For the others, and for moves=0,
    // zero seconds means stepping until the film has all its pictures.
    if (moves.Count == 0 && options is { Booster: null, Strikes: null, Actor: null, Picture: not null }) film.Shoot(0);
}
catch (Exception error) when (error is TimeoutException or InvalidOperationException)
{
    Console.WriteLine(error.Message);
}
var state = GameBoardController.GameState;
var goals = state?.Requirements.Select(goal => $"{goal.Type} {goal.Color} {goal.Amount}") ?? [];
Console.WriteLine($"moves left {state?.Moves}, score {state?.Score}, goals {string.Join(", ", goals)}");
Console.WriteLine($"{stage.Errors.Count} errors, {watch.ElapsedMilliseconds} ms");
foreach (string error in stage.Errors.Distinct().Take(5)) Console.WriteLine(error);
if (options.Picture is not null) film.Save(options.Picture);
else Console.WriteLine(frames);
return stage.Errors.Count == 0 ? 0 : 1;

(Position From, Position To) FindMove()
{
    var board = stage.Board;
    // Rows are searched from the highest y down and only for swaps with the right-hand neighbour,
    // so x stops one short of the edge. If none matches, the board's own suggestion is used.
    if (options.MovesLow)
        for (int y = board.BoardHeight - 1; y >= 0; y--)
            for (int x = 0; x < board.BoardWidth - 1; x++)
                if (board.SwapWouldCauseMatch(new Position(x, y), new Position(x + 1, y)))
                    return (new Position(x, y), new Position(x + 1, y));
    return board.GetSuggestedMove() is { } move ? (move.From, move.To) : throw new InvalidOperationException("There is no move.");
}
