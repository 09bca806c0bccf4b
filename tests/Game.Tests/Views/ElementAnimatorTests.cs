/*
 * Steps the animation plan of standing pieces through falling and shaking, by the same parameters
 * that set it going. A parameter takes effect only in a following frame, so frames must pass
 * between setting it and looking at the state.
 */
using Noxa.Switcher.View;

namespace Noxa.Tests;

public class ElementAnimatorTests : WorldTest
{
    [Fact]
    public void ThePieceGivesTheBoardFreeSoonAfterItTouchesDown()
    {
        var animator = new SceneObject("piece").With<Puppet>().With<Animator>(it => it.Plan = ElementAnimators.Standing)
            .Enter().GetComponent<Animator>()!;
        animator.SetBool("Falling", true);
        Frames(200);
        Assert.True(animator.IsPlaying("Falling"));
        animator.SetBool("Falling", false);
        Frames();
        Assert.True(animator.IsPlaying("EndFall"));
        // The landing must be over within these 12 frames, and a new fall must then be able to
        // begin.
        Frames(12);
        Assert.False(animator.IsPlaying("Falling") || animator.IsPlaying("EndFall"));
        animator.SetBool("Falling", true);
        Frames();
        Assert.True(animator.IsPlaying("Falling"));
    }

    [Fact]
    public void AShakeEndsByItselfUnlessItLoops()
    {
        var animator = new SceneObject("piece").With<Puppet>().With<Animator>(it => it.Plan = ElementAnimators.Standing)
            .Enter().GetComponent<Animator>()!;
        animator.SetTrigger("Shake");
        Frames(2);
        Assert.True(animator.IsPlaying("ShakeAnimation", checkTags: true));
        // Together with the two before, 33 frames end a single shake; the 100 frames below are
        // about three times that, so only a loop can still be playing.
        Frames(31);
        Assert.False(animator.IsPlaying("ShakeAnimation"));
        animator.SetBool("Loop", true);
        animator.SetTrigger("Shake");
        Frames(100);
        Assert.True(animator.IsPlaying("ShakeAnimation"));
        animator.Rebind();
        Frames();
        Assert.Equal("Rest", animator.CurrentState!.Name);
    }
}
