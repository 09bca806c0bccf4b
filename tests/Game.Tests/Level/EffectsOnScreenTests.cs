/*
 * Plays levels in which bonuses, boosters, collectors and explaining tips are at work, and checks
 * both the board and what is seen of it. `Draw` builds a settled level from text, and many tests
 * use `OneMatch`, where a single swap sets off the thing at X. The tests of bonuses and collectors
 * make that swap and look at the level once it has come to rest. Those of tips drive
 * `GameTipsController` by pointer or by direct calls and examine the scene and the copies below
 * it. A few tests skip play and call the controllers themselves, and then have to keep their order
 * of calls.
 */
using System.Numerics;
using Noxa.Animation;
using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa.Tests;

/// <summary>Bonuses, boosters, eaters, carts and tips at work in a level.</summary>
public class EffectsOnScreenTests
{
    /// <summary>A swap of (5, 5) upwards matches three red ones over X.</summary>
    private const string OneMatch = """
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . b . . . .
        . . . r X g . . .
        . . . . b r . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .

        """;

    [Theory]
    [InlineData("StellarField")]
    [InlineData("StellarField vertical")]
    [InlineData("DoubleStellarField")]
    [InlineData("StrongStellarField")]
    [InlineData("PermanentStellarField")]
    [InlineData("ColorFeathers")]
    [InlineData("MeteorCircle")]
    [InlineData("StellarCircle")]
    public void ABonusFiresAndTheBoardComesToRest(string bonus)
    {
        // `OneMatch` ends in a line break, so what X stands for can be appended directly; further
        // letters need a line break of their own.
        using var stage = Draw($"{OneMatch}X = red + {bonus}");
        // Fetched before the swap, as the cell may be empty or hold another bonus afterwards.
        var fired = stage.Board.GetBonusAtPosition(new Position(4, 4))!;
        stage.Swap(new Position(5, 5), new Position(5, 4));
        stage.Settle();
        // The view must be there exactly when the bonus is: one that stays on the board keeps its
        // view, and one that is used up leaves none behind.
        Assert.Equal(stage.Board.GetBonusAtPosition(new Position(4, 4)) == fired,
            stage.Controller.Elements.GetElementView(fired.Id) is not null);
        Assert.Empty(ViewAudit.Check(stage.Controller));
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData("PermanentStellarField", "DuckBouy right")]
    [InlineData("PermanentStellarField", "GingerHouse 1")]
    [InlineData("DoubleStellarField", "DuckBouy right")]
    public void AStarLeavesAPieceInAWindowInSightUntilThatHasMovedOn(string kind, string holder)
    {
        using var stage = Draw($"{OneMatch}X = red + {kind} + {holder}");
        var star = (BonusView)stage.Controller.Elements.GetElementView(stage.Board.GetBonusAtPosition(new Position(4, 4))!.Id)!;
        var picture = star.BonusArmature.Transform;
        stage.Host.Step();
        // While the holder is there, the star is drawn smaller and off the centre of its cell.
        // Both are noted now to be compared with its look after the holder has left.
        float small = picture.LocalScale.X;
        Assert.NotEqual(Vector3.Zero, picture.LocalPosition);
        stage.Swap(new Position(5, 5), new Position(5, 4));
        stage.Settle();
        Assert.Equal(Vector3.Zero, picture.LocalPosition);
        Assert.True(picture.LocalScale.X > small);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(BoosterType.MagicTornado, 0, 0)]
    [InlineData(BoosterType.MagicTornado, 8, 4)]
    [InlineData(BoosterType.MagicTornado, 4, 4)]
    [InlineData(BoosterType.StarBall, 4, 4)]
    public void NoStarOfABoosterStaysBehindTheOthers(BoosterType booster, int x, int y)
    {
        using var stage = Draw($"{OneMatch}X = red");
        // Long frames of 1/15 second make a difference in timing between the stars show up
        // clearly.
        stage.Host.FrameTime = 1 / 15.0;
        var bursts = new Dictionary<StarParticleView, int>();
        int frame = 0;
        stage.Host.World.OnPhase(FramePhase.Render, () =>
        {
            frame++;
            // `TryAdd` keeps the first frame in which a star is seen to burst; later frames don't
            // change it.
            foreach (var star in stage.Controller.Elements.GetComponentsInChildren<StarParticleView>())
                if (star.ExplosionBones.SceneObject.Active) bursts.TryAdd(star, frame);
        });
        stage.Fire(booster, new Position(x, y));
        // Checked before the spread, which would say little about a handful of stars.
        Assert.True(bursts.Count >= 17, $"{bursts.Count} stars");
        // At 15 frames a second, three frames allow 0.2 seconds between the first burst and the
        // last.
        Assert.InRange(bursts.Values.Max() - bursts.Values.Min(), 0, 3);
    }

