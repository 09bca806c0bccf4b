/*
 * Switches the input handler between the tester, a recording and a monkey. Each key goes through
 * ChangeMode, which ends a level recording before the handler changes over. PlayBack then reads
 * the stored level, forces its seed, boosters, tutorials and items on the game, and closes the
 * panel with an action that starts that level.
 */
using Noxa.Internal;
using Noxa.StateFlow;
using static Noxa.DebugWidgets;

namespace Noxa;

/// <summary>Chooses who plays: the tester, a recording or a monkey.</summary>
public sealed class DebugInputModeChanger : Component, IDebugSection
{
    private readonly Text label = Note();
    /// <summary>
    /// Null until the first Update, so the label is written then, whatever the mode is.
    /// </summary>
    private InputHandler.RecorderMode? shown;

    private static InputHandler Handler => Need(InputHandler.instance);

    public Node[] Furnish() =>
    [
        label,
        Deeds(
            Deed("Pass through", () => ChangeMode(InputHandler.RecorderMode.Passthru)), Deed("Record", Record),
            Drastic("Wandering monkey", () => LetLoose(InputHandler.MonkeyMode.Random)),
            Drastic("Clicking monkey", () => LetLoose(InputHandler.MonkeyMode.ClickableObjects)),
            Deed("Play back", PlayBack)),
    ];

    public void PlayBack()
    {
        // First, so that a recording that is under way is written.
        ChangeMode(InputHandler.RecorderMode.Playback);
        string path = RecordedInputStream.PathOf(InputHandler.LevelStream);
        // This check and the next come before the seed, the boosters and the tutorials are
        // touched, so a missing or unreadable recording changes none of them.
        if (!File.Exists(path)) throw new DebugRefusal(DebugInputRemoteHandler.NoRecording);
        var recorded = RecordedInputStream.TryRead(File.ReadAllText(path));
        if (recorded is null || !new Level(recorded.Level).IsValid()) throw new DebugRefusal(DebugInputRemoteHandler.Unreadable);
        Seed.Instance?.ForceCustomSeed(recorded.RandomSeed);
        DebugSpecialBoostersGameSpawner.EditorSetup(
            [.. recorded.SpecialBoosters.Select(booster =>
                new SpecialBoosterDefinition((SpecialBoosterType)booster.Type, booster.Amount))]);
        recorded.Tutorials.ForEach(Need(Tutorials.instance).SetNotDone);
        // What the level needs for them is loaded before the recording has its say.
        Game.instance?.ForceCoinType(recorded.CoinType);
        Game.instance?.ForceSpecialItemType(recorded.SpecialItemType);
        NightmareMode.instance?.DebugSetActive(recorded.Nightmare);
        // Set before the panel closes with the start action, so that the recording is already
        // waiting when the level starts.
        LevelRecording.Awaited = recorded;
        // A copy, since writing the level into the shared template would change later starts made
        // from it.
        var start = DataAsset.Copy(ActionTemplates.StartLevel);
        start.Level = new Level(recorded.Level);
        this.ClosePanel(start);
    }

    protected override void Update()
    {
        // The mode is watched because it also changes elsewhere, as when a key stops the monkey.
        if (shown != Handler.Mode) label.Value = $"{shown = Handler.Mode}";
    }

    /// <summary>The handler would end a recording, too, but doesn't know which lessons belong to it.</summary>
    private static void ChangeMode(InputHandler.RecorderMode mode)
    {
        LevelRecording.End();
        Handler.ChangeMode(mode);
    }

    private static void Record()
    {
        ChangeMode(InputHandler.RecorderMode.Record);
        Report("Each level that starts from now on is recorded.");
    }

    private void LetLoose(InputHandler.MonkeyMode monkey)
    {
        // The kind of monkey is set first, so that it is in place when the handler enters monkey
        // mode.
        Handler.Monkey = monkey;
        ChangeMode(InputHandler.RecorderMode.Monkey);
        Report("Any key stops the monkey.");
        this.ClosePanel();
    }
}
