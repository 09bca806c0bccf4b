/*
 * Brings newly made elements onto the board. Each handler creates the view through Show, sets it
 * at its starting place, describes its flight in a MoveData and passes that to AwaitGenerator
 * together with the generator's view. What already occupies the target is entered in the move
 * either as something to replace or as something to land on. OnMoveCreated is the exception: it
 * swaps a piece on the spot, without a flight.
 */
using System.Collections;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>New elements come out of generators. Each waits hidden at its generator until that is ready, then flies to its cell.</summary>
public sealed partial class GameBoardElements
{
    private const float SecondsBetweenCells = 0.33f;

    private static readonly ElementKey SpawnSparkle = new(ElementType.SpawnParticle, ElementColor.None);

    public void OnElementGenerated(
        Position from, Position to, Element generator, Element generated, Element? landed, bool destroyBeforeLanding)
    {
        if (Show(generated, to, comesFlying: true) is not { } view) return;
        var (start, end) = (BoardCoordinateTo3DPosition(from), BoardCoordinateTo3DPosition(to));
        // The view waits at this offset place, while the flight normally counts from the bare
        // cell.
        var place = start + view.GetSpawnStartOffset();
        var source = GetElementView(generator.Id);
        if (source is IGeneratorWithSpawnOffset offset)
        {
            place += offset.GetGeneratorSpawnOffset();
            // Such a generator makes the flight itself begin at the offset place. If the element
            // also stays in the generator's cell, it ends there too, so that it does not slide
            // back to the middle of the cell.
            if (source is IGeneratorWithSpawnOffsetForcingMoveDataUpdata)
            {
                start = place;
                if (from == to) end = place;
            }
        }
        view.Transform.LocalPosition = place;
        var move = new MoveData { BoardPosition = from, From = start, To = end + view.GetSpawnEndOffset() };
        SetLanding(move, landed, destroyBeforeLanding);
        if (generated.IsDestroyingGoldTileOnGeneration()) move.ClearTile = to;
        AwaitGenerator(move, view, source);
    }

    public void OnBigElementGenerated(
        Position from, Position to, Element generator, BigElement generated, List<Element> landed, bool destroyBeforeLanding)
    {
        if (Show(generated, to) is not { } view) return;
        var start = BoardCoordinateTo3DPosition(from);
        view.Transform.LocalPosition = start + view.GetSpawnStartOffset();
        var move = new BigElementMoveData
        {
            BoardPosition = from,
            From = start,
            To = BoardCoordinateTo3DPosition(to) + view.GetSpawnEndOffset() + CalculateBigElementOffset(generated),
        };
        // A big element can cover several pieces; those without a view drop out of the list.
        var covered = landed.Select(element => GetPillowForId(element.Id)).OfType<SceneObject>().ToList();
        // Either the covered elements are marked for destruction on the move, or their objects
        // travel along as destinations; never both.
        if (destroyBeforeLanding) elementsToDestroyOnMove.UnionWith(landed);
        else move.DestinationObjects = covered;
        if (generated.IsDestroyingGoldTileOnGeneration()) move.ClearTile = to;
        AwaitGenerator(move, view, GetElementView(generator.Id));
    }

    /// <summary>The generator itself flies on; what it made stays in its old cell.</summary>
    public void OnElementGeneratedByMove(Position from, Position moveTo, Element generator, Element generated, Element? generatorLanded)
    {
        if (GetElementView(generator.Id) is not { } view) return;
        // A generator that is a cage loses its content before the new element is shown in the cell
        // it leaves.
        if (view is CageElementView { ElementInCage: { } content } && content.IsAlive()) RemovePillow(content.SceneObject);
        Show(generated, from);
        var start = BoardCoordinateTo3DPosition(from);
        view.Transform.LocalPosition = start + view.GetSpawnStartOffset();
        var move = new MoveData { BoardPosition = from, From = start, To = BoardCoordinateTo3DPosition(moveTo) + view.GetSpawnEndOffset() };
        SetLanding(move, generatorLanded, destroyBeforeLanding: false);
        if (generated.IsDestroyingGoldTileOnGeneration()) move.ClearTile = moveTo;
        // The generator is both the view that flies and the one that is waited for.
        AwaitGenerator(move, view, view, sleeps: false);
    }

