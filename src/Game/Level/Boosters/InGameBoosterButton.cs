/*
 * Runs one booster button through waiting, showing, arming, firing and buying. ConfigureWhenReady
 * waits for the board and the player's data, subscribes to their events and sets the first look;
 * inventory changes refresh it later. OnClick either buys or passes the booster to the board,
 * whose events end the activity again. Two static fields are shared by the buttons: the one that
 * is armed and the product whose delivery shall arm its button. When a level restarts in place,
 * the button moves its subscriptions to the new board.
 */
using System.Collections;
using Noxa.Design;
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// A booster of the level: shows how many the player has, arms or fires it, and sells more when there are none. One button is active at a
/// time, until the board has used its booster or hands it back.
/// </summary>
public partial class InGameBoosterButton : BuyProductButton
{
    private const float ClickPause = 0.6f;
    private const int FirstBoosterTutorialLevel = 1341, SecondBoosterTutorialLevel = 2001;

    /// <summary>Asked for and not yet delivered.</summary>
    [PerRun] private static ProductId? RequestedProductId;

    /// <summary>The button whose booster is armed.</summary>
    [field: PerRun]
    public static InGameBoosterButton? CurrentlyActive { get; private set; }

    public BoosterHolder Booster = null!;
    public GameBoardController? GameBoard;

    /// <summary>Shown when there are none: a price in a browser, a plus elsewhere.</summary>
    public SceneObject? PriceTag;
    public SceneObject? Plus;

    /// <summary>Shown when there are some.</summary>
    public SceneObject? AmountBadge;
    public Text? Amount;

    public BoosterTooltipConfigurator? TooltipContent;
    public BoosterUISelector? ActiveAnimation;
    public SceneObject? ActiveBackground;
    public IBoosterShow? FullscreenAnimationController;

    /// <summary>Arms the booster as soon as it was bought.</summary>
    public bool ActivateAfterBuy = true;

    /// <summary>Every click counts, however quick.</summary>
    public bool AntiClickDisabled;

    private readonly NextClick AntiClick = new(ClickPause);
    private GameBoard? followed;

    private int Held => PlayerInventory.instance?.GetItemAmount(Product) ?? 0;

    private static bool IsLevelEditor => Game.instance is { IsLevelEditor: true };

    /// <summary>Who has not yet won the product's level doesn't see it.</summary>
    public void Configure(Level level)
    {
        var product = Products.instance?.Get(Product);
        // Strictly greater: a product won in level 5 is shown from level 6 on. An unknown product
        // hides the button.
        SceneObject.Active = product is not null && level.ToInt() > product.Level.ToInt();
        if (!SceneObject.Active) return;
        Configure(external: true);
        if (TooltipContent.IsAlive()) TooltipContent.BoosterId = Product;
    }

    public override void Configure(bool external)
    {
        base.Configure(external);
        int held = Held;
        Show(PriceTag, held == 0 && Platform.IsWeb);
        Show(Plus, held == 0 && !Platform.IsWeb);
        Show(AmountBadge, held > 0);
        if (Amount.IsAlive()) Amount.Value = $"{held}";
        if (GetComponent<TooltipMultiController>() is { } tooltips)
        {
            // State 2 shows the offer with its price to who has none, state 1 the choice to who
            // has some, as BoosterTip sets them up.
            tooltips.Current = held < 1 ? 2 : 1;
            tooltips.UpdateVisibility();
        }
        // Locked only when there is a booster to use but no living board to use it on.
        if (GetComponent<Engine.Button>() is { } button) button.Interactable = held == 0 || GameBoard.IsAlive();
        if (Game.instance is { } game) (Level, Nightmare) = (game.CurrentLevel, game.IsNightmare);
    }

    /// <summary>
    /// The guards come first: a living board that is idle and has moves left, the pause between
    /// clicks, the tutorial levels. Then it buys if none is held, or else switches the armed button
    /// and tells the board.
    /// </summary>
    public override void OnClick()
    {
        if (!GameBoard.IsAlive()) return;
        if (GameBoard.IsBusy || !GameBoard.HasMoves)
        {
            Refuse();
            return;
        }
        // Click is called first, so the time of a counted click is noted even when the pause is
        // disabled.
        if (!AntiClick.Click() && !AntiClickDisabled) return;
        // The pattern covers both levels: clicks are ignored only if the board has a tutorial and
        // the level is one of the two.
        if (GameBoard.HasTutorial && Game.instance?.CurrentLevel.ToInt() is FirstBoosterTutorialLevel or SecondBoosterTutorialLevel) return;
        GameBoard.ClearTip();
        if (Held < 1 && !IsLevelEditor)
        {
            Buy();
            return;
        }
        // A click on the armed button disarms it. On another button, the former one goes dark
        // before this one lights up, which keeps a single button active.
        var former = CurrentlyActive;
        if (former.IsAlive()) former.Deactive();
        if (former != this)
        {
            CurrentlyActive = this;
            Active();
            FullscreenAnimationController?.Activate(Booster.BoosterType);
        }
        else
        {
            CurrentlyActive = null;
            FullscreenAnimationController?.Deactivate();
        }
        // The board is called for arming and disarming alike, with the same holder.
        // CurrentlyActive is set beforehand, so that an event raised during this call finds the
        // new state and can end it.
        Activate(Booster);
    }

    public virtual void Activate(BoosterHolder booster) => GameBoard!.ActivateBooster(booster);

    public void Active()
    {
        if (ActiveAnimation.IsAlive()) ActiveAnimation.Select();
        Show(ActiveBackground, true);
    }

