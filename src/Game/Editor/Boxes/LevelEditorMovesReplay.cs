/*
 * Ties a text field and five switches to the replay settings, which are static on
 * LevelEditorGameBoard and so outlast this component. Edits go from the widgets to those settings;
 * Show brings them back whenever the component is enabled or the level changes. Only the text also
 * makes the board begin or end a replay.
 */
namespace Noxa;

/// <summary>The recorded actions of a game, and the switches for what else that game had.</summary>
public sealed class LevelEditorMovesReplay : Component
{
    public LevelEditorGameBoard Editor = null!;
    public InputField Text = null!;
    public Toggle NightmareState = null!, CoinsState = null!, CloverState = null!, SpecialItemsState = null!, StellarField = null!;

    /// <summary>Records are lists; the game tells which of their entries it can't play.</summary>
    public static bool IsRecord(string text) => JsonNode.TryParse(text, out var record) && record.IsArray;

    protected override void Awake()
    {
        Text.OnEndEdit += SetMovesReplay;
        NightmareState.OnValueChanged += isOn => LevelEditorGameBoard.NightmareState = isOn;
        CoinsState.OnValueChanged += isOn => LevelEditorGameBoard.CoinsState = isOn;
        CloverState.OnValueChanged += isOn => LevelEditorGameBoard.CloverState = isOn;
        SpecialItemsState.OnValueChanged += isOn => LevelEditorGameBoard.SpecialItemsState = isOn;
        StellarField.OnValueChanged += isOn => LevelEditorGameBoard.StellarField = isOn;
    }

    protected override void OnEnable()
    {
        Editor.OnLevelChanged += Show;
        UntilDisabled(() => Editor.OnLevelChanged -= Show);
        Show();
    }

    private void SetMovesReplay(string text)
    {
        // Pasted records often carry a line break at the end, which would otherwise count as a
        // change.
        text = text.Trim();
        // An unchanged text must not start the replay again. No replay is null in the settings but
        // empty in the field, so both are compared as empty.
        if (text == (LevelEditorGameBoard.MovesReplay ?? "")) return;
        if (text == "")
        {
            Editor.EndReplay();
        }
        else if (IsRecord(text))
        {
            // Has to be set before TakeReplay, which is given no text of its own.
            LevelEditorGameBoard.MovesReplay = text;
            Editor.TakeReplay();
        }
        else
        {
            Editor.BrokenWarning.Warn("That is no list of recorded moves, so nothing has changed. Paste what follows 'playerActivities='.");
            // Puts the former record back in place of the refused text.
            Show();
        }
    }

    private void Show()
    {
        Text.Value = LevelEditorGameBoard.MovesReplay ?? "";
        // Set without notice, since showing a state is no edit and must not run the listeners from
        // Awake.
        NightmareState.SetWithoutNotice(LevelEditorGameBoard.NightmareState);
        CoinsState.SetWithoutNotice(LevelEditorGameBoard.CoinsState);
        CloverState.SetWithoutNotice(LevelEditorGameBoard.CloverState);
        SpecialItemsState.SetWithoutNotice(LevelEditorGameBoard.SpecialItemsState);
        StellarField.SetWithoutNotice(LevelEditorGameBoard.StellarField);
    }
}
