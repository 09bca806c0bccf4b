using Noxa.Backend;

namespace Noxa;

/// <summary>
/// The session of a browser build. It keeps nothing and decides nothing: every call goes to the server, whose answers hold.
/// </summary>
public sealed partial class WebSession : Session, ISession, IResponseHandler
{
    private const long NoCall = 0;

    public WebSession(SessionServices services) : base(services)
    {
        services.Backend.SetResponseHandler(this);
        services.Backend.SetResponseManipulator(this);
    }

    /// <summary>The page has logged the player in before the game starts.</summary>
    public event LoginLoggedInCallback? OnLoginLoggedIn
    {
        add { }
        remove { }
    }

    public bool PendingLogin => false;

    public int Update() => 0;

    public void InitWithOfflineData(JsonNode data, bool fullUpdate) => Api.ParseAndTriggerResponse(data);

    public void PollAfterSuccessfulBuyItem() => Poll(null);

    public void UpdateNightmareActiveState(bool saveProgress)
    {
        // The server unlocks nightmares with an event.
    }

    public void AddReward(RewardItem reward)
    {
        // It comes with the inventory of the next answer.
    }

    public void ClearAllData()
    {
        // The account lies on the server.
    }

    public long RemoveAccount(AccountRemovalType removalType, RemoveAccountResponseDelegate? responseDelegate) => NoCall;

    public long EndGameLocally(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        EndGameResponseDelegate? responseDelegate) => NoCall;

    public long EndGame(
        Level level, Level lastLevel, bool isNightmare, LevelEndReason reason, int score, int coins, int specialItems, bool watchedAd,
        bool skipLocal, bool forceOnline, EndGameResponseDelegate? responseDelegate)
    {
        Services.Events.RemoveEventsOfType(EventId.StarterPackage, saveImmediately: false);
        int oldScore = Services.Progress.GetScoreForLevel(level);
        bool earnsHat = isNightmare && reason == LevelEndReason.Success && !Services.Progress.IsLevelWonOnNightmare(level);
        return Api.EndGame(
            level, lastLevel, isNightmare, reason, score, coins, specialItems, watchedAd, skipLocal, forceOnline, (id, result, local) =>
            {
                EndGameCommonProcessing(level, isNightmare, reason, score, oldScore, isLocal: true);
                if (earnsHat && result == Result.Finished) Services.Profiles.AddHats(Services.Player.Id, 1);
                if (responseDelegate.CanBeCalled()) responseDelegate!(id, result, local);
            });
    }

    public long Buy(ProductId itemId, int amount, ResponseDelegate? responseDelegate) =>
        Buy(itemId, amount, Level.Invalid, false, null, null, responseDelegate);

    public long Buy(
        ProductId itemId, int amount, Level level, bool isNightmare, string? source, string? popup, ResponseDelegate? responseDelegate) =>
        Api.Buy(itemId, amount, level, isNightmare, source, popup, (id, result) =>
        {
            if (result == Result.Finished) Grant(itemId, 0, amount, ProductSource.ProductPurchase);
            Report(responseDelegate, id, result);
        });

    /// <summary>The item is gone at once, so that it can't be used twice while the server answers.</summary>
    public long RemoveItems(ProductId itemId, int amount, ResponseDelegate? responseDelegate)
    {
        Services.Inventory.AddItem(Services.Products.Get(itemId), -amount);
        return Api.RemoveItems(itemId, amount, responseDelegate);
    }

    /// <summary>All else comes with the server's answer.</summary>
    protected override void ProcessProduct(Product product, int customAmount, int boughtAmount, ProductSource source) =>
        GrantBoosterMachine(product, customAmount, boughtAmount);
}