    /// <summary>
    /// Changes only the looks and tells a tutorial that waits for it; CurrentlyActive is left to
    /// the caller.
    /// </summary>
    public void Deactive()
    {
        if (ActiveAnimation.IsAlive()) ActiveAnimation.Deselect();
        Show(ActiveBackground, false);
        if (GameBoard.IsAlive() && GameBoard.Tutorial is { IsActive: true, WantsDeactivatedBoosterUI: true } tutorial)
            tutorial.BoosterUIDeactivated();
    }

    protected override void Start() => StartRoutine(ConfigureWhenReady());

    protected override void OnDestroy()
    {
        Follow(null);
        if (GameBoard is not null) GameBoard.OnReload -= OnGameReloaded;
        // The static field outlives the button, so a destroyed one must not stay in it; another
        // button's entry is left alone.
        if (CurrentlyActive == this) CurrentlyActive = null;
    }

    private static void Show(SceneObject? part, bool shown)
    {
        if (part.IsAlive()) part.Active = shown;
    }

    private IEnumerator ConfigureWhenReady()
    {
        while (!GameBoard.IsAlive()) yield return null;
        // Subscribed before the board is built, so a restart during the wait is noticed. The next
        // loop reads the field anew each frame and thus goes over to the replacement.
        GameBoard.OnReload += OnGameReloaded;
        while (GameBoard.GameBoard is null) yield return null;
        Follow(GameBoard.GameBoard);
        while (PlayerInventory.instance is null || Products.instance is null || PlayerProgress.instance is null) yield return null;
        var inventory = PlayerInventory.instance;
        inventory.OnUpdated += OnInventoryChanged;
        // The inventory is held in a local, so the handler is removed from the very object it was
        // added to.
        UntilDestroyed(() => inventory.OnUpdated -= OnInventoryChanged);
        Configure(IsLevelEditor ? Level.Editor : PlayerProgress.instance.CurrentLevel);
    }

    /// <summary>The board is still at work: the player shall know that the click has done nothing.</summary>
    private void Refuse()
    {
        SoundController.Say(Assets.Sounds.SwapWrong);
        if (CurrentlyActive != this && ActiveAnimation.IsAlive()) ActiveAnimation.Bones.Play("shake", 1);
    }

    private void Buy()
    {
        BuyProduct();
        if (!ActivateAfterBuy) return;
        RequestedProductId = Product;
        // The static request can outlive this button, so the host runs the routine that clears it.
        if (RoutineHost.instance.IsAlive()) RoutineHost.instance.HostRoutine(ForgetUnlessDelivered(Product));
    }

    /// <summary>A booster that was not bought after all must not fire when it is given away later.</summary>
    private static IEnumerator ForgetUnlessDelivered(ProductId product)
    {
        // Yields before the first look at Flow, so at least one frame passes. The comparison
        // afterwards spares a request made for another product in the meantime.
        do yield return null;
        while (Flow.instance is { IsBusy: true });
        if (RequestedProductId == product) RequestedProductId = null;
    }

    private void OnInventoryChanged(ProductId productId)
    {
        Configure(external: true);
        // Any change refreshes the look, but only the delivery of this button's requested product
        // goes on to click. The request is cleared before the click, so a change of the inventory
        // caused by it can't click again.
        if (productId != Product || RequestedProductId != Product) return;
        RequestedProductId = null;
        OnClick();
    }

    /// <summary>
    /// A used booster ends the activity just as one handed back does; only the type matters.
    /// </summary>
    private void OnBoosterActivated(Element? boosterElement, Element? element, Position position, BoosterType boosterType) =>
        OnBoosterReset(boosterType);

    private void OnBoosterReset(BoosterType boosterType)
    {
        if (boosterType == Booster.BoosterType) EndActivity();
    }

    /// <summary>Each level that begins anew in place brings a board of its own.</summary>
    private void OnGameReloaded(GameBoardController replacement)
    {
        // Ends the activity while the old board is still in the field, then moves the reload
        // subscription. The events of the new inner board follow later, since it may not be built
        // yet.
        EndActivity();
        GameBoard!.OnReload -= OnGameReloaded;
        GameBoard = replacement;
        replacement.OnReload += OnGameReloaded;
        if (RoutineHost.instance.IsAlive()) RoutineHost.instance.HostRoutine(FollowWhenBuilt(replacement));
    }

    private IEnumerator FollowWhenBuilt(GameBoardController board)
    {
        while (board.IsAlive() && board.GameBoard is null) yield return null;
        // During the wait the button may have been destroyed or given yet another board; only the
        // latest one is followed.
        if (!this.IsAlive() || GameBoard != board) yield break;
        Follow(board.GameBoard);
        if (SceneObject.Active) Configure(external: true);
    }

    /// <summary>
    /// Drops the former board's handlers before adding new ones, so a single board is followed at a
    /// time and no event arrives twice. Null only lets go.
    /// </summary>
    private void Follow(GameBoard? board)
    {
        if (followed is not null)
        {
            followed.OnBoosterActivated -= OnBoosterActivated;
            followed.OnBoosterReset -= OnBoosterReset;
        }
        followed = board;
        if (board is null) return;
        board.OnBoosterActivated += OnBoosterActivated;
        board.OnBoosterReset += OnBoosterReset;
    }

    private void EndActivity()
    {
        Deactive();
        FullscreenAnimationController?.Deactivate();
        CurrentlyActive = null;
    }
}
