/*
 * Keeps the mine's box in step with GoldMine: Start takes the mine, subscribes to StateChanged and
 * draws once, and later changes redraw. The numbers are gold against its maximum while the mine
 * produces, otherwise dynamite against the levels that hold it. A subclass can alter the dynamite
 * shown or hold back a redraw.
 */
using Noxa.GoldMineFeature;

namespace Noxa;

/// <summary>
/// The mine's box: it counts dynamite, later gold. One that was hidden stays so until the map is entered again, or another player comes.
/// </summary>
public class MapGoldMineBox : Component
{
    public MapEventConfigurator Configurator = null!;
    public Slider ProgressBar = null!;
    public Text TextCounter = null!;

    /// <summary>
    /// Null before the first drawing and while the mine is awaited; NotAvailable keeps the box
    /// hidden.
    /// </summary>
    private GoldMineState? PreviousState;

    protected IGoldMine? Mine { get; private set; }

    protected virtual int ShownDynamites => Mine!.CalcCollectedDynamites();

    protected virtual void GoldMineStateChanged()
    {
        bool isAwaited = Mine is { IsAwaited: true };
        // Once NotAvailable is stored, only an awaited mine gets past this line, and the next one
        // then clears the stored state.
        if (PreviousState == GoldMineState.NotAvailable && !isAwaited) return;
        PreviousState = isAwaited ? null : Mine?.CurrentState ?? GoldMineState.NotAvailable;
        SceneObject.Active = Mine is { IsAvailable: true };
        // Past this point Mine can't be null, as a missing mine leaves the box inactive.
        if (!SceneObject.Active) return;
        bool produces = PreviousState == GoldMineState.Producing;
        var (amount, total) = produces ? (Mine!.GoldAvailable, Mine.GoldMax) : (ShownDynamites, Mine!.LevelsWithDynamite.Count);
        SetupCounter(amount, total);
        ProgressBar.Value = Share(amount, total);
        Configurator.IsHighlighted = produces ? Mine.GoldFull && amount > 0 : PreviousState == GoldMineState.Uncovered;
    }

    /// <summary>
    /// 3 of 12 gives 0.25; a total of 0 gives an empty bar instead of a division by zero.
    /// </summary>
    protected static float Share(int amount, int total) => total > 0 ? amount / (float)total : 0;

    protected void SetupCounter(int amount, int total) => TextCounter.Value = $"{amount} / {total}";

    protected override void Start()
    {
        (Configurator.ShowProgressBar, Configurator.ShowProgress, Configurator.ShowCountdown) = (true, false, false);
        Mine = GoldMine.instance;
        Mine?.StateChanged += GoldMineStateChanged;
        UntilDestroyed(() => Mine?.StateChanged -= GoldMineStateChanged);
        GoldMineStateChanged();
    }
}
