/*
 * Pins down the rules of the flow: the order of queue and wishes, focus, resets, failures,
 * history, copies and the saved trail. The nested Recorder is a scriptable action that writes its
 * starts, updates and focus changes to the shared calls list and is done after a set number of
 * updates. Tests queue or start such steps, let frames pass and compare the list with the expected
 * order.
 */
using Noxa.StateFlow;

namespace Noxa.Tests;

public class FlowTests : GameTest
{
    private readonly List<string> calls = [];

    [Fact]
    public void TheLastOneQueuedRunsFirstUnlessItGoesToTheEnd()
    {
        // The queue works like a stack: c, queued last, starts first, then b and a. An action sent
        // to the end waits behind them all.
        foreach (string name in (string[])["a", "b", "c"]) Flow.QueueAction(Step(name));
        Flow.QueueAction(Step("last"), toEnd: true);
        Assert.Empty(calls);
        Frames(8);
        Assert.Equal(["c", "b", "a", "last"], calls.Where(call => call.StartsWith("start")).Select(call => call[6..]));
        Assert.False(Flow.IsBusy);
    }

    [Fact]
    public void OnlyTheTopIsUpdatedAndTheOneBelowRegainsFocus()
    {
        var below = Step("below", frames: 100);
        Flow.StartAction(below);
        Flow.StartAction(Step("top"));
        Frames();
        // The top ends with its single update, and the one below gets its focus back in the same
        // frame but no update yet.
        Assert.Equal(["start below", "focus below", "unfocus below", "start top", "focus top", "update top", "focus below"], calls);

        calls.Clear();
        Flow.StartAction(Step("next"), StateFlow.Flow.StartBehavior.ReplaceCurrent);
        Assert.Equal(["unfocus below", "start next", "focus next"], calls);
        // The replaced action goes into the history although it was far from its 100 frames.
        Assert.Contains(below, Flow.PastActions);
    }

    [Fact]
    public void AnActionThatStartsAnotherWhileItEndsDoesNotTakeTheNewOneAlong()
    {
        var successor = Step("successor", frames: 100);
        var first = Step("first");
        // The hook runs when the step already counts as done. The flow then has to remove this
        // step and not whatever is on top by now.
        first.OnUpdate = () => Flow.StartAction(successor);
        Flow.StartAction(first);
        Frames();
        Assert.Same(successor, Flow.CurrentAction);
        Assert.Equal([first], Flow.PastActions);
    }

    [Fact]
    public void AResetDropsEverythingWithoutATrace()
    {
        var ended = new List<IActionDescriptor>();
        Flow.StartAction(Step("a", frames: 100));
        Flow.StartAction(Step("b", frames: 100));
        Flow.QueueAction(Step("c"));
        // Subscribed before the reset, so an empty list proves that the dropped actions are not
        // announced as ended.
        Flow.OnActionEnded += ended.Add;
        var reset = Step("reset", frames: 100);
        reset.Resets = true;
        Flow.StartAction(reset);
        Assert.Equal([reset], Flow.ActiveActions);
        Assert.Empty(Flow.QueuedActions);
        Assert.Empty(Flow.PastActions);
        Assert.Empty(ended);
    }

    [Fact]
    public void OfSeveralClicksOnABusyScreenTheLastCountsWithAllThatItWants()
    {
        Flow.StartAction(Step("show", frames: 5));
        Flow.QueueAction(Step("news"));
        Flow.QueueWish(Step("settings"));
        Frames();
        // One frame after the first wish, so this is a new click and settings is dropped. The next
        // wish comes within the same frame and belongs to this click: both survive, the latest
        // first, ahead of the ordinary news.
        Flow.QueueWish(Step("name"));
        Flow.QueueWish(Step("why"));
        Frames(12);
        Assert.Equal(["show", "why", "name", "news"], calls.Where(call => call.StartsWith("start")).Select(call => call[6..]));
    }

    [Fact]
    public void WhoClicksSomethingElseBeforeALevelStartsStaysOnTheScreen()
    {
        Flow.StartAction(Step("show", frames: 3));
        Flow.QueueAction(new LevelStart());
        // The wish cancels the queued level start entirely; it does not just run ahead of it.
        Flow.QueueWish(Step("settings"));
        Frames(8);
        Assert.Contains("start settings", calls);
        Assert.False(Flow.IsBusy);
        Assert.DoesNotContain(Flow.PastActions, action => action is LevelStart);
    }

    [Fact]
    public void WhatIsOwedToThePlayerComesBeforeAResetOrSurvivesIt()
    {
        var reset = Step("reset");
        reset.Resets = true;
        Flow.QueueAction(Step("news"));
        Flow.QueueAction(Step("gift", isOwed: true));
        // Queued last, the reset would normally start first. The owed gift is pulled ahead of it,
        // while the news is dropped.
        Flow.QueueAction(reset);
        Frames(6);
        Assert.Equal(["gift", "reset"], calls.Where(call => call.StartsWith("start")).Select(call => call[6..]));

        var present = Step("present", isOwed: true);
        Flow.QueueAction(present);
        // Started directly, the reset leaves no time for the present, so the present has to remain
        // in the queue.
        Flow.StartAction(reset);
        Assert.Equal([present], Flow.QueuedActions);
    }