    /// <summary>The board leaves a used-up field to its view; one that never fired must not wait for its fire.</summary>
    [Fact]
    public void ABonusThatIsDestroyedUnfiredHoldsNobodyUp()
    {
        using var stage = Draw($"{OneMatch}X = red + ColorFeathers");
        var bonus = stage.Board.GetBonusAtPosition(new Position(4, 4))!;
        // The removal is announced by hand, without a match that would fire the bonus. The call
        // that ends the collecting has to follow.
        stage.Controller.Elements.OnPillowWillBeRemoved(new ElementData(bonus, new Position(4, 4)), null, 0);
        stage.Controller.Elements.CollectingPillowsToRemoveIsDone();
        stage.Host.Wait(1.5);
        Assert.False(stage.Controller.Elements.IsRemovingElements);
    }

    /// <summary>Three colours are cashed in at once, but two pieces eat at most: the gold of the third must go all the same.</summary>
    [Fact]
    public void GoldUnderPiecesThatNobodyEatsGoesToo()
    {
        using var stage = Draw("""
            r b . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            . . . . . . . . .
            r . . . . . . . g
            """, goals: "99 red");
        var (elements, tiles) = (stage.Controller.Elements, stage.Controller.TilesElements);
        // A step put together by hand: the red piece at (0, 0) is matched and shoots, while green,
        // red and blue ones lie on gold.
        var step = new GameBoardStepData();
        step.Add(At(0, 0), GameBoardStepData.CollectionType.Matched);
        step.ShootingPillowsIds.Add(At(0, 0).Id);
        foreach (var cell in new[] { new Position(8, 8), new Position(0, 8), new Position(1, 0) })
        {
            step.Add(At(cell.x, cell.y), GameBoardStepData.CollectionType.Gold);
            tiles.SpawnGoldTile(cell);
        }
        var shooting = new PillowsShootingController();
        shooting.AttachToBoard(elements, tiles, GameBoardController.GameState!);
        bool wasTold = false;
        // Runs as a routine of the elements' controller, so it advances only while the host steps.
        // The callback has to come as well as the end of the routine.
        var eating = elements.StartRoutine(shooting.HandleGoldTilesEating(step, () => wasTold = true));
        stage.Host.WaitUntil(() => eating.IsDone, 3);
        Assert.True(wasTold);
        // Nothing may be left waiting for removal, or the level would not come to rest.
        Assert.False(tiles.HasSomethingToRemove);
        Assert.False(tiles.HasGoldTileAt(new Position(8, 8), false));

        // There must be a piece in the cell; the data pairs it with the place it has now.
        ElementData At(int x, int y) => new(stage.Board.GetPillowAtPosition(new Position(x, y))!, new Position(x, y));
    }

