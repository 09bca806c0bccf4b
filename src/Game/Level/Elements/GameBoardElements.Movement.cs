using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Swaps, moves and the flights of generated pieces: each view has a list of its own and plays it one by one.</summary>
public sealed partial class GameBoardElements
{
    private readonly Dictionary<SceneObject, List<MoveData>> elementsToMove = [];
    private readonly List<Position> swappingElements = [];
    private readonly List<MoveData> specialMovingElements = [];

    public void OnElementMoved(
        Element element, Position from, Position to, Element? intoCage, Element? fromCage, Element? toDestroy, Position? clearTile,
        bool destroySelf, bool destroyTargetAfterMove)
    {
        if (GetPillowForId(element.Id) is not { } pillow) return;
        SetPillowPositionToAnimate(new Movement(pillow, to, BoardCoordinateTo3DPosition(from), BoardCoordinateTo3DPosition(to))
        {
            ClearTile = clearTile,
            IntoCage = ViewOfCage(intoCage),
            FromCage = ViewOfCage(fromCage),
            // What is rolled over is announced in the cage's place, too.
            DestroyElement = toDestroy ?? (intoCage is CageElement ? null : intoCage),
            DestroySelf = destroySelf,
            DestroyTargetAfterMove = destroyTargetAfterMove,
        });
    }

    /// <summary>One half of a swap: the board tells of both.</summary>
    public void OnPillowSwapped(
        Position from, Position to, Element? element, Element? swapElement, Element? toCage, Position? clearTile, bool useSwapAnim)
    {
        if (element is null || element.Type == ElementType.None || GetPillowForId(element.Id) is not { } pillow) return;
        var partner = swapElement is null ? null : GetElementView(swapElement.Id);
        SetPillowPositionToAnimate(new Movement(pillow, from, BoardCoordinateTo3DPosition(from), BoardCoordinateTo3DPosition(to))
        {
            IsSwap = true,
            Partner = partner is { IsCurrentlyCollected: false } ? partner.SceneObject : null,
            ClearTile = clearTile,
            IntoCage = ViewOfCage(toCage),
            UseSwapAnimation = useSwapAnim,
        });
    }

    /// <summary>Queues a move of a view. It starts from wherever the view stands by then.</summary>
    public void SetPillowPositionToAnimate(in Movement wanted)
    {
        var view = spawnedElementViews[wanted.MovingObject];
        var move = wanted.DestinationObjects is { } landed ? new BigElementMoveData { DestinationObjects = landed } : new MoveData();
        move.MovingObject = wanted.MovingObject;
        move.DestinationObject = wanted.Partner;
        move.ElementView = view;
        move.From = move.Current = wanted.From;
        move.To = wanted.To;
        move.BoardPosition = wanted.BoardPosition;
        move.IsSwap = wanted.IsSwap;
        move.WasGenerated = wanted.WasGenerated;
        move.ClearTile = wanted.ClearTile;
        move.IntoCageElement = wanted.IntoCage;
        move.FromCageElement = wanted.FromCage;
        move.DestroySelfAfterMove = wanted.DestroySelf;
        move.DestroyTargetAfterMove = wanted.DestroyTargetAfterMove;
        move.OnMovementCompleted = wanted.OnMovementCompleted;
        move.IsCageJump = view is Switcher.View.ICageJumping;
        move.TimeNeeded = wanted.Time ?? (wanted.WasGenerated ? view.GetSpawnTimeNeeded(move.Distance) : 0);
        if (wanted.IsSwap) swappingElements.Add(wanted.BoardPosition);
        if (wanted is { IsSwap: true, UseSwapAnimation: true })
            move.SwapAnimationObject = SwapAnimation.Show(RootTransform, wanted.From, wanted.To);
        DestroyBesideMove(wanted, move);
        QueueMove(move);
    }

    private void QueueMove(MoveData move)
    {
        if (!elementsToMove.TryGetValue(move.MovingObject!, out var moves)) elementsToMove[move.MovingObject!] = moves = [];
        moves.Add(move);
    }

    private CageElementView? ViewOfCage(Element? cage) => cage is null ? null : GetElementView(cage.Id) as CageElementView;

    /// <summary>What a queued move needs to know; everything but the way may be left out.</summary>
    /// <param name="MovingObject">The view's object.</param>
    /// <param name="BoardPosition">The cell that the move is about.</param>
    public readonly record struct Movement(SceneObject MovingObject, Position BoardPosition, Vector3 From, Vector3 To)
    {
        public bool IsSwap { get; init; }

        /// <summary>Who comes the other way, or whom the move lands on.</summary>
        public SceneObject? Partner { get; init; }

        /// <summary>In seconds; null lets the view decide.</summary>
        public float? Time { get; init; }

        public bool WasGenerated { get; init; }

        public Position? ClearTile { get; init; }

        public CageElementView? IntoCage { get; init; }

        public CageElementView? FromCage { get; init; }

        /// <summary>Goes as the move starts, or as it ends with <see cref="DestroyTargetAfterMove"/>.</summary>
        public Element? DestroyElement { get; init; }

        public bool DestroySelf { get; init; }

        public bool DestroyTargetAfterMove { get; init; }

        /// <summary>All that a big element lands on.</summary>
        public List<SceneObject>? DestinationObjects { get; init; }

        public System.Action? OnMovementCompleted { get; init; }

        public bool UseSwapAnimation { get; init; }
    }
}
