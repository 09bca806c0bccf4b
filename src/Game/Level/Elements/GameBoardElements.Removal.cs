using System.Collections;
using Noxa.Switcher;
using Noxa.Switcher.View;
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa;

/// <summary>Views that go where they stand. Whoever flies off is told in the files of the flights.</summary>
public sealed partial class GameBoardElements
{
    private readonly List<MoveData> pillowsToRemove = [];
    private readonly List<MoveData> pillowsReadyToRemove = [];
    private readonly List<MoveData> pillowsToScale = [];
    private readonly List<MoveData> pillowsToScaleRemove = [];

    // One routine for each list: a second one would remove its views twice.
    private Routine? removing;
    private Routine? shrinking;

    /// <summary>A step was announced: its views learn that they are on their way out.</summary>
    public void HandleNewCollectedElements(GameBoardStepData stepData)
    {
        var gold = stepData.GetEditable(CollectionType.Gold);
        foreach (var element in gold) MarkCollected(element);
        foreach (var element in stepData.Get(CollectionType.Matched))
        {
            MarkCollected(element);
            gold.Remove(element);
        }
        foreach (var element in stepData.Get(CollectionType.Other))
        {
            if (GetElementView(element.Id) is { BaseElement: IMatchable } view) view.WillBeMatched();
            MarkCollected(element);
        }
    }

    public void OpenPillowEyes(SceneObject? pillow) => FindFace(pillow)?.OpenEyes();

    public void ClosePillowEyes(SceneObject? pillow) => FindFace(pillow)?.CloseEyes();

    /// <summary>The element counts for no goal and goes into no collector.</summary>
    public void HandleElementRemoval(ElementData element, GameBoardStepData stepData, float delay)
    {
        OnPillowWillBeRemoved(element, stepData.ReplacedElements.GetValueOrDefault(element.Id), delay);
        if (GetElementView(element.Id) is CageElementView cage) ClosePillowEyes(cage.SceneObject);
    }

    public void OnPillowWillBeRemoved(ElementData element, Element? replacement, float delay)
    {
        if (GetElementView(element.Id) is not { } view) return;
        HandleCageRemoval(view);
        QueueRemoval(view, new MoveData
        {
            Type = element.Type,
            Color = element.Color,
            BoardPosition = element.Position,
            Replacement = replacement,
            Delay = delay,
        });
    }

    /// <summary>A cage that keeps its element in the rules lets its view go now.</summary>
    public static void HandleCageRemoval(ElementView? view)
    {
        if (view is not CageElementView cage || view.BaseElement is not CageElement element || element.ShouldUncage()) return;
        if (cage.ShouldHideElementInCage()) HandleVisibilityOfCagedElement(cage, true);
        cage.UnSetElementInCage();
    }

    /// <summary>All views of this step are queued: they may go.</summary>
    public void CollectingPillowsToRemoveIsDone()
    {
        if (pillowsToRemove.Count > 0 && removing is not { IsDone: false }) removing = StartRoutine(RemoveWithoutScaleToDeath());
        if (pillowsToScale.Count > 0 && shrinking is not { IsDone: false })
            shrinking = StartRoutine(TweenHelper.ScaleToDeath(pillowsToScale, pillowsToScaleRemove, ShowReplacement, OnShrunk));
    }

    /// <summary>It stays for as long as its view wants to.</summary>
    public void RemoveAnimatedPillow(ElementView view)
    {
        float time = view.GetRemovalTime();
        if (time > 0) StartRoutine(RemoveLater(view, time));
        else RemovePillow(view.SceneObject);
    }

    /// <summary>A flight has landed on the goals.</summary>
    public void RemoveElementsFromHud(MoveData move)
    {
        if (move.MovingObject is { } pillow) RemovePillow(pillow);
    }

    /// <summary>A flight has left its cell.</summary>
    public void ReplaceElementMovingToHud(MoveData move) => ShowReplacement(move);

    public void Replace(Element? element, Position position)
    {
        if (element is not null) OnPillowAdded(element, position, spawnImmediate: true);
    }

    /// <returns>Whether something moves before the collection.</returns>
    public bool UpdatePreCollectionMovementElements()
    {
        bool moves = false;
        foreach (var view in precollectionMovableElements.Values) moves |= view.Precollection();
        return moves;
    }

    private void MarkCollected(ElementData element)
    {
        if (GetElementView(element.Id) is not { } view) return;
        OpenPillowEyes(view.SceneObject);
        Deselect(view.SceneObject);
        view.IsCurrentlyCollected = true;
        if (view is CageElementView cage && !cage.ShouldUncageOnRemoval()) cage.UnSetElementInCage();
    }

    private void QueueRemoval(ElementView view, MoveData move)
    {
        (move.MovingObject, move.ElementView) = (view.SceneObject, view);
        ShowHiddenContent(view);
        view.WillBeRemoved(RemovalType.Destroy);
        (view.ShouldScaleToDeathOnRemoval() ? pillowsToScale : pillowsToRemove).Add(move);
    }

    private IEnumerator RemoveLater(ElementView view, float seconds)
    {
        yield return Wait.Seconds(seconds);
        RemovePillow(view.SceneObject);
    }

    private IEnumerator RemoveWithoutScaleToDeath()
    {
        for (float elapsed = 0; pillowsToRemove.Count > 0; elapsed += Time.DeltaTime)
        {
            for (int i = 0; i < pillowsToRemove.Count; i++)
            {
                var move = pillowsToRemove[i];
                if (!move.WasStarted && move.ElementView!.IsReadyToReplace())
                {
                    move.WasStarted = true;
                    ShowReplacement(move);
                }
                if (elapsed <= move.Delay || !move.ElementView!.IsReadyToRemove() || move.ElementView.HoldsTheBoard) continue;
                pillowsReadyToRemove.Add(move);
                RemovePillow(move.MovingObject!);
            }
            yield return null;
            foreach (var gone in pillowsReadyToRemove) pillowsToRemove.Remove(gone);
            pillowsReadyToRemove.Clear();
        }
    }

    private void ShowReplacement(MoveData move) => Replace(move.Replacement, move.BoardPosition);

    private void OnShrunk(MoveData move)
    {
        if (move.ElementView!.ShouldShowDestroyParticles()) BurstFeathers(move);
        RemovePillow(move.MovingObject!);
    }

    /// <summary>The piece itself, or the one that is seen inside a cage.</summary>
    private PillowView? FindFace(SceneObject? pillow)
    {
        if (pillow is null) return null;
        if (pillowsElementViews.TryGetValue(pillow, out var plain)) return plain;
        return GetCage(pillow) is { ElementInCage: PillowView inner } cage && inner.IsAlive() && cage.IsTransparent() ? inner : null;
    }

    /// <summary>What a cage hid is seen again when the cage goes and leaves it behind.</summary>
    private static void ShowHiddenContent(ElementView view)
    {
        if (view is CageElementView cage && cage.ShouldHideElementInCage() && view.BaseElement is CageElement element
            && element.ShouldUncage())
            HandleVisibilityOfCagedElement(cage, true);
    }
}