    [Theory]
    [InlineData("PillowMonster red 3", 2, 2)]
    [InlineData("Cart red 3", 1, 1)]
    public void WhoCollectsIsFedAndSeenWhereItStands(string collector, int width, int height)
    {
        // The empty last line is kept as a row of its own, so the joined text ends in a line break
        // again and the legend can follow.
        var board = OneMatch.Split('\n').Select(line => line.Split(' ')).ToArray();
        for (int x = 0; x < width; x++)
            for (int y = 0; y < height; y++) board[7 - y][1 + x] = "E";
        using var stage = Draw($"{string.Join('\n', board.Select(line => string.Join(' ', line)))}X = red\nE = {collector}");
        stage.Swap(new Position(5, 5), new Position(5, 4));
        stage.Settle();
        Assert.Empty(ViewAudit.Check(stage.Controller));
        // The three red pieces of the match are just what it wants, so it must be gone from the
        // views as well.
        Assert.DoesNotContain(stage.Controller.Elements.GetElementViews().Values, view => view is EaterView);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(1, new[] { 0f })]
    [InlineData(2, new[] { -0.45f, 0.45f })]
    [InlineData(3, new[] { -0.9f, 0, 0.9f })]
    public void WhatEntersTheBoardIsShownInACentredRow(int count, float[] places)
    {
        using var host = new TestHost();
        var root = new SceneObject("Root").Enter();
        // The row gets a plain scene object and a host for routines; no level is needed.
        var row = new CustomSpawnAnimatorController(root.Transform, new Vector3(0, 2, 0));
        var shown = Enumerable.Range(0, count).Select(_ => new Entrant()).ToList();
        var late = new Entrant();
        var finished = new List<ICustomSpawnElement>();
        row.OnAnimationFinish += finished.Add;
        shown.ForEach(row.Add);
        root.Add<RoutineHost>().StartRoutine(row.Animate(null, null));
        host.Wait(0.24);
        // Comes while the others are being shown. It must not widen their row, but gets a centred
        // place of its own at 0.
        row.Add(late);
        host.WaitUntil(() => !row.IsSpawning(), 3);
        // Neighbours stand 0.9 apart around 0: two of them at -0.45 and 0.45, three at -0.9, 0 and
        // 0.9.
        Assert.Equal(places, shown.Select(entrant => entrant.Place.X), (a, b) => Math.Abs(a - b) < 1e-5f);
        Assert.Equal(0, late.Place.X);
        // The two counts together show that nobody is left out and that nobody is reported twice.
        Assert.Equal(count + 1, finished.Distinct().Count());
        Assert.Equal(count + 1, finished.Count);
    }

    [Fact]
    public void ATapExplainsAnElementUntilTheNextOne()
    {
        // The replaced text occurs only in row 5, so the moon lands at (6, 5), beside the red
        // piece that is to be swapped.
        using var stage = Draw($"{OneMatch.Replace("b r .", "b r M")}X = red\nM = Moon");
        var tips = stage.Host.Find<GameTipsController>();
        var moon = stage.PlaceOf(new Position(6, 5));
        stage.Host.MoveTo(moon);
        // The pointer only rests on the moon here. The question mark must not be there after 0.4
        // seconds, but has to be after 0.7.
        stage.Host.Wait(0.4);
        Assert.False(tips.TipQuestionMark.SceneObject.Active);
        stage.Host.Wait(0.3);
        Assert.True(tips.TipQuestionMark.SceneObject.Active);

        stage.Host.Click(moon);
        stage.Host.Wait(3);
        Assert.Equal(GameTipsController.TipState.ElementTip, tips.State);
        Assert.True(tips.TipWipingElementsSmall.SceneObject.Active);
        stage.Host.Click(moon);
        stage.Host.Step(2);
        // The second tap on the same element closes the tip and must not open it anew.
        Assert.NotEqual(GameTipsController.TipState.ElementTip, tips.State);
        Assert.Empty(stage.Errors);
    }

    /// <summary>Mostly it is the next move already.</summary>
    [Fact]
    public void ThePressThatClosesAnExplanationCounts()
    {
        using var stage = Draw($"{OneMatch.Replace("b r .", "b r M")}X = red\nM = Moon");
        var tips = stage.Host.Find<GameTipsController>();
        Explain();
        // A single click has to do both: close the explanation and take up the wand.
        stage.Host.Click("Tray/Wand");
        Assert.Equal(BoosterType.Wand, InGameBoosterButton.CurrentlyActive?.Booster.BoosterType);
        Assert.Equal(GameTipsController.TipState.Clear, tips.State);
        stage.Host.Wait(1);
        stage.Host.Click("Tray/Wand");

        Explain();
        // Noted while the tip is open. Exactly one move less afterwards shows that the press was
        // not swallowed by closing it.
        int moves = GameBoardController.GameState!.Moves;
        stage.PlayOn();
        Assert.Equal(moves - 1, GameBoardController.GameState.Moves);
        Assert.Equal(GameTipsController.TipState.Clear, tips.State);
        Assert.Empty(stage.Errors);

        void Explain()
        {
            stage.Host.Click(stage.PlaceOf(new Position(6, 5)));
            stage.Host.Wait(1);
            // Without an open tip the presses that follow would prove nothing.
            Assert.Equal(GameTipsController.TipState.ElementTip, tips.State);
        }
    }

    [Fact]
    public void PlainPiecesExplainThemselves()
    {
        using var stage = Draw($"{OneMatch}X = red");
        stage.Host.Click(stage.PlaceOf(new Position(0, 0)));
        stage.Host.Wait(1);
        // Waits as long as `Explain` does above, so a tip would have had time to open.
        Assert.Equal(GameTipsController.TipState.Clear, stage.Host.Find<GameTipsController>().State);
    }

