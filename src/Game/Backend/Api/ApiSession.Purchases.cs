/*
 * Buys with gold or money, takes items away, and collects from boosters, the mine and rewards.
 * Buying, claiming and collecting from the mine are booked: form and hash are kept before the call
 * goes out, so Recall can hand them over for a repeat. OnAnswer turns the answer's own members
 * into the result, and the common sections follow where the call has them.
 */
namespace Noxa.Backend;

/// <summary>Gold, what it buys, and what the player owns.</summary>
public sealed partial class ApiSession
{
    /// <summary>
    /// Also the subject of the mine calls: Outdate with this path makes plain questions already
    /// under way count as overtaken.
    /// </summary>
    public const string MinePath = "api/goldMine";
    private const string BuyPath = "api/buy";

    public long Buy(ProductId itemId, int amount, ResponseDelegate? responseDelegate) =>
        Buy(itemId, amount, Level.Invalid, false, null, null, responseDelegate);

    /// <summary>
    /// The server hears where a purchase was made only when all of that is known. A failed call leaves it open whether it has sold.
    /// </summary>
    public long Buy(ProductId itemId, int amount, Level level, bool isNightmare, string? source, string? popup,
        ResponseDelegate? responseDelegate)
    {
        (string, string?)[] place = level.IsValid() && source is not null && popup is not null
            ? [("level", level.ToString()), ("nightmare", Flag(isNightmare)), ("source", source), .. Given("popup", popup)]
            : [];
        // Three outcomes: "status" true is finished, "status" false is a refusal and gives Failed,
        // and a call without a usable answer gives NoResponse.
        return Send(BuyPath, [.. Item(itemId, amount), .. place], new Call(responseDelegate)
        {
            IsBooked = true,
            OnAnswer = answer => answer["status"].AsBool ? Result.Finished : Result.Failed,
            OnFailure = () => Result.NoResponse,
        });
    }

    /// <summary>
    /// Writes the order without sending it, and without a place. A given hash is used again; null
    /// draws the next one.
    /// </summary>
    public SentCall WriteOrder(ProductId itemId, int amount, string? hash) => Write(BuyPath, Item(itemId, amount), hash);

    public long BuyItem(GoldProductId itemId, string price, string currency, string? code, BuyItemResponseDelegate? responseDelegate)
    {
        // The constructor has put the platform into lower case, so these names match however it
        // was written.
        string codeName = AppPlatform switch { "android" => "gpsCode", "ios" => "apsCode", _ => "code" };
        string? error = null;
        // Declared ahead because the report reads the call's hash, which is still empty here and
        // is set by Send.
        Call? call = null;
        call = new Call(responseDelegate, (id, result) => responseDelegate!(id, result, error is null ? null : call!.Hash, error))
        {
            IsBooked = true,
            OnAnswer = answer =>
            {
                // A refusal still counts as finished, and the callback then gets the text along
                // with the hash. An empty text is no refusal, and both arrive as null.
                error = answer["error"].AsText is { Length: > 0 } refusal ? refusal : null;
                return Result.Finished;
            },
        };
        return Send("api/buyItem", [("itemId", itemId.ToString()), ("currency", currency), ("price", price), .. Given(codeName, code)],
            call);
    }

    /// <summary>
    /// Not booked, so nothing is kept before it goes out and Recall has no SentCall for it.
    /// </summary>
    public long RemoveItems(ProductId itemId, int amount, ResponseDelegate? responseDelegate) =>
        Send("api/removeItems", Item(itemId, amount), new Call(responseDelegate));

    /// <summary>
    /// The server hears only whether anything was collected: 1 and 3 send the same flag.
    /// </summary>
    public long SpecialBoosters(int collected, bool resetNextRecharge, ResponseDelegate? responseDelegate) =>
        Send("api/specialBoosters", [("collect", Flag(collected > 0))], new Call(responseDelegate)
        {
            HasCommonSections = false,
            OnAnswer = answer =>
            {
                Handler.HandleSpecialBoosters(Internal.SpecialBoostersDto.FromJson(answer));
                return Result.Finished;
            },
        });

    /// <summary>
    /// Asking and collecting share the path but not the rules: a late answer to a question is
    /// dropped, while one to collecting is always read and outdates earlier questions.
    /// </summary>
    public long GoldMine(bool collect, ResponseDelegate? responseDelegate) =>
        Send(MinePath, [("collect", Flag(collect))], new Call(responseDelegate)
        {
            IsBlocking = false,
            IsBooked = collect,
            HasCommonSections = false,
            Subject = MinePath,
            BringsGoods = collect,
            OnAnswer = answer =>
            {
                // Only the server's own answer can say that there is no mine, not the page of a hotel's network.
                if (!answer.IsObject) return Result.Failed;
                Handler.HandleGoldMine(Internal.GoldMineDto.FromJson(answer));
                return Result.Finished;
            },
        });

    /// <summary>
    /// Reads no members of its own; whatever was claimed arrives through the common sections.
    /// </summary>
    public long ClaimProduct(int position, ResponseDelegate? responseDelegate) =>
        Send("api/claim_reward", [], new Call(responseDelegate) { IsBooked = true });
}
