/*
 * Puts element kinds on a small stage and compares what their views show with what the board
 * holds. The tests that loop over kinds gather faults in a list and assert once at the end, so
 * that one run names all the kinds it found wanting. The others settle a stage, strike or aim at a
 * cell and read the views through Views, which joins those of pieces and those of tiles.
 */
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa.Tests;

/// <summary>Kinds are seen, and tell how they are doing.</summary>
public class KindsOnScreenTests
{
    /// <summary>The board speaks to a view in the roles that its element has.</summary>
    [Fact]
    public void EveryKindHasAViewWithItsRoles()
    {
        using var stage = new LevelStage(LevelStage.PlainLevel);
        var faults = new List<string>();
        foreach (var kind in Enum.GetValues<ElementType>().Where(ElementCatalog.Knows))
        {
            var element = Element.Create(kind, ElementColor.Red, 1, 3, Direction.Right, ElementType.Diamond);
            // Some kinds may come back as None, and there is no element whose roles a view could
            // match.
            if (element.Type == ElementType.None) continue;
            var view = ElementTemplates.Find(new ElementKey(kind, ElementColor.Red))?.Make().GetComponent<ElementView>();
            if (view is null) faults.Add($"{kind} has no view");
            // The role names exist twice, for elements and for views, hence the qualified names. A
            // missing view fits no role, so a collector without one is reported twice.
            if (element is Switcher.ICollector && view is not Switcher.View.ICollector) faults.Add($"{kind} can't collect");
            if (element is Switcher.IGenerator && view is not Switcher.View.IGenerator) faults.Add($"{kind} can't generate");
            if (element is CageElement && view is not CageElementView) faults.Add($"{kind} can't hold");
            if (element is IMovableOnElements && view is not ITwoStepMovement) faults.Add($"{kind} can't fetch");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// The three ranges cover the alphabet between them; a gap would leave kinds untested without
    /// any failure.
    /// </summary>
    [Theory]
    [InlineData("A", "F")]
    [InlineData("G", "P")]
    [InlineData("Q", "Z")]
    public void EveryKindIsDrawnAndRestsWithoutGarbage(string first, string last)
    {
        var faults = new List<string>();
        foreach (var kind in Showroom.Between(first, last))
        {
            using var stage = new LevelStage(Showroom.For(kind), number: 51);
            stage.Settle();
            if (ElementLook.DrawingOf(new ElementKey(kind, ElementColor.Red)) is null) faults.Add($"{kind} has no drawing");
            stage.Strike(Showroom.Place);
            stage.Settle();
            // What the strike set off gets another second to fade, as the next line measures a
            // single frame and takes it for all that follow.
            stage.Host.Wait(1);
            if (Garbage.Of(() => stage.Host.Step()) is > 0 and var bytes) faults.Add($"{kind} leaves {bytes} bytes in every frame");
            faults.AddRange(ViewAudit.Check(stage.Controller).Concat(stage.Errors).Select(fault => $"{kind}: {fault}"));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData(ElementType.Ice, 3, 2, 1)]
    [InlineData(ElementType.FallingStar, 3, 2, 1)]
    [InlineData(ElementType.OldRadio, 3, 2, 1)]
    public void ANumberCountsTheHitsThatAreLeft(ElementType kind, params int[] numbers)
    {
        using var stage = new LevelStage(Showroom.For(kind), number: 51);
        stage.Settle();
        // The badge is fetched once, so it has to stay the same object through all the hits.
        var badge = Views(stage).OfType<AnimatedElementView>().Single(view => view.BaseElement.Type == kind).Badge;
        // Each number is read before its strike: 3 on the untouched piece, 2 after one hit, 1
        // after two. What the third hit does isn't looked at.
        foreach (int number in numbers)
        {
            stage.Host.Wait(0.3);
            Assert.Equal(number, badge.Number);
            stage.Strike(Showroom.Place);
        }
    }

    [Fact]
    public void ANumberStaysOnItsPieceThatFallsRoundACorner()
    {
        string rest = string.Concat(Enumerable.Repeat(". . . . . . . . .\n", 7));
        using var stage = new LevelStage(
            LevelStage.Drawn($". . . . . . . . .\n. S P P . . . . .\n{rest}S = SickPillow red 3\nP = PeanutButter 3"), number: 51);
        stage.Settle();
        var view = Views(stage).OfType<SickPillowView>().Single();
        var number = view.SceneObject.GetComponentInChildren<TextRenderer>()!;
        float atRest = FromBody();
        // S stands in column 1 of row 1 with P beside it in columns 2 and 3. The wand clears the
        // cell below the first P, which S can only reach sideways.
        stage.Aim(BoosterType.Wand, new Position(2, 2));
        // The sideways lag is 0 at rest and in a straight fall, so measuring starts with the slide
        // and the loop below ends with it.
        stage.Host.WaitUntil(() => view.Lag.X != 0);
        float furthest = 0;
        for (; view.Lag.X != 0; stage.Host.Step()) furthest = Math.Max(furthest, Math.Abs(FromBody() - atRest));
        Assert.InRange(furthest, 0, 0.05f);

        // Taken from the body and not from the screen, so a slide that carries both along changes
        // nothing, and only a number that trails or runs ahead counts.
        float FromBody() => number.Bounds.Center.X - view.Body!.FindPart("all")!.Position.X;
    }

    [Fact]
    public void AChainBendsAtItsCornersAndEndsWhereItIsCut()
    {
        using var stage = new LevelStage(Showroom.For(ElementType.WoolenSnake), number: 51);
        stage.Settle();
        Assert.Equal(["head 90", "curve -90", "curve 90", "tail 90"], Links());
        stage.Strike(Showroom.Place);
        stage.Strike(Showroom.Place);
        // Two strikes take one link of four, and the link that is now last has to turn into a tail
        // with an angle of its own.
        Assert.Equal(["head 90", "curve -90", "tail 0"], Links());

        IEnumerable<string> Links()
        {
            // The dictionary may yield any link first, so the walk starts from its head. Single
            // throws unless exactly one of the four parts is visible, which also catches a link
            // that shows two shapes at once.
            for (var link = Views(stage).OfType<ChainElementView>().First().Head; link.IsAlive(); link = link.Next)
                yield return ((string[])["head", "body", "curve", "tail"]).Single(part => link.Body!.FindPart(part)!.IsVisible == true)
                    + $" {link.Body!.Transform.LocalRotation}";
        }
    }

    [Fact]
    public void AWagonIsSeenBehindALocomotiveInACage()
    {
        string rest = string.Concat(Enumerable.Repeat(". . . . . . . . .\n", 8));
        // The locomotive faces left in column 1 under the ice, so the wagon in column 2 is behind
        // it.
        using var stage = new LevelStage(
            LevelStage.Drawn($"R L W R . . . . .\n{rest}R = Rail\nL = Rail + Locomotive left + Ice 3\nW = Rail + LocomotiveWagon left"));
        stage.Settle();
        Assert.Contains(Views(stage), view => view.BaseElement.Type == ElementType.LocomotiveWagon);
    }

    private static IEnumerable<ElementView> Views(LevelStage stage) =>
        stage.Controller.Elements.GetElementViews().Values.Concat(stage.Host.Find<GameBoardTiles>().SceneObjectToElementView.Values);
}
