/*
 * Checks AnimatorExtension on a small plan of two states, before, during and after the clip of the
 * first one.
 */
namespace Noxa.Tests;

public class AnimatorExtensionTests : GameTest
{
    [Fact]
    public void TellsWhetherAStateIsUnderWay()
    {
        var plan = new AnimatorPlan();
        plan.State("Show", new Clip("Appear", 0.5f)).Tagged("busy").GoTo(plan.State("Fall")).When("Falling");
        var animator = new SceneObject("Panel").With<Animator>(it => it.Plan = plan).Enter().GetComponent<Animator>()!;
        Assert.False(animator.IsPlaying());
        // Ten frames stay within the half second of the clip, and forty more go past its end.
        // IsPlaying then turns false although "Falling" was never set, so the animator still rests
        // in "Show".
        Frames(10);
        Assert.True(animator.IsPlaying("Show"));
        Assert.True(animator.IsPlaying("busy", checkTags: true));
        // A tag counts only when checkTags is set; without it "busy" is taken for the name of a
        // state.
        Assert.False(animator.IsPlaying("busy"));
        Frames(40);
        Assert.False(animator.IsPlaying());
        // An unknown clip has the time 0 and throws nothing.
        Assert.Equal((0.5f, 0), (animator.GetAnimationTime("Appear"), animator.GetAnimationTime("None")));
        Assert.True(AnimatorExtension.HasParameter(animator, "Falling"));
        Assert.False(AnimatorExtension.HasParameter(null, "Falling"));
    }
}
