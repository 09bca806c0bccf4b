/*
 * Plays the sandbox at random from a seed, while watchers that run in each frame look for faults.
 * DoSomething does one deed, ComeToRest closes everything until the map is free, and
 * AssertAllIsWell then compares the gold and tries the settings. The watchers only collect what
 * they find; the next Check fails the test with all faults and the latest diary lines. So a run
 * has to end with a Check, which AssertAllIsWell provides.
 */
using System.Numerics;
using Noxa.StateFlow;
using Noxa.Tests.Debug;
using Noxa.Tests.Online;
using Noxa.Ui;

namespace Noxa.Tests.Festivities;

/// <summary>
/// Clicks whatever it sees and presses keys, often twice and before anything has ended, and watches that each payment answers a click.
/// </summary>
internal sealed class HurriedHand
{
    /// <summary>
    /// The pause is in frames and the bound itself is not reached: 2 to 119. DeedsToTell is the
    /// number of diary lines kept.
    /// </summary>
    private const int LongestPause = 120, MostToClose = 60, DeedsToTell = 60;

    /// <summary>The popups around a payment sheet need that long to go.</summary>
    private const double SecondsToSheet = 3;

    /// <summary>
    /// Counters may differ while they count. They are compared after standing still for that long.
    /// </summary>
    private const double SecondsToCount = 1.5;

    /// <summary>
    /// StoreSheet is matched as a whole name and AnySheet as an ending, so the latter finds the
    /// store's sheet too.
    /// </summary>
    private const string StoreSheet = "StoreSheet", AnySheet = "Sheet", Till = "Buy";

    /// <summary>
    /// Return stands here twice and so comes up two times out of three.
    /// </summary>
    private static readonly KeyCode[] Keys = [KeyCode.Return, KeyCode.Return, KeyCode.Escape];

    private readonly SandboxGame sandbox;
    private readonly Random random;
    private readonly Queue<string> diary = new();
    /// <summary>
    /// Buttons that are already listened to, so that the search in each frame does not add a second
    /// listener.
    /// </summary>
    private readonly HashSet<Button> tills = [];
    private readonly List<string> faults = [];
    /// <summary>
    /// When a till was last clicked. Minus infinity means that no click is open, so any sheet is
    /// then too late.
    /// </summary>
    private double boughtAt = double.NegativeInfinity;
    /// <summary>
    /// The payment sheet that has been judged already; it is kept so that one sheet is not blamed
    /// again in each frame.
    /// </summary>
    private SceneObject? sheet;
    private List<string> counters = [];
    private double countedAt;

    /// <summary>
    /// The flow has to be running already, as its events are joined here. The same seed draws the
    /// same numbers.
    /// </summary>
    public HurriedHand(SandboxGame sandbox, int seed)
    {
        (this.sandbox, random) = (sandbox, new Random(seed));
        Host.World.OnPhase(FramePhase.Input, WatchTills);
        Host.World.OnPhase(FramePhase.Layout, Watch);
        Flow.instance!.OnActionStarted += action =>
        {
            // Keeps what follows the last dot of the name.
            string name = action.Name.Split('.')[^1];
            Note($"  > {name}{action.Description}");
            Met.Add(action is InteractivePopup popup ? popup.Popup.SceneName! : name);
        };
    }

    public SortedSet<string> Met { get; } = [];

    private TestHost Host => sandbox.Host;

    private static IEnumerable<InteractivePopup> OpenPopups => Flow.instance!.ActiveActions.OfType<InteractivePopup>();

    /// <summary>
    /// The map alone is not enough, for a popup may be open or on its way.
    /// </summary>
    private bool IsFree => sandbox.Game.Screen == SceneNames.Map && !Flow.instance!.IsBusy;

    public void DoSomething()
    {
        // One deed in five is a key, the others are clicks.
        if (random.Next(5) == 0)
        {
            var key = Keys[random.Next(Keys.Length)];
            Twice(key.ToString(), () => Host.PressKey(key));
        }
        else
        {
            var seen = FindSeen();
            if (seen.Count == 0) Host.Step(20);
            else
            {
                var (name, place) = seen[random.Next(seen.Count)];
                // Asked again before the second click, since the first may have put something else
                // in that place.
                Twice(name, () => { if (!IsOffLimits(place)) Host.Click(place); });
            }
        }
        Host.Step(random.Next(2, LongestPause));
    }

