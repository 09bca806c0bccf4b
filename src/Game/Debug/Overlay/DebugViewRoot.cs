/*
 * Lays a canvas with the debug bar, overlay, inspector, console and report plate over the game and
 * keeps it across scenes. SwitchOn registers the panel sheet and builds the view; from then on
 * Update hides expired reports, shows the Cheats key in level scenes and passes fresh key presses
 * to OnKey. Panels open through the flow's queue, from keys and bar alike, while the console and
 * the inspector are toggled directly.
 */
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>
/// What the debug tools lay over every screen. Only a run that was started with them has it. Its parts know nothing of the flow, so they
/// work while the game is stuck.
/// </summary>
public sealed class DebugViewRoot : Component
{
    private const int AboveAll = 200;
    private const float ReportSeconds = 4, BarHeight = 32;

    [PerRun]
    public static DebugViewRoot? instance;

    private readonly Text reportText = Write("", Lettering.Plain with { Size = 26 }).Wrap().Fill(12);
    /// <summary>
    /// Build sets this and cheats, so Report and Update can run only after it.
    /// </summary>
    private Image reportPlate = null!;
    private SceneObject cheats = null!;
    private double reportEnd;

    /// <summary>
    /// False without the debug tools, and also when the pointer hits nothing, since null is not
    /// equal to true.
    /// </summary>
    public static bool IsUnderPointer =>
        instance is not null && EventSystem.Hit(Input.mousePosition)?.Transform.IsInside(instance.Transform) == true;

    public DebugConsole Console { get; } = new();

    public DebugMemoryUsageUpdater Overlay { get; } = new();

    public DebugActionInspectorPopulator Inspector { get; } = new();

    public string LastReport => reportText.Value;

    public static void SwitchOn()
    {
        SceneManager.Register(DebugPopup.Sheet, DebugPopup.BuildSheet);
        (instance = new DebugViewRoot()).Build().Enter().KeepAcrossScenes();
    }

    /// <summary>Tells the tester what has come of a deed.</summary>
    public void Report(string text) =>
        (reportText.Value, reportPlate.SceneObject.Active, reportEnd) = (text, true, Time.UnscaledNow + ReportSeconds);

    protected override void Update()
    {
        // Unscaled time lets a report vanish even while the game's time scale is zero. A newer
        // report moves reportEnd, so it gets its full four seconds.
        if (Time.UnscaledNow > reportEnd) reportPlate.SceneObject.Active = false;
        // A screen takes over some frames after it was loaded.
        cheats.Active = World.Current.Scenes.Active.Name is SceneNames.InGame or SceneNames.InGameNightmare;
        // The real keys, whatever stands in for the player.
        var typed = InputState.Current.Typed;
        // Repeats are left out, or holding F1 would open and close the panel over and over.
        for (int i = 0; i < typed.Count; i++)
            if (typed[i] is { Kind: InputKind.KeyPressed, IsRepeat: false } press) OnKey(press.Key);
    }

    private void OnKey(KeyCode key)
    {
        // Any key stops the monkey, and the same key still does its own work below.
        if (InputHandler.instance is { Mode: InputHandler.RecorderMode.Monkey } input)
        {
            input.ChangeMode(InputHandler.RecorderMode.Passthru);
            Report("The monkey has stopped.");
        }
        if (key == KeyCode.F1) TogglePanel(DebugPanels.Menu);
        else if (key == KeyCode.F2) Console.Toggle();
        else if (key == KeyCode.F3) TogglePanel(DebugPanels.Cheats);
        else if (key == KeyCode.F4) Inspector.Toggle();
    }

    /// <summary>
    /// An open panel is closed, a queued one is withdrawn, and otherwise a new one is queued. The
    /// title plays no part in the first two cases: F3 while the menu is open closes the menu and
    /// doesn't open the cheats.
    /// </summary>
    private void TogglePanel(string title)
    {
        if (Flow.instance is not { } flow || !PopupHost.instance.IsAlive()) Report("The game is still loading.");
        else if (flow.CurrentAction is DebugPopup open) open.Close();
        else if (flow.HasQueuedAction(typeof(DebugPopup))) flow.RemoveActionsOfType(typeof(DebugPopup));
        else
        {
            if (flow.IsBusy) Report("The panel opens when the flow is idle; F4 shows what it is busy with.");
            flow.QueueAction(DebugPopup.Of(title));
        }
    }

    private SceneObject Build()
    {
        var cheatsKey = Deed("Cheats", () => TogglePanel(DebugPanels.Cheats)).Size(100, BarHeight).Asleep();
        cheats = cheatsKey.SceneObject;
        var dev = Deed("DEV", () => TogglePanel(DebugPanels.Menu)).Size(72, BarHeight);
        reportPlate = Plate(Palette.DeepViolet).Size(660, 96).At(Corner.Bottom, 0, -72).Containing(reportText).Asleep();
        var bar = Row(4, dev, Console.BuildIndicator().Size(56, BarHeight), cheatsKey)
            .Size(240, BarHeight).At(Corner.Top, 60, BarHeight / 2);
        var sheet = Canvas("Debug", Overlay.Build(), bar, Inspector.Build(), Console.Build(), reportPlate);
        (sheet.SortingLayer, sheet.SortingOrder) = (Layers.Tips, AboveAll);
        return sheet.With(this).With(Console).With(new DebugGameBackground()).With(new OffLimitsToMonkeys()).SceneObject;
    }
}
