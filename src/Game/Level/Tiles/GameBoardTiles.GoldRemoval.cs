using System.Collections;
using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Gold that shrinks away. It is queued first; a record that isn't started yet is held back.</summary>
public sealed partial class GameBoardTiles
{
    private const float ShrinkSeconds = 0.2f;

    /// <summary>The last part of the way is too small to be seen.</summary>
    private const float GoneAt = 0.4f;

    private static readonly Vector3 Remnant = new(0.2f);

    private readonly Dictionary<Position, MoveData> goldTileToDelete = [];
    private readonly Dictionary<Position, MoveData> goldTileToDeleteOnSwappableUpdate = [];
    private readonly List<Position> deletedCells = [];
    private Routine? deleting;
    private Routine? deletingForSwappables;

    public bool HasSomethingToRemove => goldTileToDelete.Count > 0;

    public bool HasSomethingToRemoveOnSwappablesUpdate => goldTileToDeleteOnSwappableUpdate.Count > 0;

    /// <summary>Queues the gold of all cells where the board has none any more.</summary>
    public void ClearGoldTiles(Element?[,] goldTiles)
    {
        for (int y = 0; y < BoardHeight; y++)
            for (int x = 0; x < BoardWidth; x++)
                if (goldTiles[x, y] is { Type: ElementType.None }) QueueDeletion(goldTileToDelete, new Position(x, y), default, 0);
    }

    public void DeleteGoldTile(Position boardPosition, float delay) => QueueDeletion(goldTileToDelete, boardPosition, Remnant, delay);

    public void AddTileToRemoveAsync(Element element, Position position, bool onInit) =>
        QueueDeletion(goldTileToDeleteOnSwappableUpdate, position, default, 0);

    public void PreventFromDeletingGoldTiles(IReadOnlyCollection<ElementData> toKeep)
    {
        foreach (var element in toKeep) goldTileToDelete.Remove(element.Position);
    }

    /// <summary>The waiting deletion of a cell: its <see cref="MoveData.WasStarted"/> holds or releases it.</summary>
    public MoveData? GetTileDataToDelete(Position position) => goldTileToDelete.GetValueOrDefault(position);

    /// <param name="swappables">Those that wait for the movers instead.</param>
    public void DeleteAwaiting(bool swappables)
    {
        if (swappables) Start(ref deletingForSwappables, goldTileToDeleteOnSwappableUpdate);
        else Start(ref deleting, goldTileToDelete);

        // A second routine over the same queue would wait for what the first one has finished.
        void Start(ref Routine? routine, Dictionary<Position, MoveData> queue)
        {
            if (queue.Count > 0 && routine is not { IsDone: false }) routine = StartRoutine(AsyncDelete(queue));
        }
    }

    private void QueueDeletion(Dictionary<Position, MoveData> queue, Position cell, Vector3 targetScale, float delay)
    {
        if (cell == Position.INVALID || !GoldTiles[cell.x, cell.y].IsAlive() || queue.ContainsKey(cell)) return;
        queue.Add(cell, new MoveData
        {
            MovingObject = GoldTiles[cell.x, cell.y],
            BoardPosition = cell,
            FromScale = Vector3.One,
            ToScale = targetScale,
            WasStarted = true,
            Delay = delay,
            TimeNeeded = ShrinkSeconds,
        });
    }

    private IEnumerator AsyncDelete(Dictionary<Position, MoveData> queue)
    {
        while (queue.Count > 0)
        {
            foreach (var (cell, deletion) in queue)
                if (deletion.WasStarted && Shrink(deletion)) deletedCells.Add(cell);
            foreach (var cell in deletedCells) queue.Remove(cell);
            deletedCells.Clear();
            yield return null;
        }
    }

    /// <returns>Whether it is gone.</returns>
    private bool Shrink(MoveData deletion)
    {
        var (x, y) = (deletion.BoardPosition.x, deletion.BoardPosition.y);
        // Another one may have taken its place, or none.
        if (!deletion.MovingObject.IsAlive() || !ReferenceEquals(GoldTiles[x, y], deletion.MovingObject)) return true;
        if (deletion.Progress >= deletion.Delay)
        {
            float progress = TweenHelper.CalculateProgress(deletion.Progress - deletion.Delay, deletion.TimeNeeded);
            if (progress >= GoneAt)
            {
                TakeGoldAway(deletion.BoardPosition);
                return true;
            }
            deletion.MovingObject.Transform.LocalScale = TweenHelper.MoveTowards(
                deletion.FromScale, deletion.ToScale, progress, TweenHelper.Ease.OutCubic);
        }
        deletion.Progress += Time.DeltaTime;
        return false;
    }
}