    /// <summary>From the corners and from near the middle, where a large scene has the least room.</summary>
    [Theory]
    [InlineData(ElementType.Moon, Pictures.Interface.TipWiping)]
    [InlineData(ElementType.OldRadio, Pictures.Interface.TipWipingBig)]
    [InlineData(ElementType.Ice, Pictures.Interface.TipGold)]
    [InlineData(ElementType.TennisMachine, Pictures.Interface.TipGoldWide)]
    [InlineData(ElementType.Djinn, Pictures.Interface.TipGoldTall)]
    [InlineData(ElementType.SewingMachine, Pictures.Interface.TipGoldBig)]
    [InlineData(ElementType.Rocket, Pictures.Interface.TipGoldUp)]
    [InlineData(ElementType.Penguin, Pictures.Interface.TipGoldDown)]
    [InlineData(ElementType.Hamster, Pictures.Interface.TipCollecting)]
    [InlineData(ElementType.Dog, Pictures.Interface.TipCollectingBig)]
    [InlineData(ElementType.Honey, Pictures.Interface.TipFalling)]
    [InlineData(ElementType.Grass, Pictures.Interface.TipTiles)]
    public void EachRuleAndSizeHasItsSceneWithinTheBoard(ElementType type, string scene)
    {
        using var stage = Draw($"{OneMatch}X = red");
        var tips = stage.Host.Find<GameTipsController>();
        // Colour and direction are given to all kinds alike, for those that need them.
        var element = Element.Create(type, ElementColor.Red, direction: Direction.Up);
        foreach (var cell in (Position[])[new(0, 0), new(2, 4), new(5, 4), new(6, 5), new(8, 8)])
        {
            var place = stage.Controller.Elements.GetPillowForId(stage.Board.GetPillowAtPosition(cell)!.Id)!;
            // The pointer is taken away from the piece and kept pressed while the scene is
            // measured; it is let go only after the checks.
            stage.Host.MoveTo(default);
            stage.Host.Press();
            stage.Host.Step();
            tips.ShowOn(place, element, auto: true);
            // Elements that are tiles have their own way to a tip; the others are shown a second
            // time, no longer as automatic.
            if (element is ITileElement) tips.ShowTileTip(place, element);
            else tips.ShowOn(place, element, auto: false);
            stage.Host.Wait(0.2);

            // Only a puppet directly below the controller is a scene. Those further down belong to
            // the copies that act in it.
            var shown = Assert.Single(tips.GetComponentsInChildren<Puppet>(), puppet => puppet.Transform.Parent == tips.Transform);
            Assert.Equal(scene, shown.Drawing);
            // The farthest the scene gets from the parent of the piece, in each direction: the
            // distance of its centre plus half its size. A centre 2 away and a width of 3 make
            // 3.5.
            var reach = Vector2.Abs(shown.Bounds.Center
                - new Vector2(place.Transform.Parent!.Position.X, place.Transform.Parent.Position.Y)) + shown.Bounds.Size / 2;
            // Nine cells centred on that point reach 4.5 each way, so a scene may stick out by 0.2
            // of a cell sideways and by one cell up and down.
            Assert.True(reach.X < 4.7f * BoardSpace.CellWidth && reach.Y < 5.5f * BoardSpace.CellHeight, $"{cell}: {reach}");
            stage.Host.Release();
            stage.Host.Step();
            // Takes the scene away, so that the next cell is judged by its own.
            tips.Clear();
        }
    }

