/*
 * Sells the player more moves once they have run out, and puts what was bought on the board.
 * OfferMoves fills an offer and queues it on the Flow; a purchase or reward comes back through the
 * session's events to OnEndSwipeReceived, which has EndSwipeBought add the moves and let play go
 * on. A recorded game reaches EndSwipeBought through EndSwipePlayback instead. EndSwipeBought acts
 * only in the state OutOfMoves, so both callers set that state first.
 */
using System.Collections;
using Noxa.StateFlow;
using Noxa.Switcher;
using Noxa.Ui;
using static Noxa.Switcher.PlayerActivityData;

namespace Noxa;

/// <summary>Extra moves, bought or earned when the moves have run out.</summary>
public sealed partial class GameBoardController
{
    /// <summary>What every package of extra moves brings.</summary>
    public const int EndSwipeExtraMoves = 4;

    private const int CoinItem = 5000;
    private const int CloverItem = 5001;
    private const int GoldMixtureItem = 5002;

    /// <summary>The offers' products by slot.</summary>
    public ProductId[] EndSwipeProducts =
    [
        ProductId.EndSwipeExtraMoves, ProductId.EndSwipePackage1, ProductId.EndSwipePackage2, ProductId.EndSwipePackage3, ProductId.Invalid,
        ProductId.EndSwipePackageCoins, ProductId.EndSwipePackageAd, ProductId.EndSwipePackageExtra,
    ];

    /// <summary>
    /// Set by an attempt to get an end swipe, and cleared when the attempt ends, whether it
    /// succeeded or not.
    /// </summary>
    private bool IsBuyingEndSwipe;

    /// <summary>How much work the level's goals were before the first move.</summary>
    private float stepsAtStart;

    /// <summary>What the next offer sells.</summary>
    public List<ProductId> GetEndsWipeProductIds() =>
    [
        EndSwipeProducts[OutOfMovesCount switch
        {
            0 => Game.HasCoinsEndSwipe ? 5 : 7,
            1 => 1,
            2 => 2,
            _ => 3,
        }],
        EndSwipeProducts[6],
    ];

    /// <summary>
    /// Invalid needs its own check because the table holds it in slot 4: the search alone would
    /// find it there and accept it.
    /// </summary>
    public bool IsEndSwipe(ProductId product) => product != ProductId.Invalid && Array.IndexOf(EndSwipeProducts, product) >= 0;

    /// <param name="extraMoves">−1 for as many as the product brings.</param>
    public void EndSwipeBought(ProductId product, int extraMoves)
    {
        // A second call for the same offer stops here, as the first one has left the state at
        // WaitingForInput.
        if (State != ControllerState.OutOfMoves) return;
        if (product == ProductId.Invalid)
        {
            Logger.LogError("End swipe can't have invalid product ID.", this);
            return;
        }
        State = ControllerState.UsingEndSwipe;
        // Recorded as passed in, even when that is ByProduct: playback hands the number back to
        // this method, which turns it into 4 moves again.
        playerActivityRecorder.AddEndSwipe(product.Id, extraMoves);
        PlayerInventory.instance?.ConsumeItem(product, AmountOf(product), result =>
        {
            if (result != ConsumeItemResult.Success) Logger.LogError($"Failed to remove product {product}", this);
        });
        GameState!.Moves += extraMoves == ByProduct ? EndSwipeExtraMoves : extraMoves;
        // With this left true, CheckIfEnd would lose the level the next time the moves reach 0,
        // without another offer.
        OutOfMovesShown = false;
        AddEffects(product);
        shouldSuggestMove = true;
        stepper.Wake(checkMoves: true);
        State = ControllerState.WaitingForInput;
        // OfferMoves has already counted the offer just taken, so after the first one the count is
        // 1 and the name is that of the second.
        InitAds(OutOfMovesCount switch { 1 => "endSwipe2", 2 => "endSwipe3", _ => "endSwipe4" });
    }

    private void OfferMoves()
    {
        var session = Game;
        session.BoughtEndSwipe = ProductId.Invalid;
        // Chosen before the count goes up, since it goes by the offers made so far: the first sees
        // 0 and gets slot 5 or 7, the second sees 1 and gets slot 1, the fourth and later ones get
        // slot 3.
        var products = GetEndsWipeProductIds();
        OutOfMovesCount++;
        // Without an offer to show the count has still gone up, and the level is lost at the next
        // check that finds no moves.
        if (OnOutOfMoves is null) return;
        // Filled in on a copy, so that one offer's numbers don't stay behind in OnOutOfMoves.
        var (offer, state) = (DataAsset.Copy(OnOutOfMoves), GameState!);
        offer.Level = session.CurrentLevel;
        offer.LevelRequirements = [.. state.Requirements.Select(goal => new Requirement(goal.Type, goal.Color, goal.Amount))];
        // Close means that at most a quarter of the work is left: of 40 steps at the start, 10
        // still count as close and 11 don't.
        offer.IsClose = GoalSteps.Count(GameBoard, state.Requirements) * 4 <= stepsAtStart;
        offer.EndSwipeProductIds = products;
        // A life alone is no reason for the reminder; something else must be at stake.
        offer.CanShowReminder = session.FindStakes(state.SpecialItems).Any(stake => stake.What != Stake.Kind.Life);
        offer.CanShowAdButton = true;
        (offer.CoinsCollected, offer.SpecialItemsCollected) = (state.Coins, state.SpecialItems);
        offer.EndSwipe = OutOfMovesCount;
        Flow.instance?.QueueAction(offer);
    }

