/*
 * Drives the animators with frames of fixed length and compares scales, positions, alphas and
 * notices with values worked out by hand. A test sets up an animator, starts it, lets frames pass
 * and looks at it halfway and after its end. Order is checked through the shared list of notices,
 * which handlers fill while the frames run. Finished animators are expected to remove themselves
 * and what they added.
 */
using System.Numerics;
using Noxa.Animation;

namespace Noxa.Tests;

public class TweenTests : GameTest
{
    private const double Frame = 0.1;

    /// <summary>
    /// The test framework creates a new instance for each test, so the list starts empty every
    /// time.
    /// </summary>
    private readonly List<string> notices = [];

    [Fact]
    public void AWidgetOutlivesItsEffectAndABareCarrierDoesNot()
    {
        var (carrier, widget) = (new SceneObject("Carrier").Enter(), new SceneObject("Widget").With<SpriteRenderer>().Enter());
        foreach (var where in (SceneObject[])[carrier, widget])
        {
            var scaler = Scaler.Assign(where).Setup(where, 3, 1).Time(1);
            scaler.Delay = 0.5f;
            scaler.OnAnimationProgress += (instance, progress) => notices.Add($"{instance!.Name} {progress:0.0}");
            scaler.OnAnimationEnd += instance => notices.Add($"{instance!.Name} ends at {instance.Transform.LocalScale.X}");
            // The second start must change nothing. After 1 second, less the delay of 0.5, the way
            // from 1 to 3 is half done, hence the scale of 2 below; a restart would disturb that.
            scaler.StartAnimation();
            scaler.StartAnimation();
        }
        Frames(10, Frame);
        Assert.Equal(2, widget.Transform.LocalScale.X, 1e-3f);
        Frames(10, Frame);
        Assert.Equal(["Widget 0.0", "Widget ends at 3"],
            [notices.First(text => text.StartsWith('W')), notices.Last(text => text.StartsWith('W'))]);
        // The carrier held nothing but the animator and goes with it, while the widget has a
        // renderer and loses only its Scaler.
        Assert.Equal((false, true, null), (carrier.IsAlive(), widget.IsAlive(), widget.GetComponent<Scaler>()));
    }

    [Fact]
    public void StepsOfAChainFollowEachOtherInTheSameFrame()
    {
        var widget = new SceneObject("Widget").With<SpriteRenderer>().Enter();
        var chain = ChainSerial.Assign(widget)
            .Add(Noted("grow", Scaler.Assign(widget).Setup(widget, 1.2f, 1).Time(0.3f)))
            .Add(Noted("shrink", Scaler.Assign(widget).Setup(widget, 1, Scaler.Present).Time(0.2f)));
        Noted("all", chain);
        chain.StartAnimation();
        // Seven frames of 0.05 make 0.35 seconds: the first step of 0.3 is over and the second has
        // already begun. The chain itself announces no start, so "all starts" is missing from the
        // list.
        Frames(7, Frame / 2);
        Assert.Equal(["grow starts", "grow ends", "shrink starts"], notices);
        Frames(5, Frame / 2);
        Assert.Equal("all ends", notices[^1]);
        Assert.Equal(Vector3.One, widget.Transform.LocalScale);
        // Asking for the base type covers both steps and the chain, so none of them may be left on
        // the widget.
        Assert.Null(widget.GetComponent<BaseAnimator>());
    }

    [Fact]
    public void AParallelChainEndsWithItsLastMemberWhateverTheyAre()
    {
        var widget = new SceneObject("Widget").With<SpriteRenderer>().Enter();
        // The members differ on purpose: one has no target at all, one is a chain and one a plain
        // scaler. None of them may keep the whole from ending.
        IBaseAnimator[] members =
        [
            SkeletonAnimator.Assign().Setup(null, "idle"),
            ChainSerial.Assign(widget).Add(Scaler.Assign(widget).Setup(widget, 2, 1).Time(0.3f)),
            Noted("last", Scaler.Assign(widget).Setup(widget, 2, 1).Time(0.3f)),
        ];
        Noted("all", ChainParallel.Assign(widget).Setup([.. members], 0.2f)).StartAnimation();
        // A chain without members ends within the call that starts it, before any frame has
        // passed.
        Noted("none", ChainParallel.Assign(widget)).StartAnimation();
        Assert.Equal(["none ends"], notices);
        // The members start 0.2 seconds apart, so the third is due at 0.4 and must still be silent
        // at 0.3.
        Frames(3, Frame);
        Assert.DoesNotContain("last starts", notices);
        Frames(8, Frame);
        Assert.Equal(["none ends", "last starts", "last ends", "all ends"], notices);
    }

    /// <summary>
    /// Flying 3 to the right bends the middle down by 0.5, flying back bends it up, which is the
    /// flier's right both times. Where start and target are the same, there is no direction and the
    /// thing must stay put.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 3, 0, 1.5f, -0.5f)]
    [InlineData(3, 0, 0, 0, 1.5f, 0.5f)]
    [InlineData(2, 2, 2, 2, 2, 2)]
    public void ABowBendsToTheRightOfWhoFlies(float fromX, float fromY, float toX, float toY, float x, float y)
    {
        var flown = new SceneObject("Star").With<SpriteRenderer>().Enter();
        flown.Transform.Position = new Vector3(fromX, fromY, 5);
        var mover = Mover.Assign(flown).Setup(flown, new Vector3(toX, toY, 5)).Curved().XY().In(1);
        // Six frames last 0.6 seconds, beyond the stop at half of the way, so the position read
        // afterwards is exactly the middle of the bow.
        mover.StopAt(0.5f);
        mover.StartAnimation();
        Frames(6, Frame);
        Assert.Equal(new Vector3(x, y, 5), flown.Transform.Position);
    }

