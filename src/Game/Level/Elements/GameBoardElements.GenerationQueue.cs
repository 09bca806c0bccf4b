/*
 * Holds new views back until their source lets them out. AwaitGenerator puts a move into the
 * queue, GenerateElementsRoutine counts its delay on each pass, and AskGenerator then asks the
 * source until it is ready. SetOff hands the view to the movement queue as a fresh MoveData, so
 * the progress and flags of the wait don't carry over into the flight. The list and the set of
 * objects must change together, since IsBusy looks only at the set.
 */
using System.Collections;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Views that wait for their generators; then they fly as all others do.</summary>
public sealed partial class GameBoardElements
{
    private readonly List<MoveData> elementsToGenerate = [];

    /// <summary>Nothing else moves onto them.</summary>
    private readonly HashSet<SceneObject> elementsToGenerateObjects = [];

    private void AwaitGenerator(MoveData move, ElementView view, ElementView? source, bool sleeps = true)
    {
        (move.MovingObject, move.ElementView, move.StartObject) = (view.SceneObject, view, source?.SceneObject);
        move.Generator = source as Switcher.View.IGenerator;
        view.LookTo(move.To);
        if (view is CageElementView { ElementInCage: { } content } && content.IsAlive()) content.SceneObject.Active = true;
        if (sleeps) view.SceneObject.Active = false;
        if (source is ISpawning { Spawner: var spawner })
        {
            spawner.Expect(view);
            if (view is not IActivatedOnGenerationMovementFinished) spawner.Hide(view, GetZInFrontOfMask());
        }
        elementsToGenerate.Add(move);
        elementsToGenerateObjects.Add(view.SceneObject);
    }

    private IEnumerator GenerateElementsRoutine()
    {
        while (true)
        {
            for (int i = 0; i < elementsToGenerate.Count; i++)
            {
                var move = elementsToGenerate[i];
                // Progress counts the wait here and is raised after the test: from 0 with a Delay
                // of 0, the first pass only counts and the second asks.
                if (move.Progress > move.Delay) AskGenerator(move);
                move.Progress += Time.DeltaTime;
            }
            yield return null;
            // From the back, so that RemoveAt shifts no index still to be visited.
            for (int i = elementsToGenerate.Count - 1; i >= 0; i--)
                if (elementsToGenerate[i].IsDone) ForgetGeneration(i);
        }
    }

    private void AskGenerator(MoveData move)
    {
        // Whoever has left the board in the meantime holds nothing back.
        var source = move.StartObject is { } from ? spawnedElementViews.GetValueOrDefault(from) : null;
        var generator = source is null ? null : move.Generator;
        if (!move.WasStarted)
        {
            move.WasStarted = true;
            generator?.AwaitingGenerating();
            if (generator is IGeneratorWithZPositionSetter setter && setter.ShouldSetZPositionDuringSpawnAnimation())
                source!.SetZ(GetZInFrontOfMask());
        }
        // Without a generator the comparison sees null, not false, so a move whose source is gone
        // sets off at once. An unready generator is asked again on the next pass.
        if (move.IsDone || generator?.IsReadyToGenerate() == false) return;
        move.IsDone = true;
        SetOff(move);
        generator?.FinishedGenerating();
    }

    private void SetOff(MoveData move)
    {
        var view = move.ElementView!;
        // A view that wants to wake on landing is left as it is; Finish switches it on.
        if (view is not IActivatedOnGenerationMovementFinished sleeper || !sleeper.ShouldActivateOnGenerationMovementFinished())
            view.SceneObject.Active = true;
        SetPillowPositionToAnimate(new Movement(view.SceneObject, move.BoardPosition, move.From, move.To)
        {
            Partner = move.DestinationObject,
            WasGenerated = true,
            ClearTile = move.ClearTile,
            IntoCage = move.IntoCageElement,
            DestroyElement = move.Replacement,
            DestinationObjects = (move as BigElementMoveData)?.DestinationObjects,
        });
    }

    private void ForgetGeneration(int index)
    {
        elementsToGenerateObjects.Remove(elementsToGenerate[index].MovingObject!);
        elementsToGenerate.RemoveAt(index);
    }
}