    /// <summary>Closes one thing after the other, until the map is free.</summary>
    public void ComeToRest()
    {
        for (int closed = 0; ; closed++)
        {
            // A wait that runs out becomes a fault, so that the diary is printed with it.
            try
            {
                // A service's own dialog; its last answer is a no.
                while (Host.World.Scenes.Kept.Roots.Any(root => root.Name.EndsWith(AnySheet, StringComparison.Ordinal)))
                    Host.PressKey(KeyCode.Escape);
                sandbox.Game.WaitForRest();
                // A late payment may come.
                if (IsFree) Host.Wait(2);
                // Asked a second time, because the two seconds may have brought something up.
                if (IsFree) break;
                // Also fails for whatever the watchers have found so far, even while the count is
                // fine.
                Check(closed < MostToClose, "The map never gets free.");
                var current = Flow.instance!.CurrentAction;
                // Without a popup on the start screen there is nothing to close, and Return leads
                // on.
                if (sandbox.Game.Screen == SceneNames.StartScreen && current is null) Host.PressKey(KeyCode.Return);
                else if (LeavesLevel()) Host.Click("Leave");
                else Host.PressKey(KeyCode.Escape);
                sandbox.Game.WaitForRest();
                // Some popups can only be answered.
                if (current is not null && Flow.instance.CurrentAction == current) Host.PressKey(KeyCode.Return);
            }
            catch (TimeoutException)
            {
                Check(false, "Nothing goes on.");
            }
        }
    }

    /// <summary>
    /// Expects a free map, so ComeToRest goes first. Gold has to agree in three places: the map's
    /// text, the player and the server.
    /// </summary>
    public void AssertAllIsWell(Func<string> showGold, Func<int> askServer)
    {
        // Gives the counter up to five seconds to finish and asks the server anew each time.
        for (int seconds = 0; seconds < 5 && showGold() != WriteGold(); seconds++) Host.Wait(1);
        var (shownGold, serverGold) = (showGold(), WriteGold());
        Check(Host.Find<MapHudRewardContainer>().IsEmpty(), "Rewards still wait for their show.");
        string gold = ScoreCounter.FormatScore(Player.instance!.Gold);
        // An amount still held back would leave the map showing less than the player owns.
        foreach (var purse in (MapUiController.HudElementType[])[MapUiController.HudElementType.Gold, MapUiController.HudElementType.Life])
            Check(MapUiController.instance!.GetModifiers(purse).Count == 0, $"{purse} is still held back.");
        Check((gold, shownGold) == (serverGold, serverGold), $"Gold: {shownGold} shown, {gold} owned, {serverGold} on the server.");
        // Opening and closing the settings proves that the map still answers.
        Host.Click("Settings");
        sandbox.Game.WaitForRest();
        Check(OpenPopups.Any(popup => popup.SceneName == SettingsPopup.Name), "The gear does nothing.");
        Host.PressKey(KeyCode.Escape);
        sandbox.Game.WaitForRest();
        Check(IsFree, "The settings don't close.");
        Check(sandbox.Game.Errors.TrueForAll(MonkeyTests.IsChosenByHand), string.Join('\n', sandbox.Game.Errors));

        string WriteGold() => ScoreCounter.FormatScore(askServer());
    }

    private static bool IsOffLimits(Vector2 place) => EventSystem.Hit(place)?.GetComponentInParent<OffLimitsToMonkeys>() is not null;

    private static bool LeavesLevel() => OpenPopups.FirstOrDefault()?.SceneName is NoticePopups.LeaveLevel;

    /// <summary>
    /// Does the deed once or, half of the time, again after 0 to 19 frames. It is noted first, so
    /// the diary names it even if it throws.
    /// </summary>
    private void Twice(string what, System.Action deed)
    {
        Note($"{Flow.instance!.CurrentAction?.GetType().Name}: {what}");
        deed();
        if (random.Next(2) == 0) return;
        int pause = random.Next(0, 20);
        Host.Step(pause);
        Note($"again after {pause}");
        deed();
    }

