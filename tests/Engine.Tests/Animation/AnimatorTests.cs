/*
 * Tests state machines described by an AnimatorPlan and run by an Animator on a scene object. Make
 * builds the plan that most tests use; they set parameters, let frames pass and read the state,
 * the transform and the list of events. The frame counts rest on 60 frames a second, so a changed
 * clip length or step means new counts. Two tests build plans of their own, for a behaviour that
 * switches its animator off and for a rectangle.
 */
using System.Numerics;
using Noxa.Engine;

namespace Noxa.Tests;

public class AnimatorTests : WorldTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void APieceFallsLandsAndRests()
    {
        var animator = Make(out var body);
        Frames();
        Assert.Equal("Rest", animator.CurrentState!.Name);
        Assert.Null(animator.CurrentClip);
        Assert.True(animator.HasParameter("Falling"));
        Assert.False(animator.HasParameter("Flying"));
        // No transition of the plan names this parameter. Setting it must not disturb the states,
        // as the exact list of events at the end shows.
        animator.SetBool("Flying", true);

        animator.SetBool("Falling", true);
        // Twelve frames are 0.2 s, twice the length of the clip, so the scale must rest on its
        // last key.
        Frames(12);
        Assert.Equal("Falling", animator.CurrentState.Name);
        Assert.Equal(1.2f, body.LocalScale.Y, 2);
        animator.SetBool("Falling", false);
        Frames();
        // Whoever asks in the next frame must see that it still lands.
        Assert.Equal("EndFall", animator.CurrentState.Name);
        // The lower bound shows that time already runs in the frame of the change; the upper one,
        // that the clip isn't skipped to its end.
        Assert.InRange(animator.NormalizedTime, 0.01f, 0.99f);
        Frames(30);
        Assert.Equal("Rest", animator.CurrentState.Name);
        Assert.Equal(Vector3.One, body.LocalScale);
        // The old state is left before the new one is entered, and a cue at time 0 comes after the
        // entering. Falling has no listener and therefore leaves no trace.
        Assert.Equal(["enter Rest", "exit Rest", "enter EndFall", "thud", "exit EndFall", "enter Rest"], heard);
    }

    [Fact]
    public void ATriggerIsUsedUpByOneTransition()
    {
        var animator = Make(out var body);
        animator.SetTrigger("Shake");
        Frames(2);
        Assert.Equal(("Shaking", "shake"), (animator.CurrentState!.Name, animator.CurrentState.Tag));
        Assert.Equal(0.5f, animator.ClipLength("Shaking"));
        Assert.Equal(0, animator.ClipLength("Dancing"));
        // Together with the two frames before, this is about 0.28 s, just past the peak of the
        // turn at 0.25 s.
        Frames(15);
        Assert.NotEqual(0, body.LocalRotation);
        // By now 47 frames, or 0.78 s, have passed and the clip of 0.5 s is over. A trigger still
        // set would have started it again from Anywhere.
        Frames(30);
        Assert.Equal("Rest", animator.CurrentState.Name);
        Assert.Equal(0, body.LocalRotation);
    }

    [Fact]
    public void RebindingPutsEverythingBackAtOnce()
    {
        var animator = Make(out var body);
        // No clip of the plan moves anything, so rebinding must undo the turn but leave this
        // position alone.
        body.LocalPosition = new Vector3(3, 4, 0);
        animator.SetTrigger("Shake");
        Frames(10);
        Assert.NotEqual(0, body.LocalRotation);
        animator.Rebind();
        animator.Enabled = false;
        Assert.Equal((0, new Vector3(3, 4, 0)), (body.LocalRotation, body.LocalPosition));
        Frames(5);
        Assert.Null(animator.CurrentState);

        // A pooled object begins anew; one whose animator only paused goes on.
        animator.Enabled = true;
        animator.SetTrigger("Shake");
        Frames(5);
        animator.Enabled = false;
        Frames(5);
        // Switched off alone, the animator keeps its state. Switching off the scene object below
        // also resets the turn, and the next start is from Rest.
        Assert.Equal("Shaking", animator.CurrentState!.Name);
        animator.Enabled = true;
        animator.SceneObject.Active = false;
        Assert.Equal(0, body.LocalRotation);
        animator.SceneObject.Active = true;
        Frames();
        Assert.Equal("Rest", animator.CurrentState!.Name);
    }

    [Fact]
    public void ABehaviourMaySwitchItsAnimatorOff()
    {
        var plan = new AnimatorPlan();
        var show = plan.State("Show", new Clip("Show", 0.2f).Animate("", Animated.Scale, (0, [0.5f], Ease.Linear), (0.2f, [1], Ease.Back)));
        // Shown is entered when the 0.2 s clip ends, and its behaviour then resets and disables
        // the animator in the middle of that very step. The scale must still come out as 1 and no
        // error may arise.
        show.GoTo(plan.State("Shown").With(new SwitchesOff())).AtEnd();
        var animator = new SceneObject("popup").With<Animator>(it => it.Plan = plan).Enter().GetComponent<Animator>()!;
        Frames(20);
        Assert.False(animator.Enabled);
        Assert.Equal(Vector3.One, animator.Transform.LocalScale);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ARectangleStaysWhereItsLayoutPutsIt()
    {
        var plan = new AnimatorPlan();
        plan.State("Show", new Clip("Show", 0.2f)
            .Animate("", Animated.Move, (0, [0, -80], Ease.Linear), (0.2f, [0], Ease.Linear))
            .Animate("", Animated.Alpha, (0, [0], Ease.Linear), (0.2f, [1], Ease.Linear)));
        var panel = new SceneObject("panel", new RectTransform()).With<CanvasGroup>().With<Animator>(it => it.Plan = plan).Enter();
        // The position is set after Enter, as a layout would do it. The clip's Move must go into
        // Pose.Shift, or each frame would overwrite the layout.
        panel.Transform.LocalPosition = new Vector3(30, 40, 0);
        // Six frames are half of the 0.2 s: the shift has come from -80 to -40 and alpha from 0 to
        // 0.5. After seven more the pose must be exactly at rest.
        Frames(6);
        Assert.Equal(new Vector3(30, 40, 0), panel.Transform.LocalPosition);
        Assert.Equal(-40, ((RectTransform)panel.Transform).Pose.Shift.Y, 1);
        Assert.Equal(0.5f, panel.GetComponent<CanvasGroup>()!.Alpha, 2);
        Frames(7);
        Assert.Equal(Pose.Rest, ((RectTransform)panel.Transform).Pose);
    }

    /// <summary>
    /// Builds the plan and enters a piece with a child "Body", which the clips find by that name.
    /// Rest goes to Falling while the parameter is set, then through EndFall back to Rest; Shake
    /// leads from any state to Shaking, which returns to Rest at its end. The caller gets the
    /// child's transform, since that is what moves.
    /// </summary>
    private Animator Make(out Transform body)
    {
        var plan = new AnimatorPlan();
        var rest = plan.State("Rest").With(new Listener(heard, "Rest"));
        var falling = plan.State("Falling",
            new Clip("Falling", 0.1f).Animate("Body", Animated.Scale, (0, [1], Ease.Linear), (0.1f, [0.9f, 1.2f], Ease.Out)));
        var endFall = plan.State("EndFall", new Clip("EndFall", 0.3f)
            .Animate("Body", Animated.Scale, (0, [1.2f, 0.8f], Ease.Linear), (0.3f, [1], Ease.Spring))
            .At(0, _ => heard.Add("thud"))).With(new Listener(heard, "EndFall"));
        var shaking = plan.State("Shaking", new Clip("Shaking", 0.5f)
            .Animate("Body", Animated.Turn, (0, [0], Ease.Linear), (0.25f, [10], Ease.Smooth), (0.5f, [0], Ease.Smooth))).Tagged("shake");
        rest.GoTo(falling).When("Falling");
        falling.GoTo(endFall).Unless("Falling");
        endFall.GoTo(rest).AtEnd();
        plan.Anywhere.GoTo(shaking).On("Shake");
        shaking.GoTo(rest).AtEnd();

        var thing = new SceneObject("piece").With<Animator>(it => it.Plan = plan).Containing(new SceneObject("Body")).Enter();
        body = thing.Find("Body")!.Transform;
        return thing.GetComponent<Animator>()!;
    }

    /// <summary>
    /// Writes into the list of the test that made it, so entries from several states and from cues
    /// stand in one common order.
    /// </summary>
    private sealed class Listener(List<string> heard, string state) : StateBehaviour
    {
        public override void OnEnter(Animator animator) => heard.Add($"enter {state}");

        public override void OnExit(Animator animator) => heard.Add($"exit {state}");
    }

    /// <summary>
    /// Does from within a state change what another test does from outside, in the same order:
    /// reset first, then switch off.
    /// </summary>
    private sealed class SwitchesOff : StateBehaviour
    {
        public override void OnEnter(Animator animator)
        {
            animator.Rebind();
            animator.Enabled = false;
        }
    }
}
