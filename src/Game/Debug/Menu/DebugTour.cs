using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Opens every panel of the debug tools by hand and presses all that does no harm. What goes wrong is in the game's errors.
/// </summary>
public sealed class DebugTour(Rehearsal game)
{
    private const int ScrollSteps = 40;
    private const double Patience = 120, SecondsToLook = 0.5;

    private string? lastPressed;

    private TestHost Host => game.Host;

    private static Flow Flow => Flow.instance!;

    /// <summary>Starts at the start screen, with a player who has come to the map.</summary>
    /// <returns>How many controls were pressed.</returns>
    public int Run()
    {
        if (DebugViewRoot.instance is null) throw new InvalidOperationException("This run has no debug tools.");
        game.Click("Play");
        int pressed = 0;
        foreach (var panel in DebugPanels.All)
        {
            Open(panel.Title);
            foreach (string name in Controls().Where(IsHarmless).Select(control => control.Name).Distinct().ToArray())
            {
                Open(panel.Title);
                if (Controls().Find(control => control.Name == name) is null) continue;
                Press(name);
                pressed++;
            }
        }
        Settle();
        return pressed;
    }

    public void Open(string title)
    {
        if (IsOpen(title)) return;
        Settle();
        Host.PressKey(KeyCode.F1);
        Host.WaitUntil(() => IsOpen(DebugPanels.Menu));
        Host.Step(2);
        Press(title);
        Host.WaitUntil(() => IsOpen(title));
        Host.Step(3);
    }

    /// <summary>Scrolls to a control of the open panel and clicks it.</summary>
    /// <exception cref="InvalidOperationException">A hand can't get at it.</exception>
    public void Press(string name)
    {
        var control = Controls().Find(it => it.Name == name) ?? throw new InvalidOperationException($"The panel has no {name}.");
        var area = control.GetComponentInParent<ScrollArea>()!;
        for (int step = 0; !IsInReach(control); step++)
        {
            if (step > ScrollSteps) throw new InvalidOperationException($"{name} is out of reach.");
            area.VerticalNormalizedPosition = 1 - step / (float)ScrollSteps;
            Host.Step();
        }
        lastPressed = name;
        Host.Click(control.SceneObject);
        Host.Step(4);
        // A pretended service may have laid its dialog over the panel.
        if (control.IsAlive() && Flow.CurrentAction is DebugPopup && EventSystem.Hit(Screen.Stage.Center)?.Scene == Host.World.Scenes.Kept)
            Host.PressKey(KeyCode.Escape);
    }

    /// <summary>Lets all that was set off run its course, and closes what it shows.</summary>
    public void Settle()
    {
        const int CalmFrames = 10;
        double shown = 0, end = Time.UnscaledNow + Patience;
        for (int calm = 0; calm < CalmFrames; calm = Flow.IsBusy ? 0 : calm + 1)
        {
            if (Time.UnscaledNow > end) throw new TimeoutException($"The game doesn't come to rest after {lastPressed}: {Flow}");
            var popup = Flow.CurrentAction as InteractivePopup;
            shown = popup is { IsOpen: true } || Flow.CurrentAction is MapTutorial ? shown + Host.FrameTime : 0;
            if (popup is DebugPopup || shown > SecondsToLook) popup?.Close();
            if (popup is null && shown > SecondsToLook) MapController.MapTutorialController?.ForceFinish();
            Host.Step();
        }
    }

    private static bool IsHarmless(Control control) =>
        control is Button or Toggle && control.IsInteractable && control.GetComponent<DebugButton>() is not { IsDrastic: true };

    private static bool IsOpen(string title) => Flow.CurrentAction is DebugPopup { IsOpen: true } popup && popup.Title == title;

    private static bool IsInReach(Control control) =>
        EventSystem.Hit(UiSpace.OnStage(control.RectTransform).Center)?.Transform.IsInside(control.Transform) == true;

    private List<Control> Controls() => Host.Find("Tools").GetComponentsInChildren<Control>();
}