    [Fact]
    public void AFailingActionIsLoggedOnceAndTheQueueGoesOn()
    {
        var update = Step("update", frames: 100);
        update.OnUpdate = () => throw new InvalidOperationException("update failed");
        var start = Step("start", frames: 100);
        start.OnStart = () => throw new InvalidOperationException("start failed");
        Flow.QueueAction(Step("survivor"));
        Flow.QueueAction(start);
        Flow.QueueAction(update);
        Frames(6);
        Assert.Contains("start survivor", calls);
        // One entry for each failing action, not one for each frame: a broken action is removed
        // instead of being updated again.
        Assert.Equal(2, Errors.Count);
        Assert.False(Flow.IsBusy);

        var direct = Step("direct");
        direct.OnStart = () => throw new InvalidOperationException("for the caller");
        // Started directly, an action throws to its caller; only failures met while the flow runs
        // by itself are logged.
        Assert.Throws<InvalidOperationException>(() => Flow.StartAction(direct));
    }

    [Fact]
    public void TheHistoryKeepsTheLastTen()
    {
        var steps = Enumerable.Range(0, 12).Select(i => Step($"{i}")).ToArray();
        foreach (var step in steps) Flow.QueueAction(step, toEnd: true);
        Frames(30);
        // Of the steps 0 to 11 the first two have been pushed out; the rest stand in the order
        // they ran.
        Assert.Equal(steps[2..], Flow.PastActions);
    }

    [Fact]
    public void CopiesTakeTheSettingsOnly()
    {
        var template = new Recorder { Label = "x", Scene = "Map", Next = new Recorder(), Calls = calls, Frames = 1 };
        Flow.StartAction(template);
        Frames();
        var copy = DataAsset.Copy(template);
        copy.Scene.SceneName = "Other";
        // The template has had its one update and is done, but the copy starts its count anew.
        // Renaming the copy's scene leaves the template's alone, while the next action is shared
        // by reference.
        Assert.Equal(("x", "Map", false), (copy.Label, template.Scene.SceneName, copy.IsDone));
        Assert.Same(template.Next, copy.Next);
        Assert.Null(copy.Flow);

        template.QueueSelf();
        Assert.NotSame(template, Flow.QueuedActions.Single());
        Assert.Contains(nameof(CopiesTakeTheSettingsOnly), Flow.QueuedActions.Single().QueuedFrom);
        // Naming the base type removes every queued action, derived types included.
        Flow.RemoveActionsOfType(typeof(FlowAction));
        Assert.Equal("Noxa.StateFlow.Flow\nCurrent Actions:\n\nQueued Actions:\n", Flow.ToString());
    }

    [Fact]
    public void TheTrailOfActionsOutlivesTheRun()
    {
        var documents = new InMemoryStatePersistence();
        documents.Save("Noxa.Breadcrumbs.dat", """{"Breadcrumbs":[{"SessionId":"old","Timestamp":5,"Log":"Start: x"}]}""");
        // Kept in no variable: creating it is enough to make it record the flow's starts and ends.
        _ = new Breadcrumbs("new", documents, new TimeProvider(), Flow);
        Flow.QueueAction(new IgnoreEventAction());
        Frames(3);
        var entries = new Breadcrumbs("later", documents, new TimeProvider(), Flow).AllEntries.ToArray();
        Assert.Equal(
            ["old Start: x", "new Start: Noxa.StateFlow.IgnoreEventAction ", "new End: Noxa.StateFlow.IgnoreEventAction "],
            entries.Select(entry => $"{entry.SessionId} {entry.Log}"));

        var trail = new Breadcrumbs("long", documents, new TimeProvider(), Flow);
        for (int i = 0; i < 150; i++) trail.Add($"{i}");
        // Only the newest 100 entries are kept. The last 150 run from 0 to 149, so the first one
        // left is 50.
        Assert.Equal((100, "50"), (trail.AllEntries.Count(), trail.AllEntries.First().Log));
        documents.Save("Noxa.Breadcrumbs.dat", "broken");
        // An unreadable document gives an empty trail and one logged error instead of an
        // exception.
        Assert.Empty(new Breadcrumbs("again", documents, new TimeProvider(), Flow).AllEntries);
        Assert.Equal(["Failed to load breadcrumbs."], Errors);
    }

    private Recorder Step(string name, int frames = 1, bool isOwed = false) =>
        new() { Label = name, Frames = frames, Calls = calls, IsOwed = isOwed };

    private sealed class Recorder : FlowAction, IOwed
    {
        public string Label = "";
        public int Frames;
        public SceneReference Scene;
        public FlowAction? Next;
        public bool Resets;
        public List<string> Calls = [];
        internal System.Action? OnStart;
        internal System.Action? OnUpdate;
        /// <summary>
        /// Counts progress and is not a setting, so copies must begin at 0.
        /// </summary>
        private int updates;

        public bool IsOwed { get; init; }

        public override bool IsDone => updates >= Frames;

        public override bool TriggersStateReset => Resets;

        public override void Start()
        {
            Calls.Add("start " + Label);
            OnStart?.Invoke();
        }

        public override void Update()
        {
            Calls.Add("update " + Label);
            // Counted before the hook runs, so a step of one frame is already done when its hook
            // starts another action.
            updates++;
            OnUpdate?.Invoke();
        }

        public override void GotFocus() => Calls.Add("focus " + Label);

        public override void WillLoseFocus() => Calls.Add("unfocus " + Label);
    }
}
