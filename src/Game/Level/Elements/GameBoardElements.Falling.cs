using System.Numerics;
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

    /// <summary>In cells: a fall gathers speed over its first one, which leaves it so far behind until it lands.</summary>
    private const float FullLag = 0.5f;

    private const float SecondsToLand = 0.04f;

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
        var view = spawnedElementViews[pillow];
        // What comes in from above is drawn higher than it is, and stays behind the edge until that is over.
        float depth = from.y < 0 || pillow.Transform.LocalPosition.Z > BoardSpace.EdgeDepth ? BoardSpace.DepthBehind : 0;
        var fall = new MoveData
        {
            MovingObject = pillow,
            ElementView = view,
            DestinationObject = intoCage is null ? null : GetPillowForId(intoCage.Id),
            StartObject = fromCage is null ? null : GetPillowForId(fromCage.Id),
            From = BoardCoordinateTo3DPosition(from) with { Z = depth },
            To = BoardCoordinateTo3DPosition(to) with { Z = to.y == 0 ? depth : 0 },
            LagBefore = from.y < 0 ? LagAhead(to) : view.Lag,
            ClearTile = clearTile,
            Progress = overtime.Frame == Time.FrameCount ? overtime.Seconds : 0,
        };
        fall.TimeNeeded = Math.Max(fall.Distance * ElementView.MovementSpeed - FallHeadStart, ShortestFall);
        MovingPillows.Add(fall);
        Rouse(pillow)?.SetBool(Falling, true);
        PillowsDoneMoving.Remove(pillow);
        PillowsFinishingFalling.Remove(pillow);
    }

    /// <summary>A newcomer is as fast as whoever makes room for it.</summary>
    private Vector2 LagAhead(Position cell)
    {
        var place = BoardCoordinateTo3DPosition(cell).AsVector2();
        for (int i = MovingPillows.Count - 1; i >= 0; i--)
            if (MovingPillows[i].From.AsVector2() == place) return new Vector2(0, MovingPillows[i].LagBefore.Y);
        return default;
    }

    /// <summary>From its place back along its way, which may have come round a corner.</summary>
    private static Vector2 LagAt(MoveData fall, float progress)
    {
        var way = (fall.To - fall.From).AsVector2();
        float before = fall.LagBefore.Y / BoardSpace.CellHeight, lag = float.Lerp(before, FullLag, Ease.Out.At(progress));
        // Who was at rest has no former way, even where rounding seems to leave it on one.
        return progress >= lag || before == 0 ? -lag * way : fall.LagBefore * ((lag - progress) / before) - progress * way;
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
            fall.ElementView!.LagBehind(LagAt(fall, progress));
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
            if (AnimatorOf(pillow) is not { } animator)
            {
                Land(pillow, atOnce: true);
                continue;
            }
            animator.SetBool(Falling, false);
            TellContent(pillow, falls: false);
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
        TellContent(fall.MovingObject!, falls: true);
        if (fall.StartObject is { } left && GetCage(left) is { } former) former.UnSetElementInCage();
        if (fall.DestinationObject is not { } entered || GetCage(entered) is not { } cage) return;
        AnimatorOf(fall.MovingObject!)?.SetBool(Falling, false);
        cage.SetElementInCage(fall.ElementView);
    }

    /// <summary>Who is carried falls and lands like who carries it.</summary>
    private void TellContent(SceneObject pillow, bool falls)
    {
        if (GetCage(pillow)?.ElementInCage is { } content && content.Transform.Parent == pillow.Transform)
            Rouse(content.SceneObject)?.SetBool(Falling, falls);
    }

    /// <summary>Once a frame: whoever has touched down is at rest.</summary>
    private void FinishFalls()
    {
        for (int i = PillowsFinishingFalling.Count - 1; i >= 0; i--)
        {
            var pillow = PillowsFinishingFalling[i];
            bool isLanding = AnimatorOf(pillow)?.CurrentState?.Name is Falling or EndFall;
            Land(pillow, atOnce: !isLanding);
            if (!isLanding) PillowsFinishingFalling.RemoveAt(i);
        }
        ReturnFinishedFeathers();
    }

    /// <summary>It is drawn closer and closer to its place, and before the edge once it is there.</summary>
    private void Land(SceneObject pillow, bool atOnce)
    {
        var view = spawnedElementViews[pillow];
        float lag = view.Lag.Y / BoardSpace.CellHeight;
        bool hasJustArrived = overtime.Frame == Time.FrameCount && lag > 0.99f * FullLag;
        float left = lag - FullLag * (hasJustArrived ? overtime.Seconds : Time.SmoothDeltaTime) / SecondsToLand;
        view.LagBehind(atOnce || left <= 0 ? default : view.Lag * (left / lag));
        if (view.Lag == default && pillow.Transform.LocalPosition.Z > BoardSpace.EdgeDepth)
            pillow.Transform.LocalPosition = pillow.Transform.LocalPosition with { Z = 0 };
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
