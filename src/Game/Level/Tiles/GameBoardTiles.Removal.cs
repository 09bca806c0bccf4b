using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Tiles that go: shrunk away, to a collector, or to the goals.</summary>
public sealed partial class GameBoardTiles
{
    private readonly List<MoveData> tilesToRemove = [];
    private readonly List<MoveData> tilesToRemoveHelper = [];
    private Routine? shrinking;

    /// <summary>The tile is destroyed where it lies.</summary>
    public void OnTileWillBeRemoved(int id)
    {
        if (GetElementView(id) is not { } view) return;
        if (view is CageElementView cage) cage.UnSetElementInCage();
        tilesToRemove.Add(new MoveData { MovingObject = view.SceneObject, ElementView = view });
        view.WillBeRemoved(RemovalType.Destroy);
    }

    /// <summary>Queues a flight; it sets off with <see cref="CollectingTilesToRemoveIsDone"/>.</summary>
    public void CollectToCollector(ElementType type, ElementColor color, SceneObject objectToCollect, ElementView collector) =>
        OnTileWillBeRemoved(GetTileId(objectToCollect));

    /// <summary>All tiles of this step are queued: they may go.</summary>
    public void CollectingTilesToRemoveIsDone()
    {
        if (tilesToRemove.Count > 0 && shrinking is not { IsDone: false })
            shrinking = StartRoutine(TweenHelper.ScaleToDeath(tilesToRemove, tilesToRemoveHelper, null, RemoveElementsFromHud));
    }

    /// <summary>A flight has landed on the goals.</summary>
    public void RemoveElementsFromHud(MoveData move) => RemoveTile(GetTileId(move.MovingObject));

    private void StartCollectorFlights()
    {
    }
}