    /// <summary>
    /// Finds what a finger could reach: a control counts if it can be used and a hit on its centre
    /// lands on it or on something inside it. Whatever lies under a popup drops out that way.
    /// </summary>
    private List<(string Name, Vector2 Place)> FindSeen()
    {
        List<(string, Vector2)> seen = [];
        foreach (var control in Host.World.Track<Control>())
        {
            // Its payment would come at any time.
            if (control.Name == "Defer") continue;
            var place = UiSpace.OnStage(control.RectTransform).Center;
            if (control.IsInteractable && EventSystem.Hit(place) is { } hit && hit.Transform.IsInside(control.Transform))
                seen.Add((control.Name, place));
        }
        return seen;
    }

    /// <summary>All buttons that may ask for money.</summary>
    private void WatchTills()
    {
        foreach (var button in Host.World.Track<Button>())
            if (button.Name == Till && tills.Add(button))
                button.OnClick += () => boughtAt = Time.UnscaledNow;
    }

    /// <summary>
    /// Runs in each frame. A sheet that is gone is forgotten first, so that a new one in the same
    /// frame is judged too.
    /// </summary>
    private void Watch()
    {
        WatchCounters();
        if (!sheet.IsAlive()) sheet = null;
        if (sheet is null && Host.World.Scenes.Kept.Roots.FirstOrDefault(root => root.Name == StoreSheet) is { SceneObject: var opened })
        {
            sheet = opened;
            // A click at 10.0 seconds accounts for a sheet up to 13.0.
            if (Time.UnscaledNow - boughtAt > SecondsToSheet) Blame("A payment is asked for that nobody has just clicked.");
            // The click is used up: another sheet needs another click.
            boughtAt = double.NegativeInfinity;
        }
        if (OpenPopups.GroupBy(popup => popup.SceneName).FirstOrDefault(same => same.Count() > 1) is { } twice)
            Blame($"{twice.Key} is open twice.");
        // Looks only at waiting popups that an ActionHandler has queued, not at all of them.
        var saved = Flow.instance!.QueuedActions.OfType<InteractivePopup>()
            .Where(popup => popup.QueuedFrom.Contains(nameof(ActionHandler)));
        if (saved.GroupBy(popup => popup.Popup.SceneName).FirstOrDefault(same => same.Count() > 1) is { } again)
            Blame($"{again.Key} is going to open twice.");
    }

    /// <summary>The map and the popups over it tell the same of what the player has.</summary>
    private void WatchCounters()
    {
        if (Player.instance is not { } player) return;
        List<string> gold = [], lives = [];
        foreach (var counter in Host.World.Track<GoldCounter>()) gold.Add(counter.GetComponent<Text>()!.Value);
        foreach (var counter in Host.World.Track<LifeCounter>())
            if (counter.GetComponent<Text>()!.Value is { Length: > 0 } count) lives.Add(count);
        // This popup shows its lives without a LifeCounter, so its number is added by hand.
        if (OpenPopups.Any(popup => popup.SceneName == MoreLivesPopup.Name)) lives.Add($"{LifeModifiedValue.Shown}");
        // The empty text parts gold from lives, so a number that moves from one to the other
        // counts as a change.
        List<string> seen = [.. gold, "", .. lives];
        // Any change, also a counter that comes or goes, starts the wait anew.
        if (!seen.SequenceEqual(counters)) countedAt = Time.UnscaledNow;
        counters = seen;
        if (Time.UnscaledNow - countedAt < SecondsToCount) return;
        if (gold.Distinct().Count() > 1) Blame($"The gold reads {string.Join(" and ", gold)}.");
        // An immortal player's counters may differ.
        if (lives.Distinct().Count() > 1 && !player.IsImmortal) Blame($"The lives read {string.Join(" and ", lives)}.");
    }

    /// <summary>
    /// A fault lasts for many frames but is kept once. The test goes on until the next Check.
    /// </summary>
    private void Blame(string fault)
    {
        if (faults.Contains(fault)) return;
        Note("!! " + fault);
        faults.Add(fault);
    }

    private void Note(string line)
    {
        diary.Enqueue($"{Time.UnscaledNow:F2} {line}");
        if (diary.Count > DeedsToTell) diary.Dequeue();
    }

    /// <summary>
    /// Faults are not cleared, so after the first one each later Check fails, whatever it asks.
    /// </summary>
    private void Check(bool isWell, string fault)
    {
        if (!isWell) faults.Add(fault);
        if (faults.Count > 0) Assert.Fail(string.Join('\n', [.. faults, .. diary, $"{Flow.instance}"]));
    }
}