    [Theory]
    [InlineData(ElementType.Snail, ElementType.Snail, 1)]
    [InlineData(ElementType.SilverMoon, ElementType.Moon, 0)]
    [InlineData(ElementType.BeeNest, ElementType.Bee, 0)]
    [InlineData(ElementType.Clock, ElementType.None, 0)]
    public void ATipShowsWhatItsHitsBringAbout(ElementType kind, ElementType outcome, int cellsAside)
    {
        using var stage = Draw($"{OneMatch}X = red");
        var tips = stage.Host.Find<GameTipsController>();
        var place = stage.Controller.Elements.GetPillowForId(stage.Board.GetPillowAtPosition(new Position(2, 2))!.Id)!;
        stage.Host.MoveTo(stage.PlaceOf(new Position(2, 2)));
        stage.Host.Press();
        stage.Host.Step();
        tips.ShowOn(place, Element.Create(kind, ElementColor.None), auto: false);
        stage.Host.Release();
        // With no outcome the copies of the kind itself have to disappear. Otherwise an active
        // copy of the outcome must turn up, at least `cellsAside` cells to the right of its
        // parent's origin. For the snail, whose outcome is a snail again, only that distance tells
        // that it has moved.
        stage.Host.WaitUntil(() =>
        {
            var copies = tips.GetComponentsInChildren<ElementView>(includeInactive: false).ToList();
            return outcome == ElementType.None
                ? !copies.Exists(copy => copy.GetPoolKey().Type == kind)
                : copies.Exists(copy => copy.GetPoolKey().Type == outcome
                    && copy.Transform.LocalPosition.X >= cellsAside * BoardSpace.CellWidth);
        }, atMostSeconds: 20);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Every kind that can be explained has copies that can act: none of them may fail outside of a board. They may leap over the frame of
    /// their scene, but whoever comes to rest does so within it.
    /// </summary>
    [Fact]
    public void EveryKindActsWithinItsTip()
    {
        // Four seconds at this frame time are about 60 frames for each kind.
        const double secondsToAct = 4, frame = 1 / 15.0;
        using var stage = Draw($"{OneMatch}X = red");
        var tips = stage.Host.Find<GameTipsController>();
        var place = stage.Controller.Elements.GetPillowForId(stage.Board.GetPillowAtPosition(new Position(2, 2))!.Id)!;
        stage.Host.FrameTime = frame;
        int explained = 0;
        var faults = new List<string>();
        // `Distinct` drops values that have several names in the enum, so a kind is played once.
        foreach (var type in Enum.GetValues<ElementType>().Distinct().Where(ElementCatalog.Knows))
        {
            var element = Element.Create(type, ElementColor.Red, additionalParam: 2);
            stage.Host.Press();
            stage.Host.Step(2);
            tips.ShowOn(place, element, auto: true);
            tips.ShowOn(place, element, auto: false);
            stage.Host.Release();
            // Kinds whose tip does not open are passed over; the count at the end keeps this from
            // hollowing out the test.
            if (tips.State != GameTipsController.TipState.ElementTip) continue;
            explained++;
            // Holds where each copy was in the frame before. It is made anew for each kind, since
            // its copies are other ones.
            var resting = new Dictionary<ElementView, Vector3>();
            for (double seconds = 0; seconds < secondsToAct; seconds += frame)
            {
                stage.Host.Step();
                // Read again in each frame, as the bounds of the scene may change while it plays.
                var scene = tips.GetComponentsInChildren<Puppet>().First(puppet => puppet.Transform.Parent == tips.Transform).Bounds;
                foreach (var view in tips.GetComponentsInChildren<ElementView>(includeInactive: false))
                {
                    // A butterfly escapes until nothing is seen of it.
                    if (view is AnimatedElementView { Body.Color.A: < 0.1f }) continue;
                    var at = view.Transform.Position;
                    // A copy counts as resting only if it has not moved at all since the last
                    // frame. One that leaps over the frame is let through, and one that stops
                    // there is a fault.
                    if (resting.TryGetValue(view, out var before) && before == at && !scene.Contains(at.AsVector2()))
                        faults.Add($"{type}: {view.GetPoolKey().Type} rests beside its tip");
                    resting[view] = at;
                }
            }
            faults.AddRange(stage.Errors.Select(error => $"{type}: {error}"));
            // Cleared once they are noted, so that the next kind is not blamed for them.
            stage.Errors.Clear();
            tips.Clear();
            stage.Host.Step(2);
        }
        // A copy that rests outside is noted again in each frame, so equal lines are merged. All
        // kinds are played before the test fails, and the message lists them together.
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
        Assert.True(explained > 300, $"only {explained} kinds were explained");
    }

    private static LevelStage Draw(string board, string goals = "99 purple") =>
        LevelStage.Settled(LevelStage.Drawn(board, goals), number: 1);

    /// <summary>
    /// Stands in the row without a picture and only remembers the last place it was given.
    /// </summary>
    private sealed class Entrant : CustomSpawnElement
    {
        public Vector3 Place { get; private set; }

        public override void SetPosition(Vector3 position) => Place = position;
    }
}
