using System.Collections;
using System.Numerics;
using Noxa.Switcher.View;

namespace Noxa.Switcher;

/// <summary>
/// Shows in a tip what a hit brings about. The copy's own rules take the hit, and its view plays what they make of it as on the board: it
/// cracks, walks on, gives something, or goes.
/// </summary>
/// <param name="view">The copy.</param>
/// <param name="isGold">Gold reaches it; else a match beside it does.</param>
/// <param name="cell">The size of a cell where the copy stands.</param>
internal sealed class TipActor(ElementView view, bool isGold, float cell)
{
    private const float MostSeconds = 3, ShrinkSeconds = 0.15f, GiftSeconds = 0.35f;
    private const int FramesToReact = 4;

    /// <summary>Shows another copy where the scene has its gifts or its element.</summary>
    public required Func<string, ElementType, ElementColor, ElementView?> Show { get; init; }

    /// <summary>It has gone, or gone on: the scene begins anew with another copy.</summary>
    public bool IsOver { get; private set; }

    private Element Element => view.BaseElement;

    private IStateGenerator? Giver => Element is IStateGenerator { Generation.Ready: true } generator ? generator : null;

    private IReplaceable? Successor => Element is IReplaceable former && former.ShouldReplace() ? former : null;

    private bool IsShowing =>
        view.IsUpdating || view is AnimatedElementView { Body.LastState: { IsPlaying: true, Times: 1, Name: not "idle" } };

    /// <summary>
    /// In cells; nothing for who stays, or is caught. Who goes anywhere goes where the scene has room, and the scene of who can only go one
    /// way has room there.
    /// </summary>
    private Vector2 Way => Element switch
    {
        ISwappable walker when walker.ShouldSwap() => Element.CanBeRemoved() ? default : walker.GetDirection().ToWay(),
        IMovable mover when mover.ShouldMove() => isGold ? -Vector2.UnitX : Vector2.UnitX,
        _ => default,
    };

    public IEnumerator TakeHit()
    {
        Hit();
        for (int frame = 0; frame < FramesToReact && !IsShowing; frame++) yield return NextFrame();
        if (!IsShowing && Giver is null && Successor is null && Way == default && !Element.CanBeRemoved()) view.ActivateByTip();
        yield return Watch(() => !IsShowing);
        if (Giver is { } giver && view is ISpawning { Spawner: var spawner }) yield return HandOut(giver.Generation, spawner);
        if (Way is var way && way != default) yield return Move(way);
        else if (Successor is null && !Element.CanBeRemoved()) yield break;
        else yield return Go();
    }

    private void Hit()
    {
        Element.PlayerMoved();
        Element.NewCollectionStep();
        if (isGold)
        {
            Element.GoldTileCreated();
            view.GoldTileCreated();
        }
        else
        {
            Element.NeighbouringCombinationsMatched(1, 1);
            Element.NeighbourMatched([Element.Create(ElementType.Pillow, Element.Color)]);
        }
        (view as ILateUpdate)?.ElementLateUpdate();
    }

    private IEnumerator HandOut(GenerationState generation, Spawner spawner)
    {
        spawner.Cue();
        spawner.Request();
        yield return Watch(() => spawner.IsReleasing);
        var gift = Show("gift", generation.Type, generation.Color);
        generation.Completed();
        spawner.Finish();
        IsOver = true;
        if (gift is null) yield break;
        // It gets its place with the next picture.
        gift.SceneObject.Active = false;
        yield return NextFrame();
        gift.SceneObject.Active = true;
        var (start, end) = (view.Transform.Position, gift.Transform.Position);
        for (float elapsed = 0; elapsed < GiftSeconds && gift.IsAlive(); elapsed += Time.DeltaTime)
        {
            gift.Transform.Position = Vector3.Lerp(start, end, TweenHelper.EaseOutSine(elapsed / GiftSeconds)) with { Z = end.Z };
            yield return NextFrame();
        }
        if (gift.IsAlive()) gift.Transform.Position = end;
        yield return Watch(() => !IsShowing);
    }

    private IEnumerator Move(Vector2 way)
    {
        var (start, end) = (view.Transform.LocalPosition, new Vector3(way * BoardSpace.CellWidth, 0));
        float size = cell / BoardSpace.CellWidth;
        view.SetMovementTarget(start + end);
        view.AwaitingMove();
        yield return Watch(view.IsReadyToAnimateMovement);
        float seconds = view.GetMovementTimeNeeded(100 * BoardSpace.CellWidth);
        view.MovementStarted();
        for (float elapsed = 0; elapsed < seconds; elapsed += Time.DeltaTime)
        {
            var place = view.GetMovementPosition(default, end, elapsed / seconds);
            // A leap as high as on the board would leave the scene.
            if (way.Y == 0) place.Y /= 1 + Math.Abs(place.Y) * 2 / BoardSpace.CellHeight;
            view.Transform.LocalPosition = start + size * place;
            yield return NextFrame();
        }
        view.Transform.LocalPosition = start + size * end;
        view.MovementIsFinished();
        yield return Watch(() => !IsShowing);
        IsOver = true;
    }

    private IEnumerator Go()
    {
        view.IsCurrentlyCollected = true;
        view.WillBeRemoved(RemovalType.Destroy);
        yield return Watch(() => view.IsReadyToRemove() && !view.IsUpdating);
        view.Vanishing();
        var size = view.Transform.LocalScale;
        for (float elapsed = 0; elapsed < ShrinkSeconds && view.ShouldScaleToDeathOnRemoval(); elapsed += Time.DeltaTime)
        {
            view.Transform.LocalScale = size * (1 - elapsed / ShrinkSeconds);
            yield return NextFrame();
        }
        view.SceneObject.Active = false;
        if (Successor is { } former) Show("holder", former.GetReplacementType(), former.GetReplacementColor());
        IsOver = true;
    }

    /// <summary>No scene waits for ever: a copy has no board that would send it the rest.</summary>
    private IEnumerator Watch(Func<bool> isDone)
    {
        for (float elapsed = 0; !isDone() && elapsed < MostSeconds; elapsed += Time.DeltaTime) yield return NextFrame();
    }

    private object? NextFrame()
    {
        view.UpdateElement(isOnBoard: true);
        return null;
    }
}
