using System.Numerics;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>The goals of the level. Collected pieces that count fly here, and the board waits until they have left it.</summary>
public sealed class LevelRequirementsConfigurator : Component
{
    /// <summary>Only shows the goals.</summary>
    public bool UsedOnPopup;

    public Template Template = null!;
    public GameBoardController? GameBoardController;

    private readonly List<LevelRequirementCounter> Counters = [];
    private readonly List<MoveData> waitingToMove = [];
    private readonly List<MoveData> movingToHud = [];
    private readonly HashSet<MoveData> removeMovingToHud = [];
    private bool isBusy;

    /// <summary>A flight has landed.</summary>
    public event MovementUpdate? ElementIsOnHud;

    /// <summary>A flight has left its cell.</summary>
    public event MovementUpdate? ElementStartedMovingToHud;

    /// <summary>Pieces are still on the board.</summary>
    public bool IsBusy => waitingToMove.Count > 0 || movingToHud.Count > 0 && isBusy;

    /// <summary>Pieces are still under way.</summary>
    public bool IsRemoving => waitingToMove.Count > 0 || movingToHud.Count > 0;

    public void Configure(IEnumerable<Requirement> requirements)
    {
        foreach (var counter in Counters)
        {
            ElementIsOnHud -= counter.PillowIsOnHud;
            counter.SceneObject.Destroy();
        }
        Counters.Clear();
        waitingToMove.Clear();
        movingToHud.Clear();
        isBusy = false;
        foreach (var requirement in requirements)
        {
            var counter = Template.Instantiate<LevelRequirementCounter>(Transform);
            counter.Configure(requirement);
            ElementIsOnHud += counter.PillowIsOnHud;
            Counters.Add(counter);
        }
        if (Counters.Count == 0) Hide();
    }

    public void Hide() => Transform.Parent?.SceneObject.Active = false;

    public Vector3 GetRequirementCounterWorldPosition(ElementType type, ElementColor color)
    {
        foreach (var counter in Counters)
            if (Requirement.IsElementARequirement(type, color, counter.Requirement)) return counter.Icon.Transform.Position;
        return default;
    }

    /// <summary>Queues a flight; it sets off with <see cref="CollectingForAnimationIsDone"/>.</summary>
    public void CollectPillow(ElementData element, SceneObject pillow, GameBoardStepData stepData, float delay, bool decreasesAmount)
    {
        var view = pillow.GetComponent<ElementView>()!;
        var from = pillow.Transform.Position;
        var to = GetRequirementCounterWorldPosition(element.Type, element.Color) + view.GetGatherEndOffset();
        var flight = new MoveData
        {
            ElementView = view,
            MovingObject = pillow,
            From = from,
            To = to with { Z = BoardSpace.DepthInFront },
            Replacement = stepData.ReplacedElements.GetValueOrDefault(element.Id),
            Type = element.Type,
            Color = element.Color,
            Id = element.Id,
            BoardPosition = element.Position,
            FromScale = pillow.Transform.LocalScale,
            Delay = delay,
            DecreasesAmount = decreasesAmount,
        };
        flight.Distance = TweenHelper.CalculateDistanceInPixels(flight.From, flight.To);
        flight.TimeNeeded = view.GetCollectTimeNeeded(flight.Distance);
        flight.ToScale = new Vector3(flight.TimeNeeded > 0.1666f ? 7.0024f : flight.TimeNeeded / 0.12495f + 1);
        waitingToMove.Add(flight);
    }

    /// <summary>All pieces of this step are queued: they may go.</summary>
    public void CollectingForAnimationIsDone(bool shouldSort)
    {
        if (waitingToMove.Count == 0) return;
        isBusy = true;
        if (shouldSort) TweenHelper.SortCollectedPillowsToAnimateThemInRightOrder(waitingToMove);
        if (SceneObject.ActiveInHierarchy) StartRoutine(TweenHelper.AwaitCollectingPillowsToBeReady(waitingToMove, movingToHud, RemovalType.CollectedToHUD));
    }

    /// <summary>Marks the goals that are met; for popups.</summary>
    public void UpdateState()
    {
    }

    public void OnScoreCalculated(Dictionary<int, int> idToScore)
    {
    }

    protected override void Start()
    {
        if (UsedOnPopup) return;
        if (GameBoardController.IsAlive()) GameBoardController.RegisterHud(this);
        else Logger.LogWarning("LevelRequirementConfigurator starting without a GameBoardController reference.", this);
        StartRoutine(TweenHelper.CollectingMovementRoutine(
            movingToHud, removeMovingToHud, scaleUp: true, OnLanded, OnSetOff, OnAllInAir, flight => ElementStartedMovingToHud?.Invoke(flight)));
    }

    protected override void Update()
    {
        foreach (var counter in Counters) counter.UpdateCounter();
    }

    private void OnSetOff(MoveData flight)
    {
        if (flight.ElementView is CageElementView { BaseElement: CageElement element } cage && cage.ShouldHideElementInCage() && element.ShouldUncage())
            GameBoardElements.HandleVisibilityOfCagedElement(cage, true);
        flight.ElementView!.WillBeRemoved(RemovalType.CollectedToHUD);
        isBusy = true;
    }

    private void OnAllInAir()
    {
        if (waitingToMove.Count == 0) isBusy = false;
    }

    private void OnLanded(MoveData flight)
    {
        flight.ElementView!.CollectionFinished();
        ElementIsOnHud?.Invoke(flight);
    }
}