    private void AddEffects(ProductId product)
    {
        // Stellar fields go to the board in one call with their number, while the custom items
        // below go one by one.
        int stellarFields = EndSwipeToProductsMap.Shipped.GetProductForEndSwipe(product).Count(item => item == ProductId.StellarField);
        if (stellarFields > 0) GameBoard.EndSwipe(EndSwipeType.StellarField, ElementType.None, stellarFields);
        foreach (var item in EndSwipeToProductsMap.Shipped.GetCustomItemForEndSwipe(product))
        {
            if (item.Id is CoinItem or CloverItem) GameBoard.EndSwipe(EndSwipeType.Coin, Game.CoinType, 1);
            else if (item.Id == GoldMixtureItem) GameBoard.EndSwipe(EndSwipeType.GoldMixture, ElementType.None, 1);
        }
    }

    /// <summary>
    /// The session is captured here, so the handlers come off the same object they were put on,
    /// even if Game gives another by then. A handler added above needs its counterpart in
    /// UntilDisabled.
    /// </summary>
    private void ListenToPurchases(Game session)
    {
        session.OnProductBuyAttemptNotify += OnProductBuyAttemptNotify;
        session.OnProductBuyEndNotify += OnProductBuyEndNotify;
        session.OnEndSwipeReceiveAttempt += OnEndSwipeReceiveAttempt;
        session.OnEndSwipeReceived += OnEndSwipeReceived;
        session.OnFlyingBMReceived += OnFlyingBMReceived;
        UntilDisabled(() =>
        {
            session.OnProductBuyAttemptNotify -= OnProductBuyAttemptNotify;
            session.OnProductBuyEndNotify -= OnProductBuyEndNotify;
            session.OnEndSwipeReceiveAttempt -= OnEndSwipeReceiveAttempt;
            session.OnEndSwipeReceived -= OnEndSwipeReceived;
            session.OnFlyingBMReceived -= OnFlyingBMReceived;
        });
    }

    private void OnProductBuyAttemptNotify(ProductId product) => IsBuyingEndSwipe = IsEndSwipe(product);

    private void OnProductBuyEndNotify(ProductId product, bool success)
    {
        IsBuyingEndSwipe = false;
        if (success) OnEndSwipeReceived(product, ByProduct);
    }

    private void OnEndSwipeReceiveAttempt(ProductId product) => IsBuyingEndSwipe = product != ProductId.Invalid;

    private void OnEndSwipeReceived(ProductId product, int extraMoves)
    {
        // Or every later popup would pass for the offer.
        IsBuyingEndSwipe = false;
        if (!IsEndSwipe(product)) return;
        // EndSwipeBought turns away any other state, and the answer may arrive when the board is
        // no longer in this one.
        State = ControllerState.OutOfMoves;
        Game.BoughtEndSwipe = product;
        EndSwipeBought(product, extraMoves);
    }

    /// <summary>What the bought moves put on the board.</summary>
    private void HandleEndSwipes(Element? element, Position position, GameBoardStepData stepData, EndSwipeType endSwipeType)
    {
        switch (endSwipeType)
        {
            case EndSwipeType.StellarField:
                Elements.StartRoutine(Elements.CreateBonusElements(stepData.CreatedBonuses));
                break;
            case EndSwipeType.GoldMixture:
                BoosterUIController.BoosterUIActivation(BoosterType.GoldMixture, element, GetCenter(local: true));
                break;
            // A coin needs a piece to land on; without one nothing is spawned.
            case EndSwipeType.Coin when element is not null:
                Elements.CoinSpawn(element, GetCenter(local: true), GameBoard.GetPillowPosition(element.Id));
                break;
        }
    }

    private IEnumerator EndSwipePlayback()
    {
        // Keeps CheckIfEnd from starting this routine again while it waits with 0 moves left.
        IsEnding = true;
        yield return Wait.Seconds(0.1f);
        State = ControllerState.OutOfMoves;
        // Both values belong to the current recorded activity, so they must be read before Next
        // moves on.
        EndSwipeBought(new ProductId(playerActivityPlayback!.GetEndSwipeId()), playerActivityPlayback.GetExtraMoves());
        playerActivityPlayback.Next();
        // EndSwipeBought has just set WaitingForInput; this takes it back until the pause below is
        // over.
        State = ControllerState.UsingEndSwipe;
        yield return Wait.Seconds(0.4f);
        IsEnding = false;
        State = ControllerState.WaitingForInput;
    }
}