    /// <summary>A whole line at once: it grows outwards from the cell that is nearest to the generator.</summary>
    public void OnElementsGenerated(
        Position from, List<Position> positions, List<Element> elements, List<Element> landingElements, Element generator)
    {
        if (elements.Count == 0 || GetElementView(generator.Id) is not { } source) return;
        // On a tie the earlier index stays, as only a strictly smaller distance replaces it.
        int nearest = 0;
        for (int i = 1; i < positions.Count; i++)
            if (Position.Distance(positions[i], from) < Position.Distance(positions[nearest], from)) nearest = i;
        // With five cells and the nearest at index 2, the order is 2, 3, 1, 4, 0. The loop runs on
        // past both ends, and the range check in GenerateInLine drops those indexes.
        GenerateInLine(nearest);
        for (int step = 1; step < elements.Count; step++)
        {
            GenerateInLine(nearest + step);
            GenerateInLine(nearest - step);
        }

        void GenerateInLine(int index)
        {
            // The index is used for elements, positions and landingElements alike, so the three
            // lists must run parallel.
            if (index < 0 || index >= elements.Count || Show(elements[index], positions[index], comesFlying: true) is not { } view) return;
            var start = source.Transform.LocalPosition;
            view.Transform.LocalPosition = start + ((source as IGeneratorWithSpawnOffset)?.GetGeneratorSpawnOffset() ?? default);
            // Only an ILineGeneratorWithDelay staggers the line: a spawn delay of 0.5 s and a
            // distance of 3 cells give 0.5 + 3 * 0.33 = 1.49 s. With other generators the whole
            // line has no delay.
            var move = new MoveData
            {
                BoardPosition = positions[index],
                From = start,
                To = BoardCoordinateTo3DPosition(positions[index]),
                DestinationObject = GetPillowForId(landingElements[index].Id),
                Delay = source is ILineGeneratorWithDelay line
                    ? line.GetSpawnDelay() + CellsFromGenerator(positions[index], from, generator) * SecondsBetweenCells
                    : 0,
            };
            if (elements[index].IsDestroyingGoldTileOnGeneration()) move.ClearTile = positions[index];
            bool sleeps = view is IActivatedOnGenerationMovementFinished;
            if (index > nearest) view.MovementStarted();
            AwaitGenerator(move, view, source, sleeps);
        }
    }

    /// <summary>A cage makes something new inside itself.</summary>
    public void OnPillowGeneratedInCage(Element newElement, Element? previouslyInCage, CageElement cage, Position position, bool onInit)
    {
        if (Show(newElement, position, comesFlying: true) is not { } view) return;
        var source = GetElementView(cage.Id);
        var cell = BoardCoordinateTo3DPosition(position);
        view.Transform.LocalPosition = cell + view.GetSpawnStartOffset()
            + ((source as IGeneratorWithSpawnOffset)?.GetGeneratorSpawnOffset() ?? default);
        // The flight begins and ends in the same cell, apart from the offsets. The former content
        // goes along as Replacement and the cage as the place to enter; IntoCageElement is null if
        // the source is not a cage view.
        var move = new MoveData
        {
            BoardPosition = position,
            From = cell,
            To = cell + view.GetSpawnEndOffset(),
            Replacement = previouslyInCage,
            IntoCageElement = source as CageElementView,
        };
        AwaitGenerator(move, view, source);
        // Comes last, so that an entry made for this view by the calls above is dropped as well.
        elementsToGenerateObjects.Remove(view.SceneObject);
    }

    /// <summary>The player had no move left: one piece turns into another.</summary>
    public void OnMoveCreated(ElementData data, Element element)
    {
        // While a board is laid out, it changes pieces that nobody has seen yet.
        if (GetPillowForId(data.Id) is not { } former) return;
        // The former piece goes first, so the cell does not show two. The sparkle is optional:
        // without one in the pool the exchange has still taken place.
        RemovePillow(former);
        OnPillowAdded(element, data.Position, spawnImmediate: true);
        if (ElementsPool.Get(SpawnSparkle) is not { } sparkle) return;
        sparkle.Transform.SetParent(RootTransform, keepWorldPlace: false);
        sparkle.Transform.LocalPosition = BoardCoordinateTo3DPosition(data.Position);
        StartRoutine(ReturnWhenDone(sparkle));
    }

    /// <summary>In cells along the columns and rows, from the nearest cell of a big generator.</summary>
    private static int CellsFromGenerator(Position cell, Position generatorCell, Element generator)
    {
        // An element without a shape is measured from its single cell. A 2 by 2 generator at (3,
        // 3) also fills (4, 3), so the cell (6, 3) is 2 away, not 3. The shape needs at least one
        // filled cell, or the result is int.MaxValue.
        if ((generator as BigElement)?.GetShape() is not { } shape) return Position.Difference(cell, generatorCell);
        int nearest = int.MaxValue;
        for (int x = 0; x < shape.GetLength(0); x++)
            for (int y = 0; y < shape.GetLength(1); y++)
                if (shape[x, y]) nearest = Math.Min(nearest, Position.Difference(cell, generatorCell + new Position(x, y)));
        return nearest;
    }

    private IEnumerator ReturnWhenDone(ElementView effect)
    {
        // At least one frame passes before the effect is asked, so one that has only just been
        // placed is not returned at once.
        do yield return null;
        while (!effect.IsReadyToRemove());
        ElementsPool.Retrive(effect.GetPoolKey(), effect);
    }

    private ElementView? Show(Element element, Position position, bool comesFlying = false)
    {
        // Callers must expect null, which means that no view is registered for the element after
        // Add.
        Add(element, position, spawnImmediate: true, comesFlying);
        return GetElementView(element.Id);
    }

    /// <summary>What stands in the cell goes when the new view sets off, or when it lands.</summary>
    private void SetLanding(MoveData move, Element? landed, bool destroyBeforeLanding)
    {
        // An empty cell needs no entry. A view that is already being collected is not made a
        // destination, since it leaves by its own flight.
        if (landed is null) return;
        if (destroyBeforeLanding) move.Replacement = landed;
        else if (GetElementView(landed.Id) is { IsCurrentlyCollected: false } view) move.DestinationObject = view.SceneObject;
    }
}
