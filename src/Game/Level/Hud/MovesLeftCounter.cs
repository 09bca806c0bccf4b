/*
 * Waits for a game state, then shows its moves minus those an amulet gave, and lets a routine
 * count the amulet's share up once the board and the amulet are ready. Update polls the state each
 * frame and waits anew when the board controller holds another one. AmuletMoves links the two
 * paths: it is subtracted until the count-up ends and sets it to 0.
 */
using System.Collections;
using System.Globalization;
using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Ui;

namespace Noxa;

/// <summary>
/// The moves that are left. An amulet's moves are counted up one by one after it has appeared, and the last moves turn gold.
/// </summary>
public sealed class MovesLeftCounter : Component
{
    private const int FewMoves = 5;
    private const float SecondsPerAmuletMove = 0.1f;

    public AmuletBoosterConfigurator? Amulet;

    private Text Text = null!;
    private GameState? GameState;
    /// <summary>
    /// -1 before the first showing, so that even 0 moves count as a change.
    /// </summary>
    private int LastMoves = -1;
    private int AmuletMoves;
    private int movesWithoutAmulet;
    private bool amuletMovesAdded;

    public void Configure(GameState state)
    {
        (GameState, AmuletMoves, amuletMovesAdded, LastMoves) = (state, Game.instance?.AmuletMoves ?? 0, false, -1);
        UpdateMoves();
    }

    protected override void Awake() => Text = GetComponent<Text>()!;

    protected override void Start() => StartRoutine(ConfigureWhenReady());

    protected override void Update()
    {
        if (GameState is null) return;
        if (GameState == GameBoardController.GameState)
        {
            UpdateMoves();
            return;
        }
        GameState = null;
        StartRoutine(ConfigureWhenReady());
    }

    private IEnumerator ConfigureWhenReady()
    {
        while (GameBoardController.GameState is null) yield return null;
        Configure(GameBoardController.GameState);
    }

    private void UpdateMoves()
    {
        int shown = GameState!.Moves - AmuletMoves;
        if (shown != LastMoves)
        {
            // Only a drop by exactly one counts as a move made: 6 to 5 warns, while the first
            // showing or a gain does not.
            bool isMove = shown == LastMoves - 1;
            if (LastMoves == 0 && shown > 0 && GameBoardController.BoardInitialized) SoundController.Say(Sounds.ExtraMoves);
            LastMoves = shown;
            Show(shown);
            if (isMove) Warn(shown);
        }
        // The count-up starts once per Configure, after the reduced number is on display.
        if (amuletMovesAdded) return;
        amuletMovesAdded = true;
        StartRoutine(AmuletExtraMovesAnim());
    }

    private IEnumerator AmuletExtraMovesAnim()
    {
        // An amulet that is absent or no longer alive holds nothing up; only one still animating
        // does.
        while (!GameBoardController.BoardInitialized
            || Amulet is { hasAmulet: true, IsDoneAnimating: false } && Amulet.IsAlive()) yield return null;
        // Update may have cleared the state while this routine waited.
        if (GameState is not { } state) yield break;
        int all = state.Moves;
        // With 20 moves, 3 of them from the amulet, 17 is on display and this shows 18, 19 and 20.
        for (movesWithoutAmulet = all - AmuletMoves; movesWithoutAmulet < all;)
        {
            Show(++movesWithoutAmulet);
            Pulse();
            yield return Wait.Seconds(SecondsPerAmuletMove);
        }
        // From now on UpdateMoves compares the full number, which the loop has already brought to
        // the display.
        AmuletMoves = 0;
    }

    private void Show(int moves)
    {
        Text.Value = moves.ToString(CultureInfo.InvariantCulture);
        Text.Color = moves <= FewMoves ? Palette.Gold : Color.White;
    }

    private void Warn(int moves)
    {
        if (moves > FewMoves) return;
        Pulse();
        // Moves that turn into gold are no reason for alarm.
        if (GameState!.IsWon()) return;
        if (moves == FewMoves) SoundController.Say(Sounds.MovesLow);
        else if (moves == 1) SoundController.Say(Sounds.MoveLast);
    }

    private void Pulse()
    {
        if (!PressMotion.IsCalm) GetComponent<Animator>()?.Play(HudMotions.Play);
    }
}