    [Fact]
    public void ACopyFliesAndGoesWhileTheOriginalStays()
    {
        var (icon, target) = (new SceneObject("Icon").With<SpriteRenderer>().Enter(), new SceneObject("Counter").Enter());
        (icon.Transform.Position, target.Transform.Position) = (new Vector3(1, 1, 0), new Vector3(4, 1, 0));
        var mover = Mover.Assign(icon).Setup(icon, target, icon).SetEase(TweenHelper.Ease.OutCubic).Time(1).Clone().DestroyOnFinish();
        mover.StartAnimation();
        Frames(5, Frame);
        // OutCubic at half time gives 1 - 0.5³ = 0.875, so the copy is at 1 + 3 * 0.875 = 3.625.
        // It is found as the child of the icon.
        Assert.Equal(1 + 3 * 0.875f, icon.Transform.GetChild(0).Position.X, 1e-3f);
        Frames(8, Frame);
        Assert.Equal((0, 1f), (icon.Transform.ChildCount, icon.Transform.Position.X));
        Assert.True(icon.IsAlive());
    }

    [Fact]
    public void AFlatThingGrowsToAnothersSizeAndKeepsItsDepth()
    {
        static SceneObject Flat(float width, float height) =>
            new SceneObject("Flat", new RectTransform { Size = new(width, height) }).Enter();
        var (small, large) = (Flat(100, 50), Flat(200, 150));
        // The scale comes from the two sizes: 200 / 100 = 2 and 150 / 50 = 3, while the depth
        // stays 1. The animator sits on a carrier of its own, so the flat things hold no part of
        // it.
        Scaler.Assign(new SceneObject("Carrier").Enter()).Setup(small, large).StartAnimation();
        Frames(12, Frame);
        Assert.Equal(new Vector3(2, 3, 1), small.Transform.LocalScale);
    }

    [Fact]
    public void FadingOutLeavesThePanelAsItWas()
    {
        SceneObject Panel() => new SceneObject("Panel", new RectTransform()).With<Image>().Enter();
        var (gone, kept, coming) = (Panel(), Panel(), Panel());
        coming.Active = false;
        Fader.Assign(gone).Out(0.5f).StartAnimation();
        Fader.Assign(kept).Out(0.5f).ActiveOnEnd(true).StartAnimation();
        var (first, second) = (Panel(), coming);
        CrossFader.Assign(new SceneObject("Effect").Enter()).Setup(second, first, 0.5f).StartAnimation();
        // After 0.3 of 0.5 seconds, what fades out is at 1 - 0.6 = 0.4 and what fades in is at
        // 0.6.
        Frames(3, Frame);
        Assert.Equal(0.4f, kept.GetComponent<CanvasGroup>()!.Alpha, 1e-3f);
        Assert.Equal(0.6f, second.GetComponent<CanvasGroup>()!.Alpha, 1e-3f);
        Frames(5, Frame);
        Assert.Equal([false, true, false, true], [gone.Active, kept.Active, first.Active, second.Active]);
        // The CanvasGroup was there only for the fading; if one stayed behind, it would go on
        // governing the panel's alpha.
        Assert.All([gone, kept, first, second], panel => Assert.Null(panel.GetComponent<CanvasGroup>()));
    }

    [Fact]
    public void CountsToItsLastNumber()
    {
        SceneObject Label() => new SceneObject("Label", new RectTransform()).With<Text>().Enter();
        var (steps, quick) = (Label(), Label());
        var seen = new List<string>();
        var counter = IntValue.Assign(steps).Setup(3, 0).Step(0.2f);
        counter.Stringifier = value =>
        {
            seen.Add($"{value}");
            return $"{value} left";
        };
        counter.StartAnimation();
        IntValue.Assign(quick).Setup(0, 997).InTime(1).StartAnimation();
        Frames(12, Frame);
        // A number may be written in several frames, hence Distinct. The starting 3 never passes
        // through the Stringifier.
        Assert.Equal(["2", "1", "0"], seen.Distinct());
        // Ten frames cannot show 997 numbers one by one, so the quick counter skips some but must
        // still stop on the last.
        Assert.Equal(("0 left", "997"), (steps.GetComponent<Text>()!.Value, quick.GetComponent<Text>()!.Value));
    }

    /// <summary>
    /// Hands back the same animator with its own type, so that a call can be wrapped around a
    /// member while a chain is being put together.
    /// </summary>
    private T Noted<T>(string name, T animator) where T : IBaseAnimator
    {
        animator.OnAnimationStart += _ => notices.Add(name + " starts");
        animator.OnAnimationEnd += _ => notices.Add(name + " ends");
        return animator;
    }
}
