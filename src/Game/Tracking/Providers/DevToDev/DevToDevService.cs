/*
 * Turns calls of the service into outbox entries under one service name. The public methods choose
 * the call, its subject and its fields, and Call hands them to the ReportOutbox. Initialize,
 * SetUserId and ReplaceUserId also keep UserId in step with what was entered, and Initialize makes
 * this object the one that Started yields.
 */
namespace Noxa.Tracking;

/// <summary>The calls of the service that follows players through levels and purchases.</summary>
public sealed class DevToDevService(ReportOutbox outbox)
{
    public const string Name = "devtodev";

    /// <summary>The one that knows the player.</summary>
    [field: PerRun]
    public static DevToDevService? Started { get; private set; }

    /// <summary>
    /// Null until one of the three methods that set it is called.
    /// </summary>
    public string? UserId { get; private set; }

    public void Initialize(string appVersion, string userId)
    {
        (UserId, Started) = (userId, this);
        Call("initialize", null, ("version", appVersion), ("userId", userId));
    }

    /// <summary>
    /// The assignment is itself the argument, so UserId has changed before the entry is added.
    /// </summary>
    public void SetUserId(string id) => Call("setUserId", UserId = id);

    /// <summary>
    /// The new id is the subject of the entry and the former one, which may be null, goes along as
    /// a field. The caller supplies the former id; it is not taken from UserId.
    /// </summary>
    public void ReplaceUserId(string? from, string to) => Call("replaceUserId", UserId = to, ("from", from));

    public void SetUserCard(string key, object value) => Call("userCard", key, ("value", value));

    /// <summary>
    /// Adds no entry of its own, but passes the wish on to the outbox.
    /// </summary>
    public void SendBufferedEvents() => outbox.Hurry();

    public void CustomEvent(string name, params ReadOnlySpan<ReportField> parameters) => Call("event", name, parameters);

    public void StartProgression(string name) => Call("progressionStart", name);

    public void FinishProgression(string name, bool successful) => Call("progressionFinish", name, ("successful", successful));

    public void VirtualCurrencyPayment(string purchaseId, string type, int amount, int price, string currency) =>
        Call("virtualCurrencyPayment", purchaseId, ("type", type), ("amount", amount), ("price", price), ("currency", currency));

    /// <summary>
    /// The product is the subject here and the order id a field, although orderId comes first among
    /// the parameters.
    /// </summary>
    public void RealCurrencyPayment(string orderId, double price, string productId, string currency) =>
        Call("realCurrencyPayment", productId, ("orderId", orderId), ("price", price), ("currency", currency));

    /// <summary>
    /// The type is the same for all entries, so what tells one accrual from another is its source.
    /// </summary>
    public void CurrencyAccrual(string currency, int amount, string source) =>
        Call("currencyAccrual", currency, ("amount", amount), ("source", source), ("type", "Bought"));

    public void SocialNetworkConnect(string network) => Call("socialNetworkConnect", network);

    /// <summary>
    /// The level comes first and the resources follow; without resources the entry holds the level
    /// alone.
    /// </summary>
    public void LevelUp(int level, params ReadOnlySpan<ReportField> resources) => Call("levelUp", null, [("level", level), .. resources]);

    public void SetCurrentLevel(int level) => Call("currentLevel", null, ("level", level));

    public void AdImpression(string network, double revenue, string placement, string unit) =>
        Call("adImpression", placement, ("network", network), ("revenue", revenue), ("unit", unit));

    public void Tutorial(int step) => Call("tutorial", null, ("step", step));

    /// <summary>
    /// The fields arrive as a span, which cannot be stored on the heap, so the outbox has to take
    /// what it needs from them before it returns.
    /// </summary>
    private void Call(string call, string? name, params ReadOnlySpan<ReportField> values) => outbox.Add(Name, call, name, values);
}
