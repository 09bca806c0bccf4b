using System.Text;

namespace Noxa.StateFlow;

/// <summary>
/// Runs the game's actions: a queue of those that wait, a stack of those that are current, of which only the top one is updated,
/// and the last few that have ended. The queue moves on only when nothing is current.
/// </summary>
public sealed partial class Flow(IRoutineHost host) : IActionObserver
{
    public enum StartBehavior
    {
        AddToStack,
        ReplaceCurrent,
    }

    private const int ActionHistoryLimit = 10;

    public static Flow? instance;

    private readonly List<IAction> ActionHistory = new(ActionHistoryLimit);

    /// <summary>The last node runs next.</summary>
    private readonly LinkedList<IAction> ActionQueue = new();

    /// <summary>The last item is the top. A list, because an action may end below another that it has started.</summary>
    private readonly List<IAction> CurrentActions = [];

    public event FlowActionEvent? OnActionStarted;

    public event FlowActionEvent? OnActionEnded;

    public IRoutineHost RoutineHost { get; } = host;

    public bool IsBusy => CurrentActions.Count > 0 || ActionQueue.Count > 0;

    /// <summary>Nothing goes on until the player does something.</summary>
    public bool AwaitsPlayer => !IsBusy || Top is IPlayersTurn { AwaitsPlayer: true };

    public IQueueableAction? CurrentAction => Top;

    /// <summary>From the one that runs last to the one that runs next.</summary>
    public IEnumerable<IAction> QueuedActions => ActionQueue;

    /// <summary>From the top down.</summary>
    public IEnumerable<IAction> ActiveActions => Enumerable.Reverse(CurrentActions);

    /// <summary>Oldest first.</summary>
    public IEnumerable<IAction> PastActions => ActionHistory;

    private IAction? Top => CurrentActions.Count > 0 ? CurrentActions[^1] : null;

    /// <param name="action">The action; it starts in a later frame, when nothing is current.</param>
    /// <param name="toEnd">False lets it run before all that wait already, so of several the last one queued runs first.</param>
    public void QueueAction(IAction action, bool toEnd = false)
    {
        action.QueuedFrom = TraceCaller();
        action.Flow = this;
        if (toEnd) ActionQueue.AddFirst(action);
        else ActionQueue.AddLast(action);
    }

    /// <summary>Starts the action at once, over the current one or in its place.</summary>
    public void StartAction(IAction action, StartBehavior behavior = StartBehavior.AddToStack)
    {
        if (Top is { } covered)
        {
            covered.WillLoseFocus();
            if (behavior == StartBehavior.ReplaceCurrent) Retire(covered);
        }
        action.Flow = this;
        JudgeWishes(action);
        if (action.TriggersStateReset)
        {
            CurrentActions.Clear();
            RemoveFromQueue(static waiting => !IsOwed(waiting));
        }
        CurrentActions.Add(action);
        OnActionStarted?.Invoke(action);
        action.Start();
        action.GotFocus();
    }

    /// <summary>Called once a frame. An action that fails is logged and let go, or it would hold up all others for ever.</summary>
    public void Update()
    {
        if (Top is { } current && UpdateAndAsk(current)) End(current);
        if (CurrentActions.Count > 0 || FindNext() is not { } next) return;
        ActionQueue.Remove(next);
        try
        {
            StartAction(next.Value);
        }
        catch (Exception error)
        {
            GiveUp(next.Value, error);
            End(next.Value);
        }
    }

    public bool HasQueuedAction(Type type) => ActionQueue.Any(type.IsInstanceOfType);

    public bool IsCurrentActionOfType(Type type) => type.IsInstanceOfType(Top);

    /// <param name="type">The class to look for anywhere on the stack.</param>
    /// <param name="ignoreSubType">True finds exactly that class only.</param>
    public bool HasCurrentAction(Type type, bool ignoreSubType) =>
        CurrentActions.Any(action => ignoreSubType ? action.GetType() == type : type.IsInstanceOfType(action));

    /// <summary>Takes actions of the class and its derived ones out of the queue; current ones stay.</summary>
    public void RemoveActionsOfType(Type type) => RemoveFromQueue(type.IsInstanceOfType);

    public override string ToString()
    {
        var text = new StringBuilder(GetType().FullName);
        text.Append("\nCurrent Actions:\n");
        foreach (var action in ActiveActions) text.Append(action.Name).Append(action.Description).Append('\n');
        text.Append("\nQueued Actions:\n");
        foreach (var action in QueuedActions) text.Append(action.Name).Append(action.Description).Append('\n');
        return text.ToString();
    }

    private static bool IsOwed(IAction action) => action is IOwed { IsOwed: true };

    /// <summary>What leaves everything behind, or takes a life for that, comes after all that is owed to the player.</summary>
    private LinkedListNode<IAction>? FindNext()
    {
        if (ActionQueue.Last is not { Value: LevelStart or { TriggersStateReset: true } } next) return ActionQueue.Last;
        for (var node = next; node is not null; node = node.Previous)
            if (IsOwed(node.Value)) return node;
        return next;
    }

    private void RemoveFromQueue(Predicate<IAction> isUnwanted)
    {
        for (var node = ActionQueue.First; node is not null;)
        {
            var next = node.Next;
            if (isUnwanted(node.Value)) ActionQueue.Remove(node);
            node = next;
        }
    }

    private static bool UpdateAndAsk(IAction action)
    {
        try
        {
            action.Update();
            return action.IsDone;
        }
        catch (Exception error)
        {
            GiveUp(action, error);
            return true;
        }
    }

    /// <summary>A popup that nobody updates any more could never be closed.</summary>
    private static void GiveUp(IAction action, Exception error)
    {
        Logger.LogException(error);
        (action as PopupBase)?.Abandon();
    }

    /// <summary>Lets go of an action that is done. It may lie below others by now, or be gone with a reset of everything.</summary>
    private void End(IAction action)
    {
        bool wasOnTop = ReferenceEquals(Top, action);
        if (Retire(action) && wasOnTop) Top?.GotFocus();
    }

    private bool Retire(IAction action)
    {
        if (!CurrentActions.Remove(action)) return false;
        if (ActionHistory.Count == ActionHistoryLimit) ActionHistory.RemoveAt(0);
        ActionHistory.Add(action);
        OnActionEnded?.Invoke(action);
        return true;
    }
}
