/*
 * Shows a counter for each goal, sends collected pieces to them and tells whether pieces are still
 * on the board or under way. In each step CollectPillow queues flights, and
 * CollectingForAnimationIsDone counts them into batches and starts the routine that is to release
 * them into movingToHud. The inherited flying routine then reports through OnSetOff, OnAllInAir
 * and OnLanded, which keep isBusy and the batches current. Configure comes first, as it makes the
 * counters and empties all this state; scores must arrive through OnScoreCalculated before their
 * pieces land.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Design;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>The goals of the level. Collected pieces that count fly here, and the board waits until they have left it.</summary>
public sealed class LevelRequirementsConfigurator : HudFlights
{
    public Template Template = null!;

    private readonly AudioClip PurplePillowCollectedSound = AudioClip.Named(Sounds.CollectSleepy);
    private readonly SoundSeries PillowsCollectedSounds = SoundSeries.Collects();

    private readonly List<LevelRequirementCounter> Counters = [];
    /// <summary>
    /// Each counter gets its batch in Configure, so the lookups by index rely on both collections
    /// being filled and cleared together.
    /// </summary>
    private readonly Dictionary<LevelRequirementCounter, Batch> pillowsToCollectForCounter = [];
    /// <summary>
    /// Worth of a piece by its element id, kept until the next Configure.
    /// </summary>
    private readonly Dictionary<int, int> CurrentScores = [];
    private readonly List<MoveData> waitingToMove = [];
    /// <summary>
    /// Set when a step is released or a piece sets off, and taken back when all are in the air and
    /// none waits. IsBusy heeds it only while movingToHud holds something.
    /// </summary>
    private bool isBusy;

    /// <summary>Pieces are still on the board.</summary>
    public bool IsBusy => waitingToMove.Count > 0 || movingToHud.Count > 0 && isBusy;

    /// <summary>Pieces are still under way.</summary>
    public bool IsRemoving => waitingToMove.Count > 0 || movingToHud.Count > 0;

    protected override RemovalType WayOut => RemovalType.CollectedToHUD;

    public void Configure(IEnumerable<Requirement> requirements)
    {
        foreach (var counter in Counters)
        {
            // Without this the event would go on calling the destroyed counters of the last level.
            ElementIsOnHud -= counter.PillowIsOnHud;
            counter.SceneObject.Destroy();
        }
        Counters.Clear();
        pillowsToCollectForCounter.Clear();
        CurrentScores.Clear();
        waitingToMove.Clear();
        BeginFlights();
        isBusy = false;
        foreach (var requirement in requirements)
        {
            var counter = Template.Instantiate<LevelRequirementCounter>(Transform);
            counter.Configure(requirement);
            ElementIsOnHud += counter.PillowIsOnHud;
            Counters.Add(counter);
            pillowsToCollectForCounter.Add(counter, new Batch());
        }
        if (Counters.Count == 0) Hide();
        LevelGoalsPreview.Fit(this, Counters.Count);
    }

    public void Hide() => Transform.Parent?.SceneObject.Active = false;

    /// <summary>
    /// The first goal that matches wins; without a match the result is the zero vector.
    /// </summary>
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
            Delay = delay,
            DecreasesAmount = decreasesAmount,
        };
        flight.TimeNeeded = view.GetCollectTimeNeeded(flight.Distance);
        // A time of 0.1 gives 0.1 / 0.12495 + 1, about 1.8, and 0.1666 gives about 2.33. Longer
        // flights get the fixed 7.0024, the value the formula reaches at 0.75.
        flight.ToScale = new Vector3(flight.TimeNeeded > 0.1666f ? 7.0024f : flight.TimeNeeded / 0.12495f + 1);
        waitingToMove.Add(flight);
    }

    /// <summary>All pieces of this step are queued: they may go.</summary>
    public void CollectingForAnimationIsDone(bool shouldSort)
    {
        if (waitingToMove.Count == 0) return;
        isBusy = true;
        // The whole step is counted before any of it flies; otherwise the first landing could
        // empty the batch and show the points too early.
        CountElementsForCounters(waitingToMove);
        if (shouldSort) TweenHelper.SortCollectedPillowsToAnimateThemInRightOrder(waitingToMove);
        if (SceneObject.ActiveInHierarchy)
            StartRoutine(TweenHelper.AwaitCollectingPillowsToBeReady(waitingToMove, movingToHud, RemovalType.CollectedToHUD));
    }

    /// <summary>Marks the goals that are met; for popups.</summary>
    public void UpdateState()
    {
        foreach (var counter in Counters)
        {
            if (counter.GetComponent<PopupFrameCustomizer>() is not { } frames) continue;
            frames.Current = counter.Requirement.Amount == 0 ? 2 : 1;
            frames.UpdateVisibility();
        }
    }

    /// <summary>What each piece of this step was worth.</summary>
    public void OnScoreCalculated(Dictionary<int, int> idToScore)
    {
        // Merged, not replaced: pieces of an earlier step may still be flying and need their
        // scores on landing.
        foreach (var (id, score) in idToScore) CurrentScores[id] = score;
    }

    protected override void RegisterHud(GameBoardController board) => board.RegisterHud(this);

    protected override void Update()
    {
        foreach (var counter in Counters) counter.UpdateCounter();
    }

    protected override void OnSetOff(MoveData flight)
    {
        base.OnSetOff(flight);
        isBusy = true;
    }

    protected override void OnAllInAir()
    {
        // If another step is already queued, its pieces are still on the board, so the flag stays.
        if (waitingToMove.Count == 0) isBusy = false;
    }

    protected override void OnLanded(MoveData flight)
    {
        // The batch is settled first; the base call then raises ElementIsOnHud, on which the
        // counters lower their numbers.
        if (flight.DecreasesAmount && FindCounter(flight) is { } counter) DecreaseCounter(flight.Id, counter);
        base.OnLanded(flight);
    }

    /// <summary>One giggle for all pieces that set off together.</summary>
    protected override void OnPillowsSetOff(MoveData first)
    {
        if (!SoundController.instance.IsAlive()) return;
        SoundController.instance.PlaySound(
            first.Color == ElementColor.Purple ? PurplePillowCollectedSound : PillowsCollectedSounds.Any(), loop: false);
    }

    private void CountElementsForCounters(List<MoveData> flights)
    {
        foreach (var flight in flights)
            if (flight.DecreasesAmount && FindCounter(flight) is { } counter) pillowsToCollectForCounter[counter].Count++;
    }

    /// <summary>When the last piece of a batch has landed, the points of all of them pop up.</summary>
    private void DecreaseCounter(int id, LevelRequirementCounter counter)
    {
        // Three pieces worth 10, 20 and 30 take Count from 3 to 0: the first two only add up, the
        // third shows 60 and resets the sum. A step counted while the batch is still flying joins
        // it, so both share one number. A landing with nothing counted is ignored, and a piece
        // without a score adds 0.
        var batch = pillowsToCollectForCounter[counter];
        if (batch.Count < 1) return;
        batch.Score += CurrentScores.GetValueOrDefault(id);
        if (--batch.Count > 0) return;
        counter.DisplayScoreText(batch.Score);
        batch.Score = 0;
    }

    /// <summary>
    /// A goal with the colour None takes every colour of its type, and the first match in the order
    /// of Counters wins. Counting and landing both ask here, so a flight must keep its type and
    /// colour on the way, or it would leave one batch short and lower another.
    /// </summary>
    private LevelRequirementCounter? FindCounter(MoveData flight)
    {
        foreach (var counter in Counters)
            if (counter.Requirement.Type == flight.Type
                && (counter.Requirement.Color == ElementColor.None || counter.Requirement.Color == flight.Color)) return counter;
        return null;
    }

    /// <summary>Pieces on their way to one counter.</summary>
    private sealed class Batch
    {
        public int Count;
        public int Score;
    }
}
