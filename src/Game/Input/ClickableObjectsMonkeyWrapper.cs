/*
 * Plays the tester as a state machine that takes one step a frame: choose a target, move to it,
 * press, hold, release and pause. UpdateWrapper runs the step of the current state and writes the
 * pointer and the left button into the inherited monkeyState, which the base class hands out as
 * the mouse. The hold and the pause share waitFramesLeft, so whatever enters one of them must set
 * it anew.
 */
using System.Numerics;

namespace Noxa.Internal;

/// <summary>Walks to one clickable thing after the other and clicks it.</summary>
public sealed class ClickableObjectsMonkeyWrapper : MonkeyWrapper
{
    private const int monkeyWaitBetweenClicksFrames = 120;
    private const int MostDraws = 10;
    private const float Step = 10;

    private IPointerArea[] clickableObjects = [];
    private Component? nextObjectToClick;
    private int waitFramesLeft;
    private State state;

    public enum State
    {
        MoveToObject,
        StartClick,
        WaitClick,
        EndClick,
        Wait,
    }

    public override void StartWrapper()
    {
        base.StartWrapper();
        // The pause starts at 0, so the first update already chooses a target.
        clickableObjects = FindClickableSceneObjects();
        (state, waitFramesLeft) = (State.Wait, 0);
    }

    public override void UpdateWrapper()
    {
        switch (state)
        {
            case State.MoveToObject:
                Move();
                break;
            case State.StartClick:
                SetButton(held: true, pressed: true);
                (state, waitFramesLeft) = (State.WaitClick, monkeyKeepButtonHeldFrames);
                break;
            case State.WaitClick:
                SetButton(held: true);
                // Set to 30, the counter reaches 0 in the 30th update here; with the frame of the
                // press the button is down for 31 frames.
                if (--waitFramesLeft <= 0) state = State.EndClick;
                break;
            case State.EndClick:
                SetButton(held: false, released: true);
                (state, waitFramesLeft) = (State.Wait, monkeyWaitBetweenClicksFrames);
                break;
            case State.Wait:
                SetButton(held: false);
                // While nothing can be clicked the counter runs on below zero, so the search is
                // repeated each frame.
                if (--waitFramesLeft <= 0) ChooseNext();
                break;
        }
    }

    /// <summary>All that takes a click in the active scene.</summary>
    public static IPointerArea[] FindClickableSceneObjects() => [.. World.Current.Scenes.Active.Roots
        .SelectMany(root => root.SceneObject.GetComponentsInChildren<IPointerArea>())
        .Where(area => area is Control or Graphic { RaycastTarget: true })];

    /// <summary>What has gone, or lies beside the screen, is given up for something else.</summary>
    private void Move()
    {
        // Checked anew each frame, because the target can be destroyed or move away while the
        // pointer is still travelling.
        if (!nextObjectToClick.IsAlive() || nextObjectToClick.Transform is not RectTransform target
            || !Screen.Visible.Contains(UiSpace.OnStage(target, Vector2.Zero)))
        {
            (state, waitFramesLeft) = (State.Wait, 0);
            return;
        }
        var way = UiSpace.OnStage(target, Vector2.Zero) - monkeyState.Position;
        // The last step lands exactly on the target: 25 units take steps of 10, 10 and 5. It also
        // catches a distance of zero, which Normalize can't turn into a direction.
        if (way.Length() <= Step)
        {
            monkeyState.Position += way;
            state = State.StartClick;
        }
        else monkeyState.Position += Vector2.Normalize(way) * Step;
    }

    private void ChooseNext()
    {
        clickableObjects = FindClickableSceneObjects();
        if (clickableObjects.Length == 0) return;
        var former = nextObjectToClick;
        // Up to 11 draws look for an active object other than the former one. The last draw stands
        // whatever it is, so a scene with a single object is clicked again and again instead of
        // hanging here.
        for (int draw = 0; draw <= MostDraws; draw++)
        {
            nextObjectToClick = (Component)clickableObjects[random.Next(0, clickableObjects.Length)];
            if (nextObjectToClick != former && nextObjectToClick.SceneObject.ActiveInHierarchy) break;
        }
        state = State.MoveToObject;
    }
}
