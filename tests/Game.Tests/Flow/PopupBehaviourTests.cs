/*
 * Runs an animator through a timed state into one that disables it, and counts on a listener how
 * often the end of the entrance is told.
 */
using Noxa.StateFlow;

namespace Noxa.Tests;

public class PopupBehaviourTests : GameTest
{
    [Fact]
    public void AnEntranceTellsItsEndOnceAndThenRests()
    {
        var plan = new AnimatorPlan();
        var show = plan.State("Show", new Clip("Appear", 0.5f)).With(new PopupShowBehaviour());
        show.GoTo(plan.State("Shown").With(new DisableAnimator())).AtEnd();
        var root = new SceneObject("Popup").With<Animator>(it => it.Plan = plan).With<Listener>().Enter();
        var (animator, listener) = (root.GetComponent<Animator>()!, root.GetComponent<Listener>()!);
        // The clip lasts half a second: after 20 frames it must still run, after 80 in all it must
        // be over. The extra frames would also reveal a second call.
        Frames(20);
        Assert.Equal((0, true), (listener.Shows, animator.Enabled));
        Frames(60);
        Assert.Equal((1, false), (listener.Shows, animator.Enabled));
        Assert.Empty(Errors);
    }

    private sealed class Listener : PopupConfigurator
    {
        public int Shows { get; private set; }

        protected override bool CanConfigure => false;

        public override void OnPopupShowed() => Shows++;

        protected override void Configure(object? action)
        {
        }
    }
}
