using System.Collections;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Bonuses appear, and move onto others. What they do when they fire is told in the file of their flights.</summary>
public sealed partial class GameBoardElements
{
    private const float SecondsPerCellOntoElement = 0.083333336f;

    private int bonusCreations;

    /// <summary>Bonuses are appearing; several steps may show theirs at a time.</summary>
    public bool IsCreatingBonusElement => bonusCreations > 0;

    /// <summary>Whoever makes a bonus in this step leaves only when that has been seen.</summary>
    public void HoldCreators(List<BonusCreationData> created)
    {
        foreach (var (id, _) in created) GetElementView(id)?.FreezeCollection();
    }

    /// <summary>Shows the bonuses that a step has made.</summary>
    public IEnumerator CreateBonusElements(List<BonusCreationData> created)
    {
        var creators = created.ConvertAll(entry => GetElementView(entry.CreatorId));
        yield return ShowBonuses(created);
        foreach (var creator in creators) creator?.UnFreezeCollection();
    }

    /// <summary>A bonus flies onto an element, which is held until it has acted there.</summary>
    public void HandleBonusOnElementActivation(Element movedElement, Element activatedElement, Position bonusPos, Position activatedPos)
    {
        GetElementView(activatedElement.Id)?.FreezeCollection();
        if (Show(movedElement, activatedPos) is { } view)
            MoveBonusOnElementActivation(view, movedElement, bonusPos, activatedPos, activatedElement);
        else GetElementView(activatedElement.Id)?.UnFreezeCollection();
    }

    private IEnumerator ShowBonuses(List<BonusCreationData> created)
    {
        // The board writes its list anew in the next step.
        var waiting = created.FindAll(entry => !entry.Bonus.CreationDelayed && GetPillowForId(entry.Bonus.Id) is null);
        if (waiting.Count == 0) yield break;
        bonusCreations++;
        try
        {
            var creators = FindCreators(waiting);
            BonusView? last = null;
            while (waiting.Count > 0)
            {
                for (int i = 0; i < waiting.Count; i++)
                {
                    var (creator, bonus) = waiting[i];
                    var generator = creators.GetValueOrDefault(creator);
                    if (generator is not null && !generator.IsReadyToGenerate()) continue;
                    generator?.FinishedGenerating();
                    waiting.RemoveAt(i--);
                    OnBonusSpawned(bonus, bonus.BoardPosition, onInit: true, requested: true);
                    last = GetElementView(bonus.Id) as BonusView ?? last;
                }
                yield return null;
            }
            while (last.IsAlive() && last.SceneObject.ActiveInHierarchy && !last.IsDoneSpawning) yield return null;
        }
        finally
        {
            bonusCreations--;
        }
    }

    private void MoveBonusOnElementActivation(ElementView view, Element moved, Position source, Position target, Element activated)
    {
        var cell = view.Transform.LocalPosition;
        var start = BoardCoordinateTo3DPosition(source) with { Z = cell.Z };
        view.Transform.LocalPosition = start;
        QueueMove(new MoveData
        {
            MovingObject = view.SceneObject,
            ElementView = view,
            Type = moved.Type,
            Color = moved.Color,
            From = start,
            Current = start,
            To = cell,
            TimeNeeded = Position.Distance(source, target) * SecondsPerCellOntoElement,
            WasGenerated = true,
            OnMovementCompleted = () => BonusOnElementActivationEnd(view, activated),
        });
    }

    private void BonusOnElementActivationEnd(ElementView moved, Element activated)
    {
        (moved as IBonusOnElement)?.Activate();
        RemoveAnimatedPillow(moved);
        GetElementView(activated.Id)?.UnFreezeCollection();
    }

    /// <summary>Who makes bonuses is asked when, for each of them.</summary>
    private Dictionary<int, Switcher.View.IGenerator> FindCreators(List<BonusCreationData> created)
    {
        var creators = new Dictionary<int, Switcher.View.IGenerator>();
        foreach (var (id, _) in created)
        {
            if (id == BonusCreationData.None || GetElementView(id) is not Switcher.View.IGenerator creator) continue;
            creators[id] = creator;
            creator.AwaitingGenerating();
        }
        return creators;
    }
}
