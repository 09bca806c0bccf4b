/*
 * Keeps a generated tile hidden until its generator lets it appear. OnTileGenerated spawns the
 * tile, switches it off and queues a record; the endless routine begun by StartTileGeneration ages
 * the records and hands the due ones to AskGenerator each frame. AskGenerator reveals the tile at
 * its target, then takes away the floor and the gold it covers. A record still counts in
 * HasSomethingToGenerate until the frame after its reveal.
 */
using System.Collections;
using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Tiles that generators lay: each stays hidden until its generator is ready, and lies there at once.</summary>
public sealed partial class GameBoardTiles
{
    private readonly List<MoveData> elementsToGenerate = [];

    public bool HasSomethingToGenerate => elementsToGenerate.Count > 0;

    public void OnTileGenerated(
        Position from, Position to, Vector3 fromPoint, Vector3 toPoint, Element generator, Element generated, ElementView? generatorView)
    {
        SpawnTile(new ElementData(generated, to), generated);
        if (GetElementView(generated.Id) is not { } view) return;
        view.SceneObject.Active = false;
        (generatorView as ISpawning)?.Spawner.Expect(view);
        elementsToGenerate.Add(new MoveData
        {
            MovingObject = view.SceneObject,
            ElementView = view,
            StartObject = generatorView?.SceneObject,
            Generator = generatorView as Switcher.View.IGenerator,
            BoardPosition = to,
            From = fromPoint,
            To = toPoint,
        });
    }

    /// <summary>
    /// One call is enough, as the routine never ends; a second would age each record twice per
    /// frame.
    /// </summary>
    private void StartTileGeneration() => StartRoutine(GenerateElementsRoutine());

    private IEnumerator GenerateElementsRoutine()
    {
        while (true)
        {
            foreach (var move in elementsToGenerate)
            {
                if (move.Progress > move.Delay) AskGenerator(move);
                move.Progress += Time.DeltaTime;
            }
            yield return null;
            // Finished records leave here because a list can't change during its foreach; going
            // backwards keeps the remaining indices valid.
            for (int i = elementsToGenerate.Count - 1; i >= 0; i--)
                if (elementsToGenerate[i].IsDone) elementsToGenerate.RemoveAt(i);
        }
    }

    private void AskGenerator(MoveData move)
    {
        var generator = move.StartObject.IsAlive() ? move.Generator : null;
        if (!move.WasStarted)
        {
            move.WasStarted = true;
            if (generator is Switcher.View.ITileGenerator layer)
            {
                if (layer is IGeneratorWithZPositionSetter and ElementView view) view.SetZ(GetZInFrontOfMask());
                layer.Generated(move.To);
            }
            generator?.AwaitingGenerating();
        }
        // Without a living generator the call yields null, which isn't equal to false, so the tile
        // appears without waiting.
        if (move.IsDone || generator?.IsReadyToGenerate() == false) return;
        move.IsDone = true;
        // The tile must stand at its target first, since TakeCoveredAway finds the old floor by
        // equal X and Y.
        move.MovingObject!.Transform.LocalPosition = move.To;
        move.MovingObject.Active = true;
        TakeCoveredAway(move.ElementView!);
        TakeGoldAway(move.BoardPosition);
        generator?.FinishedGenerating();
    }

    /// <summary>The rules lay a new floor over an old one without a word about the old one.</summary>
    private void TakeCoveredAway(ElementView laid)
    {
        foreach (var (tile, view) in SceneObjectToElementView)
        {
            if (view == laid || !tile.Active || view is not { BaseElement: not null, IsLeaving: false }) continue;
            if ((tile.Transform.LocalPosition - laid.Transform.LocalPosition) is not { X: 0, Y: 0 }) continue;
            // Returning at once ends the enumeration after a removal, so one covered tile goes at
            // most.
            RemoveTile(view.BaseElement.Id);
            return;
        }
    }
}
