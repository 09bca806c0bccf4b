using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Pieces that fall cell by cell: falling, arrived, landing, at rest.</summary>
public sealed partial class GameBoardElements
{
    private const string Falling = "Falling";
    private const string EndFall = "EndFall";
    private const float FallHeadStart = 0.025f;
    private const float ShortestFall = 0.04f;

    private readonly List<MoveData> MovingPillows = [];
    private readonly List<SceneObject> PillowsDoneMoving = [];
    private readonly List<SceneObject> PillowsFinishingFalling = [];

    /// <summary>Who falls on goes on from here instead of resting until the next frame.</summary>
    private (int Frame, float Seconds) overtime;

    public void OnPillowFall(
        Element element, Position from, Position to, Element? intoCage, Element? fromCage, Element? toDestroy, Position? clearTile,
        bool destroySelf, bool destroyTargetAfterMove)
    {
        if (GetPillowForId(element.Id) is not { } pillow) return;
        var fall = new MoveData
        {
            MovingObject = pillow,
            ElementView = spawnedElementViews[pillow],
            DestinationObject = intoCage is null ? null : GetPillowForId(intoCage.Id),
            StartObject = fromCage is null ? null : GetPillowForId(fromCage.Id),
            From = BoardCoordinateTo3DPosition(from) with { Z = from.y < 0 ? BoardSpace.DepthBehind : 0 },
            To = BoardCoordinateTo3DPosition(to),
            ClearTile = clearTile,
            Progress = overtime.Frame == Time.FrameCount ? overtime.Seconds : 0,
        };
        fall.TimeNeeded = Math.Max(fall.Distance * ElementView.MovementSpeed - FallHeadStart, ShortestFall);
        MovingPillows.Add(fall);
        Rouse(pillow)?.SetBool(Falling, true);
        PillowsDoneMoving.Remove(pillow);
    }

    /// <returns>How many still fall.</returns>
    public int MovePillows(float deltaTime)
    {
        for (int i = 0; i < MovingPillows.Count;)
        {
            var fall = MovingPillows[i];
            var transform = fall.MovingObject!.Transform;
            float progress = TweenHelper.CalculateProgress(fall.Progress, fall.TimeNeeded);
            fall.Progress += deltaTime;
            if (!fall.WasStarted)
            {
                if (fall.Progress <= fall.Delay)
                {
                    i++;
                    continue;
                }
                StartFall(fall);
            }
            if (progress < 1)
            {
                var place = TweenHelper.MoveTowards(fall.From, fall.To, progress, TweenHelper.Ease.Linear);
                transform.LocalPosition = place with { Z = fall.From.Z };
                i++;
                continue;
            }
            transform.LocalPosition = fall.To;
            MovingPillows.RemoveAt(i);
            fall.ElementView!.FallingFinished();
            overtime = (Time.FrameCount, fall.Progress - deltaTime - fall.TimeNeeded);
            PillowsDoneMoving.Add(fall.MovingObject);
            if (fall.DestinationObject is not null && fall.ElementView.BaseElement.Type == ElementType.None) Swallow(fall);
        }
        return MovingPillows.Count;
    }

    /// <summary>Arrived pieces touch down; the board waits for that.</summary>
    public void HandleDoneMovingPillows()
    {
        for (int i = PillowsDoneMoving.Count - 1; i >= 0; i--)
        {
            var pillow = PillowsDoneMoving[i];
            PillowsDoneMoving.RemoveAt(i);
            // Without an animator it has landed already.
            if (AnimatorOf(pillow) is not { } animator) continue;
            animator.SetBool(Falling, false);
            SoundController.Say(Assets.Sounds.PieceLand);
            if (!PillowsFinishingFalling.Contains(pillow)) PillowsFinishingFalling.Add(pillow);
        }
    }

    /// <summary>Some cages use up what falls into them.</summary>
    private void Swallow(MoveData fall)
    {
        QueueRemoval(fall.ElementView!, new MoveData { Type = ElementType.NotCollectable });
        CollectingPillowsToRemoveIsDone();
    }

    private void StartFall(MoveData fall)
    {
        fall.Progress -= fall.Delay;
        fall.ElementView!.FallingStarted(fall.TimeNeeded);
        fall.WasStarted = true;
        if (fall.StartObject is { } left && GetCage(left) is { } former) former.UnSetElementInCage();
        if (fall.DestinationObject is not { } entered || GetCage(entered) is not { } cage) return;
        AnimatorOf(fall.MovingObject!)?.SetBool(Falling, false);
        cage.SetElementInCage(fall.ElementView);
    }

    /// <summary>Once a frame: whoever has touched down is at rest.</summary>
    private void FinishFalls()
    {
        for (int i = PillowsFinishingFalling.Count - 1; i >= 0; i--)
            if (AnimatorOf(PillowsFinishingFalling[i]) is not { } animator || animator.CurrentState?.Name is not (Falling or EndFall))
                PillowsFinishingFalling.RemoveAt(i);
        ReturnFinishedFeathers();
    }

    private void ForgetFalls(SceneObject pillow)
    {
        RemoveAllOf(pillow, MovingPillows);
        PillowsDoneMoving.Remove(pillow);
        PillowsFinishingFalling.Remove(pillow);
    }

    private static void RemoveAllOf(SceneObject pillow, List<MoveData> moves)
    {
        for (int i = moves.Count - 1; i >= 0; i--)
            if (ReferenceEquals(moves[i].MovingObject, pillow)) moves.RemoveAt(i);
    }

    private CageElementView? GetCage(SceneObject pillow) => spawnedElementViews.GetValueOrDefault(pillow) as CageElementView;

    /// <summary>A shake may have left the animator faster than the others.</summary>
    private Animator? Rouse(SceneObject pillow)
    {
        if (AnimatorOf(pillow) is not { } animator) return null;
        (animator.Enabled, animator.Speed) = (true, 1);
        return animator;
    }

    /// <summary>None for a view that has none or sleeps.</summary>
    private Animator? AnimatorOf(SceneObject pillow) =>
        PillowAnimators.TryGetValue(pillow, out var animator) && pillow.ActiveInHierarchy ? animator : null;
}
